// Interface functions for code that can't import the interface. Calls are only logged until it has loaded.
import { log } from '../engine/log';
import type { Node, Point } from '../engine/node';

/** Options for opening a panel, together with the panel's own parameters. */
export interface OpenParams {
  zIndex?: number;
  parent?: Node;
  /** World position from which the panel grows when it opens. */
  rawPosition?: Point;
  openCallback?: () => void;
  /** Called however the panel was closed. */
  closeCallback?: () => void;
  /** Called when there is no such panel, so that the caller doesn't wait forever. */
  failCallback?: () => void;
  /** The panel opens by itself, so it ignores taps for a moment. */
  isUnasked?: boolean;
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
  /** Short message that disappears by itself. */
  showTip(text: string): void;
  openPanel(name: string, params?: OpenParams): void;
  /** True from the call of `openPanel` until the panel has closed. */
  isUiOpened(name: string): boolean;
  /** Z-index of the topmost panel that is open or loading, or 0. `below`: ignores the panels from this z-index on. */
  topZIndex(below?: number): number;
  openDialog(params: QuestionParams): void;
  openDialogTip(params: DialogParams): void;
  /** Discards all panels and tips before a restart. */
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
