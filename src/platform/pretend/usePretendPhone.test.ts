/*
 * Checks that `usePhoneOfAddress` leaves an installed phone or chat app in place. Both live in
 * module state, so they are cleared after the test.
 */
import { afterEach, expect, test } from 'vitest';
import { callPhone, isOnPhone, setPhone } from '../phone/common/phone';
import { chatApp, setChatApp } from '../wechat/runtime';
import { USUAL_ANSWERS } from './PhoneAnswers';
import { PretendChatApp } from './PretendChatApp';
import { putPhoneAway, usePhoneOfAddress } from './usePretendPhone';

afterEach(() => {
  putPhoneAway();
  setChatApp(undefined, undefined);
});

test('the simulated phone never replaces a real phone or chat app, whatever the address says', async () => {
  setPhone({ call: () => 'the real one' });
  await usePhoneOfAddress('?platform=wechat');
  expect(callPhone('', '', '', [])).toBe('the real one');
  // `chatApp` throws while none is set, which shows that the address installed nothing.
  expect(chatApp).toThrow();

  // Without a phone, only the chat app can now prevent the installation.
  setPhone(undefined);
  const app = new PretendChatApp(USUAL_ANSWERS);
  setChatApp(app, undefined);
  await usePhoneOfAddress('');
  expect([chatApp(), isOnPhone()]).toEqual([app, false]);
});
