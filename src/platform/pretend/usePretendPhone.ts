// Installs the simulated phone before the game starts. Every run gets a new one.
import { eachRun } from '../../engine/run';
import { PlatformModule } from '../game/PlatformModule';
import { isOnPhone, setPhone } from '../phone/common/phone';
import { hasChatApp } from '../wechat/runtime';
import { type PhoneAnswers, USUAL_ANSWERS } from './PhoneAnswers';
import { PretendPhone } from './PretendPhone';

let answers: PhoneAnswers | undefined;

eachRun(() => {
  if (answers) setPhone(new PretendPhone(answers));
});

/** Changes to the returned answers take effect with the next ad, login or payment. */
export function usePretendPhone(some: Partial<PhoneAnswers> = {}): PhoneAnswers {
  answers = { ...USUAL_ANSWERS, ...some };
  setPhone(new PretendPhone(answers));
  return answers;
}

export function putPhoneAway(): void {
  answers = undefined;
  setPhone(undefined);
}

/**
 * Chooses the simulated platform by URL parameters: `?platform=wechat` for the chat app, `?phone=off` for none.
 * `?rewardVideo=error&uid=wait,cancel` sets its answers. Never replaces a real phone or chat app.
 */
export async function usePhoneOfAddress(search: string): Promise<void> {
  const options = new URLSearchParams(search);
  if (options.get('phone') === 'off' || isOnPhone() || hasChatApp()) return;
  const some: Partial<PhoneAnswers> = {};
  for (const name of Object.keys(USUAL_ANSWERS) as (keyof PhoneAnswers)[]) {
    const answer = options.get(name);
    if (answer !== null) some[name] = answer.includes(',') ? answer.split(',') : answer;
  }
  if ((options.get('platform') ?? PlatformModule.platform) !== 'wechat') usePretendPhone(some);
  else (await import('./useChatApp')).useChatApp(some);
}
