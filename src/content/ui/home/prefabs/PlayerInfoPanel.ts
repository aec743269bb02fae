/*
 * Builds the player popup: a card with avatar, name, level and experience, a grid of account and
 * service buttons, the user id and two policy links. Two components share the result:
 * `PlayerPanel` on the card gets the avatar and name, and `PlayerInfoPanel` on the root gets the
 * labels, the bar and the named `parts`. The press handlers reach the latter through `info`, which
 * is assigned last.
 */
import { prefab } from '../../../../engine/bundles';
import { PlayerInfoPanel } from '../../../../ui/account/PlayerInfoPanel';
import { PlayerPanel } from '../../../../ui/account/PlayerPanel';
import { bar, card, grid, icon, link, popup, pressable, row, smallButton, text } from '../../../../ui/kit';

export default prefab(() => {
  const panel = popup({ title: '玩家信息' });

  const player = card(panel.body, { width: 552, height: 190 });
  const avatar = icon(player, 'moss', 128, { left: 24 });
  const playerName = text(player, 'heading', '', { left: 176, top: 24 });
  const level = row(player, { gap: 6, x: 248, y: 50 });
  // Anchored at its right end, so a longer level grows to the left. That end, 276 - 248 = 28 from
  // the card's edge, lines up with the bar's: 552 - 176 - 348 = 28.
  level.anchorX = 1;
  text(level, 'note', '等级');
  const levelLabel = text(level, 'heading', '');
  const exp = bar(player, { left: 176, width: 348, y: -8 });
  const percent = row(exp.node, { gap: 0 });
  const expLabel = text(percent, 'wallet', '');
  // The sign is a label of its own, so `expLabel` need not contain it.
  text(percent, 'wallet', '%');
  const recordLabel = text(player, 'note', '', { left: 176, bottom: 24 });
  player.add(PlayerPanel, { avatar, playerName });

  const buttons = grid(panel.body, { width: 552 });
  // Returns the node, not the button, because `parts` takes nodes. Three buttons need 3 * 176 =
  // 528 of the grid's 552, so a fourth starts a new row.
  const button = (words: string, press: () => void) =>
    smallButton(buttons, words, { glaze: 'sky', width: 176, press }).node;
  const bindAccount = button('绑定账号', () => info.bindAccount());
  const changeAccount = button('切换账号', () => info.changeAccount());
  const serverArchive = button('云存档', () => info.serverArchive());
  const redeemCode = button('兑换码', () => info.openGameGiftCodePanel());
  const joinGroup = button('加入群聊', () => info.joinGroup());
  const customerService = button('联系客服', () => info.openCustomersService());
  const customerRepair = button('自助修复', () => info.customsRepairClient());
  // Hands its own node to the handler, and is therefore not listed in `parts`.
  const setting = button('设 置', () => info.openSettingPanel(setting));

  const userId = card(panel.body, { name: 'userId', width: 552, height: 88 });
  const idLabel = text(userId, 'note');
  pressable(userId, () => info.onPressedUserId());

  const userPolicy = row(panel.body);
  link(userPolicy, '《用户协议》', () => info.openUserAgreement());
  link(userPolicy, '《隐私政策》', () => info.openPrivacyPolicy());

  const info = panel.root.add(PlayerInfoPanel, {
    nameLabel: playerName,
    levelLabel,
    expBar: exp.bar,
    expLabel,
    recordLabel,
    idLabel,
    parts: {
      bindAccount,
      changeAccount,
      serverArchive,
      redeemCode,
      joinGroup,
      customerService,
      customerRepair,
      userPolicy,
      userId,
    },
  });
  return panel.root;
});
