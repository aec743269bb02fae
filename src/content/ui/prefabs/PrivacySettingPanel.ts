/*
 * Builds the privacy popup: a grid of links to the legal and data pages, and below it a card with
 * the switch for personalized adverts. Links and switch do nothing themselves; they call the
 * settings component on the root.
 */
import { prefab } from '../../../engine/bundles';
import { PrivacySettingPanel } from '../../../ui/account/PrivacySettingPanel';
import { card, grid, popup, switchButton, text, textButton } from '../../../ui/kit';

export default prefab(() => {
  const panel = popup({ title: '隐私设置' });
  const links = grid(panel.body, { width: 552 });
  // Two links of 270 take 540 of the grid's 552, which leaves 12 between them.
  const link = (name: string, words: string, press: () => void) =>
    textButton(links, words, { name, glaze: 'sky', width: 270, press });
  link('btnPrivacy', '隐私政策', () => settings.openPrivacyProtocol());
  link('btnUserProtocol', '用户协议', () => settings.openUserProtocol());
  link('btnSDK', 'SDK列表', () => settings.openSdkList());
  link('btnSystemPriority', '系统权限', () => settings.openSystemPriority());
  link('btnUserInfoList', '个人信息收集', () => settings.openUserInfoCollect());
  link('btnUserInfo', '个人信息查询', () => settings.openUserInfoPanel());

  const adverts = card(panel.body, { width: 552, height: 132 });
  text(adverts, 'body', '个性化广告展示', { left: 28, top: 24, size: 30 });
  text(adverts, 'note', '开启后将根据个人偏好提升广告体验', { left: 28, bottom: 28 });
  const personalizedAdsToggle = switchButton(adverts, {
    name: 'personalizedAds',
    right: 24,
    fillsParent: true,
    change: (isOn) => settings.onPressedPersonalizedAds(isOn),
  });
  // Comes last because it needs the finished toggle. The handlers above may run only after this
  // line, since reading `settings` earlier would throw.
  const settings = panel.root.add(PrivacySettingPanel, { personalizedAdsToggle });
  return panel.root;
});
