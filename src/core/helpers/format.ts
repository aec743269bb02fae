// Times and amounts as text, and the device's clock.
import { host } from '../../engine/host/host';

const MINUTE = 60;
const HOUR = 3600;
const DAY = 86400;
const UNITS = ['', '万', '亿', '兆', '京'];

const two = (value: number) => transFixedNum(value, 2);

export function getUnxTimestamp(): number {
  return Math.floor(host().now() / 1000);
}

export function getTimestamp(): number {
  return host().now();
}

/** "59:59"; above an hour "01:00:01". */
export function getTimerStr(seconds: number): string {
  if (seconds > HOUR) return `${two(Math.floor(seconds / HOUR))}:${getTimerStr(seconds % HOUR)}`;
  return `${two(Math.floor(seconds / MINUTE))}:${two(seconds % MINUTE)}`;
}

/** The two largest units of a duration. `compact` omits the second one when it is 0. */
export function getAdvanceTimerStr(seconds: number, compact = false): string {
  const hours = Math.floor(seconds / HOUR);
  if (seconds > DAY) {
    const days = Math.floor(hours / 24);
    return compact && hours % 24 === 0 ? `${days}天` : `${days}天 ${hours % 24}时`;
  }
  const minutes = Math.floor(seconds / MINUTE);
  if (seconds > HOUR) return compact && minutes % 60 === 0 ? `${hours}小时` : `${hours}时 ${minutes % 60}分`;
  if (seconds > MINUTE) {
    const rest = seconds % MINUTE;
    return compact && rest === 0 ? `${two(minutes)}分钟` : `${two(minutes)}分 ${two(rest)}秒`;
  }
  return `${seconds}秒`;
}

/** "2'5" for 125 seconds. */
export function getTimeStr1(seconds: number): string {
  const whole = Math.floor(seconds);
  return `${Math.floor(whole / MINUTE)}'${whole % MINUTE}`;
}

export function transFixedNum(value: number, width: number): string {
  return String(value).padStart(width, '0');
}

/** Whether the device's time lies between two hours of the day, 0 to 24. */
export function isBetweenHours(start: number, end: number): boolean {
  const now = new Date(host().now());
  const seconds = now.getHours() * HOUR + now.getMinutes() * MINUTE + now.getSeconds();
  return start !== end && seconds >= start * HOUR && seconds <= Math.min(end * HOUR, DAY - 1);
}

/** "1.2万" for 12345. Amounts beyond the last unit get more digits. */
export function getNumStrWithUnit(value: number, decimals = 1, threshold = 10000): string {
  const amount = Math.abs(value);
  if (amount < threshold || !Number.isFinite(value)) return String(value);
  const digits = BigInt(Math.round(amount)).toString().length;
  const step = Math.min(Math.ceil(digits / 4) - 1, UNITS.length - 1);
  const text = (amount / 10 ** (4 * step)).toFixed(decimals).replace(/\.0+$/, '');
  return `${value < 0 ? '-' : ''}${text}${UNITS[step]}`;
}
