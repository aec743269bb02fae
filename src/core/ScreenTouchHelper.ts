// Sends every touch on the screen over the event bus, and counts the fingers.
import { input, type Touch } from '../engine/input';
import { eachRun } from '../engine/run';
import { GlobalEvent } from './GlobalEvent';

let count = 0;

export const ScreenTouchHelper = {
  /** Updated before the events on the bus, but after those of the nodes. */
  getTouchCount(): number {
    return count;
  },

  onBegin(touches: Touch[]): void {
    count += touches.length;
    GlobalEvent.emit('ON_SCREEN_TOUCH_BEGIN', touches);
  },

  onMove(touches: Touch[]): void {
    GlobalEvent.emit('ON_SCREEN_TOUCH_MOVE', touches);
  },

  onEnd(touches: Touch[]): void {
    count = Math.max(count - touches.length, 0);
    GlobalEvent.emit('ON_SCREEN_TOUCH_END', touches);
  },

  onCancel(touches: Touch[]): void {
    count = Math.max(count - touches.length, 0);
    GlobalEvent.emit('ON_SCREEN_TOUCH_CANCEL', touches);
  },
};

eachRun(() => {
  count = 0;
  input.events.on('begin', ScreenTouchHelper.onBegin, ScreenTouchHelper);
  input.events.on('move', ScreenTouchHelper.onMove, ScreenTouchHelper);
  input.events.on('end', ScreenTouchHelper.onEnd, ScreenTouchHelper);
  input.events.on('cancel', ScreenTouchHelper.onCancel, ScreenTouchHelper);
});
