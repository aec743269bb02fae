/*
 * Builds the popup with the account details as a sheet of captioned lines. Three values stay empty
 * for the logic component to fill; the others are fixed here.
 */
import { prefab } from '../../../engine/bundles';
import { Node } from '../../../engine/node';
import { UserInfoPanel } from '../../../ui/account/UserInfoPanel';
import { card, column, popup, put, smallButton, text } from '../../../ui/kit';

export default prefab(() => {
  const panel = popup({ title: '个人信息' });
  // Six lines of 64 plus 60 to spare, 444 in all; a further line needs a higher factor.
  const sheet = card(panel.body, { width: 552, height: 6 * 64 + 60 });
  const lines = column(sheet, { gap: 0 });
  const line = (caption: string, value = '') => {
    const node = put(lines, new Node('line', { width: 504, height: 64 }));
    text(node, 'note', caption, { left: 0 });
    return text(node, 'body', value, { left: 126, width: 250, height: 40 });
  };
  const accountLabel = line('用户ID：');
  const realNameLabel = line('实名状态：');
  line('游戏名称：', '小小苔民');
  line('渠 道：', '官网');
  const gameVersionLabel = line('版本号：');
  line('游戏语言：', '简体中文');
  // Sits in the account line. The value ends at 126 + 250 = 376 and the button starts at 504 - 116
  // = 388.
  smallButton(accountLabel.node.parent!, '复制', {
    glaze: 'sky',
    width: 116,
    right: 0,
    press: () => info.copyAccount(),
  });
  const info = panel.root.add(UserInfoPanel, { accountLabel, realNameLabel, gameVersionLabel });
  return panel.root;
});
