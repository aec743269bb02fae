/*
 * Drives the controls of a running test battle through the engine's input, as fingers and keys
 * would, and checks what comes out: the attack and slide events, the direction that CtrlPanel
 * returns and whether the joystick is visible. Each report is followed by at least one frame,
 * because CtrlPanel counts holds and picks up waiting drags in its update. The listeners collect
 * events in one array, and reading it empties it, so each check sees just what happened since the
 * previous one.
 */
import { expect, test } from 'vitest';
import { startTestBattle } from '../../../test/help/testBattle';
import { CharacterState } from '../../core/GameEnum';
import { GlobalEvent } from '../../core/GlobalEvent';
import { director } from '../../engine/director';
import { input, type TouchPhase } from '../../engine/input';

async function startControls(userAgent = '') {
  const battle = await startTestBattle({ userAgent });
  const panel = director.root.find('CtrlPanel')!.get('CtrlPanel')!;
  GlobalEvent.emit('ENABLE_CTRL');
  const events: unknown[] = [];
  GlobalEvent.on('ON_PRESSED_ATTACK', () => events.push('attack'), events);
  GlobalEvent.on('PLAYER_CTRL_SLIDE', (dir) => events.push(dir), events);
  return {
    ...battle,
    panel,
    /** Returns the events since the last call. */
    events: () => events.splice(0),
    async finger(phase: TouchPhase, x = 300, y = 600, id = 1, frames = 1) {
      input.report(phase, [{ id, x, y }]);
      await battle.frames(frames);
    },
    async key(name: string, down: boolean) {
      input.reportKey(`Key${name}`, down);
      await battle.frames(1);
    },
  };
}

test('a tap or a hold attacks once, a drag moves the hero, and a second finger can attack meanwhile', async () => {
  const { panel, events, finger, frames } = await startControls();
  const stick = panel.joyStick.node;
  // Eight frames plus one for the move are still too short for a hold, and a slip of 6, 8 is too
  // short for a drag. So nothing happens until the finger lifts, which makes it a tap.
  await finger('begin', 300, 600, 1, 8);
  await finger('move', 306, 608);
  expect([events(), stick.active]).toEqual([[], false]);
  await finger('end');
  expect(events()).toEqual(['attack']);

  await finger('begin');
  await frames(20);
  expect(events()).toEqual(['attack']);
  await finger('end');
  expect(events()).toEqual([]);

  await finger('begin');
  // The joystick is centred where the drag is recognised, at 320, and not where the finger went
  // down, at 300. This first step therefore gives no direction yet.
  await finger('move', 320, 600);
  expect([stick.active, panel.getCtrlDir()]).toEqual([true, { x: 0, y: 0 }]);
  await finger('move', 320, 900);
  expect(panel.getCtrlDir().x).toBeCloseTo(0);
  expect(panel.getCtrlDir().y).toBeCloseTo(104);
  await finger('begin', 600, 700, 2);
  // Only the finger that took control steers, so the long move of the second one leaves the
  // direction at 104.
  await finger('move', 100, 700, 2);
  await finger('end', 100, 700, 2);
  expect(events()).toEqual(['attack']);
  expect(panel.getCtrlDir().y).toBeCloseTo(104);
  // Goes back near the centre before lifting: the last three positions then differ by only -20, 0,
  // and no slide event follows.
  await finger('move', 300, 600);
  await finger('end');
  expect([events(), stick.active, panel.getCtrlDir()]).toEqual([[], false, { x: 0, y: 0 }]);
});

test('of two opposite keys the one pressed first wins; keys do nothing on phones', async () => {
  const { panel, events, key } = await startControls();
  await key('A', true);
  await key('D', true);
  await key('W', true);
  expect(panel.getCtrlDir()).toEqual({ x: -100, y: 100 });
  // D was pressed second but is still in the list, so it takes over as soon as A is released.
  await key('A', false);
  expect(panel.getCtrlDir()).toEqual({ x: 100, y: 100 });
  await key('J', true);
  await key('K', true);
  expect(events()).toEqual(['attack', { x: 100, y: 100 }]);

  const phone = await startControls('Mozilla/5.0 (Linux; Android 14)');
  await phone.key('A', true);
  await phone.key('J', true);
  expect([phone.panel.getCtrlDir(), phone.events()]).toEqual([{ x: 0, y: 0 }, []]);
});

test("the hero can't move or attack while the controls are disabled or a choice is open", async () => {
  const { panel, events, finger, key, frames } = await startControls();
  await finger('begin');
  await finger('move', 360, 600);
  GlobalEvent.emit('PAUSE_BATTLE');
  await finger('begin', 600, 700, 2);
  await finger('end', 600, 700, 2);
  await key('J', true);
  await key('K', true);
  // Lifting the finger is handled even during a pause. Otherwise the hero would go on moving after
  // it, with no finger down.
  await finger('end', 360, 600);
  expect([events(), panel.getCtrlDir(), panel.joyStick.node.active]).toEqual([[], { x: 0, y: 0 }, false]);
  GlobalEvent.emit('RESUME_BATTLE');

  GlobalEvent.emit('DISABLE_CTRL');
  await key('A', true);
  await finger('begin');
  await frames(12);
  expect([events(), panel.getCtrlDir()]).toEqual([[], { x: 0, y: 0 }]);
  GlobalEvent.emit('ENABLE_CTRL');
  // A touch that began while the controls were disabled isn't a tap.
  await finger('end');
  expect(events()).toEqual([]);
});

test('a drag that began while the controls were disabled steers once they are enabled', async () => {
  const { panel, events, finger, frames } = await startControls();
  // The second run also shows the mask while the finger goes down. It has to be hidden before the
  // controls return, since the drag counts only if the panel is the node found at its starting
  // point.
  for (const phases of [['DISABLE_CTRL'], ['SHOW_MASK_ALL', 'DISABLE_CTRL']] as const) {
    for (const phase of phases) GlobalEvent.emit(phase);
    await finger('begin');
    await finger('move', 360, 600);
    expect(panel.getCtrlDir()).toEqual({ x: 0, y: 0 });
    GlobalEvent.emit('HIDE_MASK_ALL');
    // Disabling lets go of the touch without marking it as used, so the same held finger is picked
    // up a second time.
    for (let time = 0; time < 2; time++) {
      GlobalEvent.emit('ENABLE_CTRL');
      await frames(1);
      expect([panel.getCtrlDir(), panel.joyStick.node.active]).toEqual([{ x: 60, y: 0 }, true]);
      GlobalEvent.emit('DISABLE_CTRL');
    }
    GlobalEvent.emit('ENABLE_CTRL');
    await frames(1);
    await finger('end');
    expect([events(), panel.getCtrlDir()]).toEqual([[], { x: 0, y: 0 }]);
  }
});

test('a drag or a key that is held during an ultimate skill steers again after it', async () => {
  const { panel, finger, key } = await startControls();
  await finger('begin');
  await finger('move', 400, 600);
  GlobalEvent.emit('DISABLE_CTRL');
  await finger('move', 401, 600);
  GlobalEvent.emit('ENABLE_CTRL');
  await finger('move', 402, 600);
  // A resumed drag is centred where the finger first went down: 402 - 300 = 102. The centre of the
  // interrupted drag, 400, is forgotten.
  expect(panel.getCtrlDir()).toEqual({ x: 102, y: 0 });
  await finger('end');
  await key('D', true);
  GlobalEvent.emit('DISABLE_CTRL');
  expect(panel.getCtrlDir()).toEqual({ x: 0, y: 0 });
  GlobalEvent.emit('ENABLE_CTRL');
  expect(panel.getCtrlDir()).toEqual({ x: 100, y: 0 });
});

test('a finger that attacks or presses a button never steers, even if it slips', async () => {
  const { panel, hero, finger, seconds, until } = await startControls();
  await finger('begin');
  await finger('move', 400, 600);
  await finger('begin', 600, 700, 2);
  await finger('move', 640, 700, 2);
  await finger('end', 400, 600);
  // Gives update some frames in which it could take the second finger, which is now the only one
  // down and has moved far enough for a drag. It is refused because it has already attacked.
  await seconds(0.1);
  expect(panel.isTouching).toBe(false);
  await finger('end', 640, 700, 2);

  hero.ultSkill = 'hero_ultskill_a2';
  await until(() => director.root.findDeep('UltSkillBtn'));
  const { x, y } = director.root.findDeep('UltSkillBtn')!.toScreen();
  await finger('begin', x, y);
  await finger('move', x + 40, y);
  // The button moves away below the finger.
  hero.state = CharacterState.DOWN;
  // The place where the touch began may now belong to the panel again, but the touch is still held
  // by the button, and that rules it out.
  await seconds(0.3);
  expect(panel.isTouching).toBe(false);
});
