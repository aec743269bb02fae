// Interface to the machine that runs the game. One host is the browser; the headless one is controlled by tests.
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
  /** Text colour, 0xrrggbb. */
  color: number;
  /** Node that the text field covers. */
  at: Node;
}

export type HttpAnswer = (error: Error | undefined, status: number, text: string) => void;

export interface Store {
  get(key: string): string | null;
  /** Throws when the storage is full or blocked. */
  set(key: string, text: string): void;
  remove(key: string): void;
  keys(): string[];
  /** True when nothing is kept after the page closes. */
  readonly isTemporary?: boolean;
  /** Asks the browser never to delete the data by itself. Some browsers ask the player first. */
  keep?(): void;
}

export interface Host {
  readonly kind: 'browser' | 'headless';
  /** Milliseconds since 1970. */
  now(): number;
  /** From 0 to below 1. */
  random(): number;
  /** Real-time timer, independent of the game's speed. Returns a function that cancels it. */
  after(ms: number, f: () => void): () => void;
  readonly store: Store;
  /** Returns a function that cancels the request; `done` is then never called. */
  http(request: HttpRequest, done: HttpAnswer): () => void;
  /** Such as "zh_CN". */
  readonly language: string;
  /**
   * Call this when the player can't go on without files: the page offers a restart if they take long. Returns a
   * function that ends the waiting.
   */
  waitForFiles(): () => void;
  /** Distinguishes phones from desktops. */
  readonly userAgent: string;
  /** Draws sheets, so that their pictures can be shown. Sheets not wanted yet are drawn only if memory allows. */
  prepare(group: PictureGroup, isWanted: boolean): Promise<void>;
  /** Whether all pictures of a node are drawn. Starts to draw the missing ones. */
  canShow(node: Node): boolean;
  /** Downloads the sheets without drawing them, so that they can be drawn later without a network. */
  fetch(group: PictureGroup): Promise<void>;
  loadImage(url: string): Promise<{ width: number; height: number; source: unknown }>;
  readonly sound: SoundOutput;
  /** Opens a text field; `changed` gets each new text. */
  editText(options: EditOptions, changed: (text: string) => void): void;
  openUrl(url: string): void;
  /** Shows a web page over a node's box, above everything in the game. Returns a function that closes it. */
  showPage(url: string, at: Node): () => void;
  copyText(text: string): void;
  saveFile(name: string, text: string): void;
  /** Reloads the page; saved data stays. */
  reload(): void;
  /** Quits the game. */
  end(): void;
}

export interface PlayOptions {
  volume: number;
  /** 2 is an octave higher and half as long. */
  rate: number;
  /** Start in the speaker's time; at once by default. */
  at?: number;
}

/** Audio output. The engine itself times when a sound ends, so that both hosts behave the same. */
export interface SoundOutput {
  /** The speaker's time: seconds of playback. It stops while audio is suspended. */
  readonly time: number;
  play(sound: Sound, options: PlayOptions): PlayingSound;
  /** Whether a long sound can start at once. If not, it is now rendered in the background. */
  isReady(sound: Sound): boolean;
  /** Frees the samples of these sounds. */
  forget(sounds: readonly Sound[]): void;
}

export interface PlayingSound {
  setVolume(volume: number, seconds?: number): void;
  pause(): void;
  resume(): void;
  /** `fade`: fade-out time in seconds. */
  stop(fade?: number): void;
}

export const SILENCE: PlayingSound = { setVolume() {}, pause() {}, resume() {}, stop() {} };

let current: Host | undefined;

export function setHost(host: Host): void {
  current = host;
}

export function host(): Host {
  if (!current) throw new Error('No host: the game was not started');
  return current;
}
