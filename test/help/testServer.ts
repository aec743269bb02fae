// Game server in memory for tests. It verifies the signature of each request on its own.
import { createHash } from 'node:crypto';
import type { HttpRequest } from '../../src/engine/host/host';

/**
 * Fields of a request or an answer. From a query they are all strings, from a JSON body they can
 * also be numbers; sign() joins them as text, so both give the same signature.
 */
type Answer = Record<string, unknown>;

export class TestServer {
  readonly url = 'https://game.test';
  readonly salt = 'grain of salt';
  /** Seconds; override it to simulate a wrong server clock. */
  clock: () => number = () => 0;
  isDown = false;
  readonly saves: Record<string, { version: number; data: string }> = {};
  readonly logins: Record<string, string> = {};
  readonly codes: Record<string, Answer> = {};
  readonly heard: string[] = [];
  /** Changes answers after they are signed, to simulate tampering. */
  forge: (answer: Answer) => Answer = (answer) => answer;
  /** Merged into the answer to a save. */
  message: Answer = {};

  readonly http = (request: HttpRequest): { status: number; text: string } | Error => {
    const { pathname, searchParams } = new URL(request.url);
    // Noted before isDown is checked, so countOf() includes the requests that got a 502.
    this.heard.push(pathname);
    if (this.isDown) return { status: 502, text: '<html>Bad gateway</html>' };
    const fields: Answer = request.body ? JSON.parse(request.body) : Object.fromEntries(searchParams);
    const answer = this.answer(pathname, fields);
    // The empty answer to a save is still an object and gives 200; only undefined becomes 403.
    return answer ? { status: 200, text: JSON.stringify(this.forge(answer)) } : { status: 403, text: '' };
  };

  countOf(path: string): number {
    return this.heard.filter((heard) => heard === path).length;
  }

  /**
   * Joins the parts without a separator and appends the salt: sign('a', 1) hashes "a1grain of
   * salt". The order of the parts must match the client's; undefined counts as empty text.
   */
  private sign(...parts: unknown[]): string {
    return createHash('md5')
      .update(parts.join('') + this.salt)
      .digest('hex');
  }

  private answer(path: string, f: Answer): Answer | undefined {
    // Read once per request, so that the time in the answer is the one that was signed.
    const time = this.clock();
    const device = f.sig1 ?? '';
    const isSigned = (...parts: unknown[]) => this.sign(...parts) === f.sig;
    switch (path) {
      case '/time':
        return { time, sig: this.sign(time) };
      case '/600':
        return isSigned(f.time)
          ? { account: 'server0account01', time, sig: this.sign('server0account01', time) }
          : undefined;
      case '/800': {
        if (!isSigned(f.platform, f.time, f.code)) return undefined;
        // A code without a login still gets a signed answer, with an empty account.
        const account = this.logins[String(f.code)] ?? '';
        return { account, time, sig: this.sign(account, time) };
      }
      case '/801': {
        if (!isSigned(f.platform, f.account, f.time, f.code)) return undefined;
        // The first account linked to a code stays: a second attempt gets errCode 1 and changes
        // nothing.
        const errCode = String(f.code) in this.logins ? 1 : 0;
        if (!errCode) this.logins[String(f.code)] = String(f.account);
        return { errCode, time, sig: this.sign(errCode, time) };
      }
      case '/101': {
        if (!isSigned(f.platform, f.account, f.time, f.version, device)) return undefined;
        const version = this.saves[String(f.account)]?.version ?? 0;
        // The message is spread last and after signing, so its fields replace those of the answer
        // without changing sig.
        return { account: f.account, version, time, sig: this.sign(f.account, version, time), ...this.message };
      }
      case '/102': {
        if (!isSigned(f.platform, f.account, f.time, f.version, device)) return undefined;
        const data = this.saves[String(f.account)]?.data ?? '';
        return { account: f.account, data, time, sig: this.sign(f.account, data, time) };
      }
      case '/103': {
        // Unlike the other signatures for saves, this one covers the data and the client version,
        // but not the time.
        if (!isSigned(f.platform, f.account, f.version, f.data, f.clientVersion, device)) return undefined;
        this.saves[String(f.account)] = { version: Number(f.version), data: String(f.data) };
        return {};
      }
      case '/redeem': {
        const { openId, codeId } = f;
        // An entry in codes replaces just the defaults that it names. The signature is made
        // afterwards and covers the merged values.
        const { result, codeType, rewardList } = {
          result: 104,
          codeType: '',
          rewardList: '',
          ...this.codes[String(codeId)],
        };
        const sig = this.sign(openId, codeId, time, result, codeType, rewardList);
        return { result, openId, codeId, time, codeType, rewardList, sig };
      }
    }
    return undefined;
  }
}
