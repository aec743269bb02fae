/*
 * Tests the widgets and the price button in a started test game. Each test adds its nodes below
 * the director's root, then advances frames by hand and compares texts, progress and callbacks.
 * Time passes only in these steps, so the expected values in between can be worked out exactly.
 */
import { expect, test } from 'vitest';
import { startTestGame, type TestGame } from '../../../test/help/testGame';
import { GlobalEvent } from '../../core/GlobalEvent';
import type { ItemRecord } from '../../core/helpers/lists';
import { loadBundle, registerBundle } from '../../engine/bundles';
import { Component } from '../../engine/component';
import { director } from '../../engine/director';
import { named } from '../../engine/names';
import { Node } from '../../engine/node';
import { Label } from '../../engine/visuals/Label';
import { ClipPlayer } from '../../engine/widgets/ClipPlayer';
import { ProgressBar } from '../../engine/widgets/ProgressBar';
import { priceButton, TextButton } from '../kit';
import { ChangeNumLabel } from './ChangeNumLabel';
import { SmoothTargetProgress } from './SmoothTargetProgress';
import { TimerLabel } from './TimerLabel';

const widget = () => director.root.attach(new Node('widget'));

/**
 * Advances in frames of 0.1 s, so 4 seconds are 40 frames.
 */
async function clock(game: TestGame, seconds: number): Promise<void> {
  for (let i = 0; i < seconds * 10; i++) await game.frames(1, 0.1);
}

test('an amount counts up to its new value in the set time, and the difference is shown once', async () => {
  const game = await startTestGame();
  const fly = widget();
  fly.add(Label);
  fly.add(ClipPlayer, { clips: { up: { length: 0.3 } } });
  const label = widget().add(ChangeNumLabel, { flyLabelList: [fly], changeTime: 0.5 });
  label.setTargetNum(100);
  expect(label.text).toBe('100');
  await game.frames(2);
  label.setTargetNum(160);
  // The speed is 60 / 0.5 = 120 per second, so one frame of 0.1 s adds 12. The other four reach
  // 160.
  await game.frames(1, 0.1);
  expect([fly.need(Label).text, label.text]).toEqual(['+60', '112']);
  await game.frames(4, 0.1);
  expect(label.text).toBe('160');

  fly.need(Label).text = '';
  // With an unchanged target the speed is 0, and `update` returns before it would show a
  // difference.
  label.setTargetNum(160);
  await game.frames(2);
  expect(fly.need(Label).text).toBe('');
  label.isTransKMG = true;
  label.setTargetNum(25000, 99);
  // Replaces the pending difference of 24840 before a frame could show it, so only -10 flies up.
  // The roll starts at 25000 and moves by at least 1 per frame, so 60 frames are plenty.
  label.setTargetNum(24990, 99);
  await game.frames(60);
  expect([fly.need(Label).text, label.text]).toEqual(['-10', '2.5万/99']);
  label.reset();
  expect(label.text).toBe('0');
  // After `reset` the next value counts as the first again and appears without rolling.
  label.setTargetNum(500);
  expect(label.text).toBe('500');

  // The shortest roll of 0.001 s applies instead: from 500 to 700 the speed is 200000 per second,
  // so one frame overshoots and is set to the target.
  label.changeTime = 0;
  label.isTransKMG = false;
  for (const value of [500, 700]) {
    label.setTargetNum(value);
    await game.frames(1);
    expect(label.text).toBe(String(value));
  }
});

test('a progress bar glides to its target, also to 0, and reports its end once', async () => {
  const game = await startTestGame();
  const node = widget();
  const progressBar = node.add(ProgressBar, { bar: new Node('bar', { width: 100 }) });
  const glide = node.add(SmoothTargetProgress, { progressBar });
  let ends = 0;
  glide.setProgress(0.5);
  glide.setTargetProgress(1, 0, () => ends++);
  // The speed is -0.5 per second, so half a second leads from 0.5 to 0.25. Summed fractions are
  // inexact, hence `toBeCloseTo`.
  await game.frames(5, 0.1);
  expect(progressBar.progress).toBeCloseTo(0.25);
  // Runs well past the end, to show that the callback isn't repeated.
  await game.frames(20, 0.1);
  expect([progressBar.progress, ends]).toEqual([0, 1]);
});

test('a price button shows its price and whether the player can pay it, or that it is free', async () => {
  // Stands in for the real model: the player can pay up to 15000, and items have no icon.
  class ItemMgr extends Component {
    canDeductItem({ quantity }: ItemRecord): boolean {
      return quantity <= 15000;
    }

    getItemIcon(): undefined {}
  }
  registerBundle('start', () => import('../../content/start'));
  const game = await startTestGame({}, named({ ItemMgr }));
  loadBundle('start', () => {});
  await game.frames(2);
  const { node } = priceButton(director.root);
  const button = node.need(TextButton);
  // Skips labels whose node isn't running, so that only the visible texts are compared.
  const shown = () => node.getAllBelow(Label).flatMap((label) => (label.node.running ? [label.text] : []));
  let presses = 0;
  node.emit('initBtn', { id: 'coin', quantity: 15000, pressCallback: () => presses++ });
  expect([shown(), button.disabled]).toEqual([['1.5万'], false]);
  node.emit('initBtn', { id: 'coin', quantity: 20000, text: '升 级', pressCallback: () => presses++ });
  expect([shown(), button.disabled]).toEqual([['2万', '升 级'], true]);
  // The button is disabled here, yet the click still reaches the callback.
  button.click();
  expect(presses).toBe(1);
  node.emit('initBtn', {});
  expect([shown(), button.disabled]).toEqual([['免 费'], false]);
  node.emit('initBtn', { text: '升 级', notEnable: true });
  expect([shown(), button.disabled]).toEqual([['升 级'], true]);
});

test('a countdown ends once, follows the clock after an absence but not back, and can be shortened', async () => {
  const game = await startTestGame();
  const node = widget();
  const timer = node.add(TimerLabel, { timerLabel: node.add(Label) });
  const events: (number | string)[] = [];
  const start = (seconds: number) =>
    timer.startTimer(
      seconds,
      () => events.push('end'),
      (left) => events.push(left),
    );
  start(3);
  expect(timer.timerLabel.text).toBe('00:03');
  // Ticks leave 2, 1 and 0, then the end follows. The fourth second adds nothing, because the tick
  // is unscheduled by then.
  await clock(game, 4);
  expect(events.splice(0)).toEqual([2, 1, 0, 'end']);
  GlobalEvent.emit('ON_GAME_SHOW');
  expect(events).toEqual([]);

  timer.setStr('好了');
  start(100);
  // Moves the clock without any frame, so no tick runs. Enabling the node again makes the timer
  // catch up: 100 - 40 = 60.
  game.host.setNow(game.host.now() + 40_000);
  node.active = false;
  node.active = true;
  expect(timer.leftTime).toBe(60);
  timer.lessTimer(10);
  // An hour back would leave 3650 s, more than the 50 known, so the end moves along with the clock
  // and 50 stay.
  game.host.setNow(game.host.now() - 3_600_000);
  GlobalEvent.emit('ON_GAME_SHOW');
  expect(timer.timerLabel.text).toBe('00:50');
  // 60 s exceed the remaining 50, so the countdown ends while catching up, without a tick, and
  // shows the text from `setStr`.
  game.host.setNow(game.host.now() + 60_000);
  GlobalEvent.emit('ON_GAME_SHOW');
  expect([events, timer.timerLabel.text]).toEqual([['end'], '好了']);
});
