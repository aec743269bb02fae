// What the game asks of the machine it runs on. One host is a browser, the other has a clock, chance and answers that
// a test sets.
import type { Node } from '../node';
import type { PictureGroup } from '../pictures';
import type { Sound } from '../sound/sound';

export interface HttpRequest {
  url: string;
  method?: 'GET' | 'POST';
  body?: string;
  headers?: Record<string, string>;
}

export interface EditOptions {
  text: string;
  placeholder: string;
  maxLength: number;
  /** Of the letters, as 0xrrggbb. */
  color: number;
  /** The node over which the text is typed. */
  at: Node;
}

export type HttpAnswer = (error: Error | undefined, status: number, text: string) => void;

export interface Store {
  get(key: string): string | null;
  /** Throws when the device refuses: full, or forbidden. */
  set(key: string, text: string): void;
  remove(key: string): void;
  keys(): string[];
  /** Nothing outlives the page: the device lets the game keep no texts. */
  readonly forgets?: boolean;
  /** Asks the device never to clear the texts by itself; some players are asked in turn. */
  keep?(): void;
}

export interface Host {
  readonly kind: 'browser' | 'headless';
  /** Milliseconds since 1970. */
  now(): number;
  /** From 0 up to but without 1. */
  random(): number;
  /** Wall clock, whatever the game's speed; returns what cancels it. */
  after(ms: number, f: () => void): () => void;
  readonly store: Store;
  /** Returns what gives the request up; a request given up never answers. */
  http(request: HttpRequest, done: HttpAnswer): () => void;
  /** "zh_CN" and the like. */
  readonly language: string;
  /** Without what has yet to travel the player can do nothing: should it take long, he is told. Returns what ends that. */
  waitForFiles(): () => void;
  /** How the browser introduces itself; it tells phones from desks. */
  readonly userAgent: string;
  /**
   * Draws sheets so that their pictures can be shown; headless there is nothing to do. What nobody wants yet is drawn only
   * where there is room.
   */
  prepare(group: PictureGroup, isWanted: boolean): Promise<void>;
  /** Whether all that a node shows is there. What is missing is drawn from now on. */
  canShow(node: Node): boolean;
  /** Only brings the sheets' files, so that they can be drawn whatever becomes of the network. */
  fetch(group: PictureGroup): Promise<void>;
  /** A picture from elsewhere. */
  loadImage(url: string): Promise<{ width: number; height: number; source: unknown }>;
  readonly sound: SoundOutput;
  /** Lets the player type a line; `changed` hears each new text. */
  editText(options: EditOptions, changed: (text: string) => void): void;
  openUrl(url: string): void;
  /** Shows a page of the web over a node's box, above everything of the game; returns what takes it away. */
  showPage(url: string, at: Node): () => void;
  copyText(text: string): void;
  saveFile(name: string, text: string): void;
  /** Fetches the game itself anew, and starts it; what is saved stays. */
  reload(): void;
  /** Stops the game for good. */
  end(): void;
}

export interface PlayOptions {
  volume: number;
  /** 2 is an octave higher and half as long. */
  rate: number;
  /** In the speaker's time; at once without it. */
  at?: number;
}

/** What makes the noise; when a sound ends is counted by the engine, in both hosts alike. */
export interface SoundOutput {
  /** Seconds that the speaker has been playing. It stands still while the speaker does. */
  readonly time: number;
  play(sound: Sound, options: PlayOptions): PlayingSound;
  /** Whether a long sound can begin at once; else it is rendered now, beside the game. */
  isReady(sound: Sound): boolean;
  /** Their samples need no more memory. */
  forget(sounds: readonly Sound[]): void;
}

export interface PlayingSound {
  /** Within so many seconds. */
  setVolume(volume: number, seconds?: number): void;
  pause(): void;
  resume(): void;
  /** `fade`: seconds in which it dies away. */
  stop(fade?: number): void;
}

export const SILENCE: PlayingSound = { setVolume() {}, pause() {}, resume() {}, stop() {} };

let current: Host | undefined;

export function setHost(host: Host): void {
  current = host;
}

/** The machine under the game. */
export function host(): Host {
  if (!current) throw new Error('No host: the game was not started');
  return current;
}
