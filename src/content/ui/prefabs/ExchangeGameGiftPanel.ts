/*
 * Builds the popup for entering a gift code; the logic component gets the input field, and the
 * confirm button calls that component.
 */
import { prefab } from '../../../engine/bundles';
import { ExchangeGameGiftPanel } from '../../../ui/account/ExchangeGameGiftPanel';
import { editBox, popup, textButton } from '../../../ui/kit';

export default prefab(() => {
  const panel = popup({ title: '兑换码', gap: 36 });
  const field = editBox(panel.body, { placeholder: '请输入兑换码...' });
  // The arrow looks up `gifts` on a press, after the next statement has set it.
  textButton(panel.body, '确定', { sprout: true, press: () => gifts.onPressedExchange() });
  const gifts = panel.root.add(ExchangeGameGiftPanel, { editBox: field });
  return panel.root;
});
