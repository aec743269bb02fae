// Simulated account and payment service of the phone.
import { director } from '../../engine/director';
import type { PhoneAnswers } from './PhoneAnswers';
import { Question } from './Question';

export class PretendAccount {
  /**
   * Answers 'none' until a login replaces it.
   */
  private uid = new Question('none');
  private payment = new Question('none');
  /**
   * Made once, so its place in the list survives logins and payments, and a later change to
   * `missOrder` has no effect.
   */
  private readonly missingOrders: Question;

  constructor(private readonly answers: PhoneAnswers) {
    this.missingOrders = new Question(answers.missOrder);
  }

  setConfig(): void {}
  init(): void {}
  setUserInfo(): void {}
  completeOrderForJson(): void {}
  completeOrderForCpOrder(): void {}

  /**
   * Each login starts the list anew. With 'wait', 'wait', 'moss-player', the third `getUid` and
   * later ones give the player.
   */
  loginVivoAccount(): void {
    this.uid = new Question(this.answers.uid);
  }

  getUid(): string {
    return this.uid.next();
  }

  getMissOrder(): string {
    return this.missingOrders.next();
  }

  pay(): void {
    this.payment = new Question(this.answers.pay);
  }

  isPaySuccess(): string {
    return this.payment.next();
  }

  onExitGame(): void {
    director.end();
  }
}
