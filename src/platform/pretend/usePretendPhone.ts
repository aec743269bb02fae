// Puts the pretend phone under the game, before it starts; every run gets a fresh one.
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

/** What is changed in the returned answers counts from the next advert, login or payment on. */
export function usePretendPhone(some: Partial<PhoneAnswers> = {}): PhoneAnswers {
  answers = { ...USUAL_ANSWERS, ...some };
  setPhone(new PretendPhone(answers));
  return answers;
}

/** For a game that runs elsewhere. */
export function putPhoneAway(): void {
  answers = undefined;
  setPhone(undefined);
}

/**
 * `?platform=wechat` plays in the pretend chat app, `?phone=off` without any phone; `?rewardVideo=error&uid=wait,cancel`
 * tells either what to answer. A real phone or chat app that was set before stays.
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
