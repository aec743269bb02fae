// Runs the game in a browser page.
import { director } from '../director';
import { flushInput } from '../input';
import { attempt, log } from '../log';
import type { Node } from '../node';
import { page } from '../page';
import type { PictureGroup } from '../pictures';
import { Renderer } from '../render/Renderer';
import { openTextField } from './browserEdit';
import { listenTo } from './browserInput';
import { showPageOver } from './browserPage';
import { BrowserSound } from './browserSound';
import { browserStore } from './browserStore';
import { fitScreen } from './browserWindow';
import { ContextLoss } from './ContextLoss';
import { FramePacer } from './FramePacer';
import type { EditOptions, Host, HttpAnswer, HttpRequest } from './host';
import { isRestartOffered, offerRestart } from './offerRestart';
import { ResolutionControl } from './ResolutionControl';

/** Seconds. Longer frames are shortened to this, so that nothing jumps after a hitch. */
const LONGEST_FRAME = 0.1;
const REQUEST_TIMEOUT = 30_000;

export class BrowserHost implements Host {
  readonly kind = 'browser';
  readonly store = browserStore();
  readonly language = navigator.language.replace('-', '_');
  readonly userAgent = navigator.userAgent;
  readonly renderer: Renderer;
  private ended = false;
  private readonly contextLoss: ContextLoss;
  private readonly framePacer = new FramePacer();
  private readonly resolutionControl = new ResolutionControl();
  private readonly setLowResolution: (isSoft: boolean) => void;
  /** Time of the last frame; undefined after a pause. */
  private last: number | undefined;

  constructor(
    private readonly canvas: HTMLCanvasElement,
    readonly sound = new BrowserSound(),
  ) {
    // Before the context is created, because resizing a canvas that has one is slow.
    this.setLowResolution = fitScreen(canvas);
    this.renderer = new Renderer(canvas);
    this.contextLoss = new ContextLoss(canvas);
    listenTo(canvas);
    // Browsers open keyboards and pages and use the clipboard only within the event of a lifted finger, not in a frame.
    for (const lifted of ['mouseup', 'touchend']) window.addEventListener(lifted, () => this.onLifted());
    document.addEventListener('visibilitychange', () => (document.hidden ? this.hide() : this.show()));
    window.addEventListener('pagehide', () => this.hide());
    window.addEventListener('pageshow', () => this.show());
  }

  /** Starts the frame loop; call it once, after `director.run`. Throws when this device can't draw. */
  play(): void {
    this.renderer.finish();
    requestAnimationFrame((now) => this.frame(now));
  }

  private frame(now: number): void {
    if (this.ended) return;
    requestAnimationFrame((next) => this.frame(next));
    if (this.contextLoss.update(this.renderer.away, now)) {
      this.last = undefined;
      return;
    }
    if (!this.framePacer.isDue(now, director.frameRate)) return;
    const seconds = this.last === undefined ? 0 : (now - this.last) / 1000;
    this.last = now;
    this.adaptResolution(seconds);
    this.runDueTimers();
    if (!this.isWaitingForFiles()) attempt(() => director.frame(Math.min(seconds, LONGEST_FRAME)));
    attempt(() => this.renderer.draw(director.root));
    // For tools that observe the page from outside.
    if (this.canvas.dataset.scene !== director.scene) this.canvas.dataset.scene = director.scene;
  }

  private onLifted(): void {
    if (this.ended) return;
    this.runDueTimers();
    flushInput();
  }

  private filesCame: (() => void) | undefined;

  /** Pauses the game while pictures in sight are missing for so long that the page offers a restart. */
  private isWaitingForFiles(): boolean {
    if (this.renderer.lacksFiles) {
      this.filesCame ??= this.waitForFiles();
      return isRestartOffered();
    }
    this.filesCame?.();
    this.filesCame = undefined;
    return false;
  }

  private adaptResolution(seconds: number): void {
    if (this.renderer.isPreparing) {
      this.resolutionControl.reset();
      return;
    }
    const advice = this.resolutionControl.judge(seconds, director.frameRate);
    if (advice) this.setLowResolution(advice === 'softer');
  }

  private hidden = false;

  private hide(): void {
    if (this.hidden) return;
    this.hidden = true;
    this.sound.sleep();
    page.emit('hide');
  }

  private show(): void {
    if (!this.hidden || document.hidden) return;
    this.hidden = false;
    this.last = undefined;
    this.renderer.forceRedraw();
    this.sound.wake();
    page.emit('show');
  }

  now(): number {
    return Date.now();
  }

  random(): number {
    return Math.random();
  }

  /** Pending timers, with the time at which each is due. */
  private readonly timers = new Map<() => void, number>();

  after(ms: number, f: () => void): () => void {
    const cancel = () => {
      clearTimeout(timer);
      this.timers.delete(run);
    };
    const run = () => {
      cancel();
      attempt(f);
    };
    const timer = setTimeout(run, ms);
    this.timers.set(run, performance.now() + ms);
    return cancel;
  }

  /** Call this before touches are handled: while frames are slow, browsers run timers later than that. */
  private runDueTimers(): void {
    const now = performance.now();
    for (const [run, due] of this.timers) if (due <= now) run();
  }

  http({ url, method = 'GET', body, headers }: HttpRequest, done: HttpAnswer): () => void {
    const stop = new AbortController();
    const timer = setTimeout(() => stop.abort('timeout'), REQUEST_TIMEOUT);
    let live = true;
    const answer = (error: Error | undefined, status: number, text: string) => {
      clearTimeout(timer);
      if (live) attempt(() => done(error, status, text));
      live = false;
    };
    fetch(url, { method, signal: stop.signal, ...(body !== undefined && { body }), ...(headers && { headers }) })
      .then(async (response) => answer(undefined, response.status, await response.text()))
      .catch((error: unknown) => answer(error instanceof Error ? error : new Error(String(error)), 0, ''));
    return () => {
      live = false;
      stop.abort();
    };
  }

  waitForFiles(): () => void {
    return window.waitForFiles?.() ?? (() => {});
  }

  prepare(group: PictureGroup, isWanted: boolean): Promise<void> {
    return this.renderer.prepare(group, isWanted);
  }

  canShow(node: Node): boolean {
    return this.renderer.canShow(node);
  }

  fetch(group: PictureGroup): Promise<void> {
    return this.renderer.fetch(group);
  }

  async loadImage(url: string): Promise<{ width: number; height: number; source: unknown }> {
    const source = new Image();
    source.crossOrigin = 'anonymous';
    source.src = url;
    await source.decode();
    return { width: source.naturalWidth, height: source.naturalHeight, source };
  }

  editText(options: EditOptions, changed: (text: string) => void): void {
    openTextField(this.canvas, options, changed);
  }

  openUrl(url: string): void {
    window.open(url, '_blank', 'noopener');
  }

  showPage(url: string, at: Node): () => void {
    return showPageOver(this.canvas, url, at);
  }

  copyText(text: string): void {
    navigator.clipboard.writeText(text).catch((error: Error) => log.warn('Could not copy:', error.message));
  }

  saveFile(name: string, text: string): void {
    const link = document.createElement('a');
    link.href = URL.createObjectURL(new Blob([text], { type: 'text/plain' }));
    link.download = name;
    link.click();
    setTimeout(() => URL.revokeObjectURL(link.href), 60_000);
  }

  reload(): void {
    location.reload();
  }

  end(): void {
    this.ended = true;
    this.sound.sleep();
    // Only windows opened by a script can be closed. Otherwise the last frame fades, and a tap restarts the game.
    window.close();
    Object.assign(this.canvas.style, { transition: 'opacity 0.4s', opacity: '0.25' });
    offerRestart('已退出游戏');
  }
}
