// Consent dialog for the privacy policy.
import { prefab } from '../../../engine/bundles';
import { Node } from '../../../engine/node';
import { YinSiTiShiView } from '../../../platform/opening/YinSiTiShiView';
import { link, popup, put, ribbon, row, text, textButton } from '../../../ui/kit';
import { Dim } from '../../../ui/kit/Dim';
import { DialogOnlookers } from '../DialogOnlookers';

const NOTICE =
  '感谢您使用本应用,我们非常注重保护您的个人信息和隐私。为了更好的保护您的个人权益,在您使用本应用前应当阅读并同意《用户隐私政策》,当您点击“同意并继续使用”后我们将为您服务，如果您“不同意”将退出本应用。';

/** Share of the screen's height above the panel, which keeps the game's name and the tree visible. */
const TOP = 0.48;
/** Opacity of the dark cover (0 to 255); lets the title picture show through. */
const DARKEST = 92;

export default prefab(() => {
  const { root, frame, body } = popup({ close: false, gap: 2 });
  root.name = 'yinsi_tishi';
  const dim = root.find('dim')!;
  dim.zIndex = -2;
  dim.need(Dim).darkest = DARKEST;
  const view = root.add(YinSiTiShiView);

  // Inside the frame, because the figures of `DialogOnlookers` need its upper edge.
  ribbon(put(body, new Node('title', { width: body.width, height: 64 })), '用户隐私协议');
  text(body, 'note', '请认真阅读完成');
  text(body, 'body', NOTICE, { name: 'wenben', width: body.width, align: 'left' });

  const links = row(body);
  link(links, '《用户隐私政策》', () => view.openUserPolicy(), { name: 'yinsi' });
  link(links, '《儿童个人隐私保护说明》', () => view.openChildrenStatement(), { name: 'yinsi_ertong_lianjie' });

  const answers = row(body);
  textButton(answers, '不同意', { name: 'butongyi', glaze: 'sky', width: 190, press: () => view.refuse() });
  textButton(answers, '同意并继续使用', { name: 'tongyi', width: 350, sprout: true, press: () => view.agree() });

  const behind = put(root, new Node('behind', { zIndex: -1 }));
  const inFront = put(root, new Node('inFront'));
  root.add(DialogOnlookers, { behind, inFront });
  const arrange = () => {
    const edge = root.height * (0.5 - TOP);
    frame.y = edge - frame.height / 2;
    behind.y = edge;
    inFront.y = edge;
  };
  root.on('SIZE_CHANGED', arrange, root);
  frame.on('SIZE_CHANGED', arrange, root);
  arrange();
  return root;
});
