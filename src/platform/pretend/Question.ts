// Steps through a list of answers; the last one repeats.
import type { Answers } from './PhoneAnswers';

export class Question {
  private asked = 0;
  private readonly answers: readonly string[];

  constructor(answers: Answers) {
    this.answers = typeof answers === 'string' ? [answers] : answers;
  }

  next(): string {
    return this.answers[Math.min(this.asked++, this.answers.length - 1)] ?? '';
  }
}
