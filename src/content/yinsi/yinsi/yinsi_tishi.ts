// Asks for the player's consent to the privacy policy.
import { prefab } from '../../../engine/bundles';
import { YinSiTiShiView } from '../../../platform/opening/YinSiTiShiView';
import { link, popup, row, text, textButton } from '../../../ui/kit';

const NOTICE =
  '感谢您使用本应用,我们非常注重保护您的个人信息和隐私。为了更好的保护您的个人权益,在您使用本应用前应当阅读并同意《用户隐私政策》,当您点击“同意并继续使用”后我们将为您服务，如果您“不同意”将退出本应用。';

export default prefab(() => {
  const { root, frame, body } = popup({ title: '用户隐私协议', close: false, gap: 8 });
  // Above the hero of the title: the first whom a new player sees.
  frame.y = 130;
  root.name = 'yinsi_tishi';
  const view = root.add(YinSiTiShiView);

  text(body, 'note', '请认真阅读完成');
  text(body, 'body', NOTICE, { name: 'wenben', width: body.width, align: 'left' });

  const links = row(body);
  link(links, '《用户隐私政策》', () => view.openUserPolicy(), { name: 'yinsi' });
  link(links, '《儿童个人隐私保护说明》', () => view.openChildrenStatement(), { name: 'yinsi_ertong_lianjie' });

  const answers = row(body);
  textButton(answers, '不同意', { name: 'butongyi', glaze: 'sky', width: 190, press: () => view.refuse() });
  textButton(answers, '同意并继续使用', { name: 'tongyi', width: 350, sprout: true, press: () => view.agree() });
  return root;
});
