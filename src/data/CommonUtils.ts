// Platform functions of the common build. Game time is the device clock.
import { host } from '../engine/host/host';
import { log } from '../engine/log';
import { PlatformUtils } from './PlatformUtils';

export class CommonUtils extends PlatformUtils {
  override loadServerTime(): void {
    this.emit('ON_SERVER_TIME_LOADED');
  }

  override error(...parts: unknown[]): void {
    log.error(...parts);
  }

  override copyContentToClipboard(text: string): void {
    host().copyText(text);
  }

  override saveContentToFile(content: string, fileName: string): void {
    host().saveFile(fileName, content);
  }
}
