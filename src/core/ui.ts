// What the rules ask of the screen. The interface is built on top of this folder, so it hands in its own functions when
// it loads; until then the messages go to the log.
import { log } from '../engine/log';
import type { Node, Point } from '../engine/node';

/** What a panel is opened with; fields of its own go along. */
export interface OpenParams {
  zIndex?: number;
  parent?: Node;
  /** Where it grows from. */
  rawPosition?: Point;
  openCallback?: () => void;
  /** However it was closed. */
  closeCallback?: () => void;
  /** There is no such panel: whoever waits for its answer goes on. */
  failCallback?: () => void;
  isForce?: boolean;
  do_not_cache?: boolean;
  [field: string]: unknown;
}

export interface DialogParams extends OpenParams {
  content: string;
  confirmText?: string;
  confirmCallback?: () => void;
}

export interface QuestionParams extends DialogParams {
  cancelText?: string;
  cancelCallback?: () => void;
}

export interface Ui {
  /** A line that goes away by itself. */
  showTip(text: string): void;
  openPanel(name: string, params?: OpenParams): void;
  /** From the request until it has closed. */
  isUiOpened(name: string): boolean;
  /** The layer of the highest open panel; 0 when there is none. */
  topZIndex(): number;
  openDialog(params: QuestionParams): void;
  openDialogTip(params: DialogParams): void;
  /** Forgets every panel and tip, before the game starts anew. */
  clearUI(): void;
  stopAllAudio(): void;
}

export const ui: Ui = {
  showTip: (text) => log.info('Tip:', text),
  openPanel: (name, params) => {
    log.info('Panel:', name);
    params?.failCallback?.();
  },
  isUiOpened: () => false,
  topZIndex: () => 0,
  openDialog: ({ content }) => log.info('Question:', content),
  openDialogTip: ({ content }) => log.info('Notice:', content),
  clearUI() {},
  stopAllAudio() {},
};

export function provideUi(part: Partial<Ui>): void {
  Object.assign(ui, part);
}
