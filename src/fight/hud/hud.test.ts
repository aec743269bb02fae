/*
 * Checks the HUD inside a running battle. Every test starts its own battle with `startHud`, acts
 * on it through global events, placed fighters or direct changes of state, lets game time pass,
 * and then reads nodes that it finds by name; renaming a node in a layout therefore breaks tests
 * here. Waiting times are chosen just below and just above the limits in the code under test, so a
 * changed delay there usually needs a changed number here. The screen size and the `Define`
 * switches outlive a battle, so a test that changes them also restores them.
 */
import { expect, onTestFinished, test } from 'vitest';
import { startTestBattle } from '../../../test/help/testBattle';
import { classesOfAdventure } from '../../adventure/adventure.names';
import { Define } from '../../core/Define';
import { CharacterState } from '../../core/GameEnum';
import { GlobalEvent } from '../../core/GlobalEvent';
import { Utils } from '../../core/Utils';
import { director } from '../../engine/director';
import { heightOf } from '../../engine/figure/heightOf';
import { nodeAt } from '../../engine/input';
import type { Point } from '../../engine/node';
import { DESIGN_HEIGHT, DESIGN_WIDTH, screen } from '../../engine/screen';
import { Figure } from '../../engine/visuals/Figure';
import { Label } from '../../engine/visuals/Label';
import { ProgressBar } from '../../engine/widgets/ProgressBar';
import type { Character } from '../fighters/Character';
import { BattleBox } from '../objects/BattleBox';
import { ActiveSkill } from './ActiveSkill';
import { ActiveSkillList } from './ActiveSkillList';
import { BattleDebugSwitchPanel } from './BattleDebugSwitchPanel';
import { BattleTcoList } from './BattleTcoList';
import { BattleUi } from './BattleUi';
import { BoosHpBarMgr } from './BoosHpBarMgr';
import { BossHpBar } from './BossHpBar';
import { EnemyBattleBuffList } from './EnemyBattleBuffList';
import { EnemyBuffShowItem } from './EnemyBuffShowItem';
import { TcoChosenItem } from './TcoChosenItem';

/**
 * Starts a battle in the given room and adds shortcuts for the HUD. `find` searches below
 * `BattleHud` only; other nodes are looked up from `director.root`. `text` reads the label at the
 * moment of the call, and gives undefined if there is no such node. These keys stand after the
 * spread, so they win over helpers of the same name.
 */
async function startHud(room = 0, plays = false, managers = {}) {
  const battle = await startTestBattle({ room, plays, managers });
  const hud = director.root.find('BattleHud')!;
  const find = (name: string) => hud.findDeep(name);
  return { ...battle, hud, find, text: (name: string) => find(name)?.need(Label).text };
}

test('a combo lasts while the hero hits something every two seconds of the fight', async () => {
  const { text, seconds } = await startHud();
  const events: number[] = [];
  GlobalEvent.on('HIT_COMBO_CHANGED', (count) => events.push(count), events);
  // Targets add up: 3, then 3 + 2 = 5. The strike with 0 targets neither resets the combo nor
  // reports a change.
  for (const targets of [3, 0, 2]) GlobalEvent.emit('ADD_HIT_COMBO', targets);
  expect([events, text('combonum')]).toEqual([[3, 5], '5']);
  // 1.9 s before the pause and 0.2 s after it make 2.1 s, just over the limit of two. The 10 s in
  // between must not count, or the 0 would arrive before the fight resumes.
  await seconds(1.9);
  GlobalEvent.emit('PAUSE_BATTLE');
  await seconds(10);
  GlobalEvent.emit('RESUME_BATTLE');
  expect(events).toEqual([3, 5]);
  await seconds(0.2);
  expect(events).toEqual([3, 5, 0]);
});

test('bosses share one row of health bars; each keeps its place and colour when another dies', async () => {
  const { find, place, seconds } = await startHud();
  const bars = () => find('HpBarList')!.getAllBelow(BossHpBar);
  const row = () => bars().map(({ node }) => Math.round(node.toScreen().x));
  // The colour is the part of the picture's name after the first hyphen. Rim and ring of one boss
  // must agree, so that the player can match them.
  const colors = () =>
    bars().map(({ rim, ring }) => [rim, ring.sprite].map(({ picture }) => picture?.name.split('-')[1]));
  // Remembered before the first boss comes, to show at the end that the bars don't push the combo
  // counter away.
  const combo = find('ComboHit')!.toScreen();
  const bosses: Character[] = [];
  const come = async (x: number) => {
    bosses.push(await place('boss_beast_chimpanzee', { x, y: 1300 }));
    // Gives the row time to rearrange before its positions are read.
    await seconds(0.4);
  };
  await come(300);
  expect(row()).toEqual([110]);
  await come(500);
  expect(row()).toEqual([54, 384]);
  await come(700);
  // The row is divided anew for each newcomer: two bars are 384 - 54 = 330 apart, three are 272 -
  // 48 = 224 apart.
  expect([row(), colors()]).toEqual([
    [48, 272, 496],
    [
      ['sun', 'sun'],
      ['sky', 'sky'],
      ['rose', 'rose'],
    ],
  ]);
  // The rings don't lie in the row: each one is at the position of its boss.
  expect(bars().map(({ ring }) => ring.node.toWorld())).toEqual(bosses.map(({ node }) => node.toWorld()));

  // Kept in a variable, because `bars()` no longer returns this bar after its boss is gone.
  const [{ ring }] = bars() as [BossHpBar];
  // The message alone stops the ring, while the boss's node still exists. Destroying the node then
  // removes the ring and frees the place in the row.
  bosses[0]!.emitMessage('ON_DEAD');
  await seconds(0.1);
  expect(ring.node.running).toBe(false);
  bosses[0]!.node.destroy();
  await seconds(0.4);
  expect([row(), ring.node.valid]).toEqual([[272, 496], false]);
  await come(900);
  // The newcomer fills the gap at 48 although its bar is the last in the list, so the two
  // survivors don't move.
  expect(row()).toEqual([272, 496, 48]);
  expect(find('ComboHit')!.toScreen()).toEqual(combo);

  // With no boss left, the division into three places is forgotten, and a single bar stands at 110
  // again.
  for (const { node } of bosses) if (node.valid) node.destroy();
  await come(300);
  expect(row()).toEqual([110]);
});

// The third value is the expected opacity of the list of held upgrades while bosses are there: it
// gives way on the shorter screen and stays on the taller one.
test.each([
  [360, 640, 0],
  [390, 844, 255],
])(
  'at %i x %i all boss bars stay above bosses at the rear of the field, and fade for a boss that jumps behind them',
  async (width, height, upgrades) => {
    screen.fit(width, height);
    // Runs even if an expectation fails, so that later tests get the design size back.
    onTestFinished(() => screen.fit(DESIGN_WIDTH, DESIGN_HEIGHT));
    const { find, place, hero, seconds, frames } = await startHud();
    const row = find('HpBarList')!;
    // The lower edge of the lowest bar: y grows upwards, and half the height is subtracted from
    // the middle of the rim.
    const bottom = () =>
      Math.min(
        ...row.getAllBelow(BossHpBar).map(({ rim: { node } }) => node.toScreen({ x: 0, y: -node.height / 2 }).y),
      );
    const bosses: Character[] = [];
    for (const id of ['boss_beast_poisoncrow', 'boss_beast_chimpanzee', 'boss_beast_boarking']) {
      const boss = await place(id, { x: hero.node.x, y: 9999 });
      // The rear limit is asked of the boss itself, so it has to be placed before it can be moved
      // there.
      boss.setLogicPosition(hero.node.x, boss.getMaxY());
      bosses.push(boss);
      // Until then the first one's face is large.
      await seconds(1.3);
      // Earlier bosses are measured again after each arrival, because the row changes with their
      // number. That makes 1 + 2 + 3 = 6 rounds of 4 motions with 40 frames, or 960 frames for
      // each screen size.
      for (const { spriteNode } of bosses) {
        const figure = spriteNode.need(Figure);
        for (const motion of ['idle', 'walk', 'run', 'hit']) {
          figure.play(motion, { times: 0 });
          for (let frame = 0; frame < 40; frame++) {
            await frames(1);
            // Compared in every frame, because the top of the figure moves during a motion. The
            // name of the motion appears in the message of a failure.
            expect(spriteNode.toScreen({ x: 0, y: heightOf(figure).top }).y, motion).toBeLessThan(bottom());
          }
        }
      }
      // Ordinary motions must not make the bars fade; that is kept for jumps.
      expect(row.opacity).toBe(255);
    }
    const held = director.root.find('BattleTcoList')!;
    expect(held.opacity).toBe(upgrades);
    // While the pause panel is open, the upgrades are visible even on the screen where the bosses
    // had hidden them.
    GlobalEvent.emit('UI_PANEL_OPENED', 'BattlePausePanel');
    expect(held.opacity).toBe(255);
    GlobalEvent.emit('UI_PANEL_CLOSED', 'BattlePausePanel');

    // Only the sprite is lifted, as in a jump; the boss's node stays on the ground. At this height
    // the boss is behind the bars, which fade to less than half. Lifted by the whole screen
    // height, it is past them, and they are opaque again.
    bosses[0]!.spriteNode.y = screen.height - 1200;
    await seconds(0.3);
    expect(row.opacity).toBeLessThan(128);
    bosses[0]!.spriteNode.y = screen.height;
    await seconds(0.3);
    expect(row.opacity).toBe(255);
    for (const { node } of bosses) node.destroy();
    // No frame passes after the last boss is destroyed, so the list has to return at once.
    expect(held.opacity).toBe(255);
  },
);

test("the health bar of an announced boss waits until the boss's head has landed on it", async () => {
  const { find, place, seconds } = await startHud();
  const row = find('BossHpBarMgr')!.need(BoosHpBarMgr);
  // Called before the bosses are placed, so their bars already have to wait when they come. The
  // two looks at the bar, after 0.7 s and after 0.7 + 0.4 = 1.1 s, lie on either side of the 1
  // given here.
  row.awaitHead(1);
  await place('boss_beast_boarking', { x: 300, y: 1300 });
  await place('boss_beast_boarking', { x: 600, y: 1300 });
  await seconds(0.7);
  const bar = find('HpBarList')!.getAllBelow(BossHpBar)[0]!;
  const isSeen = () => bar.node.find('shown')!.opacity > 0;
  expect(isSeen()).toBe(false);
  await seconds(0.4);
  expect(isSeen()).toBe(true);
  // The medal must match the landing place in position and size, or the head would seem to jump
  // when the bar takes over. The second boss is there because it changes the places in the row.
  expect({ ...bar.medal.toScreen(), scale: bar.medal.scale }).toEqual(row.landing);
});

test('on a short screen the combo counter fades in front of a boss at the rear of the field', async () => {
  const { find, place, hero, seconds } = await startHud();
  const combo = find('ComboHit')!;
  const boss = await place('boss_beast_chimpanzee', { x: hero.node.x, y: 1600 });
  // Puts the boss right behind the counter: if the counter is at 600 on the screen and the boss at
  // 400, the boss moves by 200.
  boss.node.x += combo.toScreen().x - boss.node.toScreen().x;
  await seconds(0.3);
  expect(combo.opacity).toBeLessThan(128);
  // A smaller y is nearer to the front and lower on the screen, so the boss no longer reaches the
  // counter.
  boss.node.y -= 200;
  await seconds(0.3);
  expect(combo.opacity).toBe(255);
});

test('each visible buff has one icon until it ends', async () => {
  const { find, text, place } = await startHud();
  GlobalEvent.emit('ON_SHOWN_BUFF_COUNT_CHANGED', 'addAttack1', 1);
  // The first `countLabel` of the HUD belongs to something else and reads 0. The label of the buff
  // therefore has to be searched below `BuffCountList`.
  expect(text('countLabel')).toBe('0');
  const counted = find('BuffCountList')!;
  // A single buff shows no number; counting starts to be visible at 2.
  expect(counted.children[0]!.findDeep('countLabel')!.need(Label).text).toBe('');
  GlobalEvent.emit('ON_SHOWN_BUFF_COUNT_CHANGED', 'addAttack1', 2);
  expect(counted.children[0]!.findDeep('countLabel')!.need(Label).text).toBe('2');
  GlobalEvent.emit('ON_SHOWN_BUFF_DURATION_CHANGED', 'food_2_buff', 0.2);
  // The remaining 0.2 s are rounded up, so a buff that still works doesn't read 0s.
  expect(text('durationLabel')).toBe('1s');
  GlobalEvent.emit('ON_SHOWN_BUFF_CD_CHANGED', 'tcoSkillCirculation_buff', 0.5);
  expect(find('cdProgress')!.need(ProgressBar).progress).toBe(0.5);
  // Buffs with a count and buffs with a duration share one list; those with a cooldown have their
  // own.
  expect([counted.children.length, find('BuffCdList')!.children.length]).toEqual([2, 1]);
  const enemy = await place('enemy_mask_boxing', { x: 900, y: 1300 });
  // Buffs of an enemy must not reach this list: neither a third icon appears, nor does the removal
  // take away the hero's icon with the same id.
  enemy.addBuff('addAttack1');
  enemy.removeBuff('addAttack1');
  expect(counted.children.length).toBe(2);
  GlobalEvent.emit('ON_BUFF_REMOVED', 'addAttack1');
  // Removing a buff that has no icon does nothing.
  GlobalEvent.emit('ON_BUFF_REMOVED', 'unknown');
  expect(counted.children.map(({ name }) => name)).toEqual(['BuffIconDuration']);
});

test('an arrow points to a waiting trigger or to the open exit, and never to the next wave', async () => {
  const { find, rooms, until, frames } = await startHud(0, true);
  const arrows = () => ['down', 'aside'].filter((name) => find('GoTip')!.find(name)!.active);
  await until(() => arrows().length > 0, 6);
  expect(arrows()).toEqual(['down']);
  GlobalEvent.emit('HIDE_GO_TIP');
  await frames(1);
  expect(arrows()).toEqual([]);

  // Without triggers, only the next wave is still to come, so the request for an arrow is not
  // answered.
  for (const node of rooms.currRoom!.charaterLayer.children) if (node.get('Trigger')) node.destroy();
  GlobalEvent.emit('SHOW_GO_TIP');
  await frames(1);
  expect(arrows()).toEqual([]);
  // The state of the room is enough to bring the arrow to the exit; no further event is sent.
  rooms.state = 'left';
  await frames(1);
  expect(arrows()).toEqual(['aside']);
});

test("the arrow to a cat outside the screen shows her face; an arrow to a place doesn't", async () => {
  const { find, manager, rooms, hero, seconds, until, frames } = await startHud(1);
  // The hero stands far to the right of the triggers at x = 100, so the arrow has to point left,
  // which is a `scaleX` of -1.
  hero.setLogicPosition(1100, 1300);
  const aside = find('GoTip')!.find('aside')!;
  for (const [id, isCat] of [
    ['cat_super_trial_1', true],
    ['lock_screen', false],
  ] as const) {
    manager.node.get('RoomEventExecutor')!.addTrigger(id, 100, 1300);
    GlobalEvent.emit('SHOW_GO_TIP');
    await until(() => aside.active);
    await seconds(0.1);
    expect([aside.scaleX, aside.find('face')!.active]).toEqual([-1, isCat]);
    const { node } = rooms.currRoom!.triggers.at(-1)!;
    // Moves the trigger to 20 beyond the left edge: from -300 on the screen, x changes by 280,
    // which gives -20. So close to the edge the arrow stays, but without the face.
    node.x -= node.toScreen().x + 20;
    await frames(1);
    expect([aside.active, aside.find('face')!.active]).toEqual([true, false]);
    for (const trigger of rooms.currRoom!.triggers) trigger.removeSelf();
    // The next round must start without an arrow, or its first wait would end at once.
    await until(() => !aside.active);
  }
});

test('in a won room, arrows point at the cage and the chest in turn, and show how to hit them', async () => {
  const { find, hero, until, seconds, frames } = await startHud(3);
  const rescue = director.root.find('BattleRescueMgr')!.get('BattleRescueMgr')!;
  const [arrow, aside] = [find('GoTip')!.find('down')!, find('GoTip')!.find('aside')!];
  // The stick that shows how to walk, then the finger that shows how to strike.
  const hints = () => [find('GoTip')!.find('pull')!.active, find('AttackTip')!.find('finger')!.active];
  await until(() => rescue.prisoners.length > 0);
  const cage = rescue.prisoners[0]!;
  GlobalEvent.emit('ON_ROOM_OVER');
  await seconds(2);
  const chest = director.root.getAllBelow(BattleBox)[0]!;
  const { x, y } = cage.getLogicPosition();
  // The chest is put where the hero stands, so nobody needs to walk: the finger shows, the stick
  // doesn't.
  chest.setLogicPosition(hero.node.x, hero.logicPosY);
  await frames(2);
  expect([arrow.toScreen().x, ...hints()]).toEqual([chest.node.toScreen().x, false, true]);
  // A goal that is only a little nearer doesn't replace the current one.
  chest.setLogicPosition(chest.node.x, y);
  // With the chest at 400 and the cage at 800, the hero stands at 610: 210 from the chest and 190
  // from the cage. These 20 are too little to move the arrow.
  hero.setLogicPosition((hero.node.x + x) / 2 + 10, y);
  await frames(2);
  expect(arrow.toScreen().x).toBe(chest.node.toScreen().x);
  hero.setLogicPosition(x, y);
  await frames(2);
  expect(arrow.toScreen().x).toBe(cage.node.toScreen().x);
  // With both goals far to the left, the arrow above the goal is replaced by the mirrored one at
  // the side.
  for (const one of [cage, chest]) one.setLogicPosition(one.node.x - 2000, y);
  await frames(2);
  expect([arrow.active, aside.active, aside.scaleX]).toEqual([false, true, -1]);
  for (const one of [cage, chest]) one.setLogicPosition(one.node.x + 2000, y);
  // A press restarts the waiting time of the finger, so it is gone in the next frame although both
  // goals are still there.
  GlobalEvent.emit('ON_PRESSED_ATTACK');
  await frames(1);
  expect(hints()).toEqual([false, false]);

  // A cage without hit points is no longer a goal. The hero is made idle, because the finger waits
  // while she does something else.
  cage.hp = 0;
  hero.idle();
  await seconds(1);
  expect([arrow.toScreen().x, ...hints()]).toEqual([chest.node.toScreen().x, false, true]);
  chest.removeSelf();
  GlobalEvent.emit('BATTLE_BOX_OPENED', chest);
  await frames(1);
  expect([arrow.active, ...hints()]).toEqual([false, false, false]);
});

test('an arrow points to the last enemy when it is outside the screen', async () => {
  const { find, hero, manager, seconds, until } = await startHud(1);
  const enemies = manager.node.get('EnemyMgr')!;
  const record = Utils.getRootModel('RoleDataHelper')!.getEnemyData('enemy_beast_boar', hero.node.x + 900, 1300)!;
  enemies.addEnemy({ ...record, aiInfo: '' });
  manager.node.get('TriggerMgr')!.resetData();
  await until(() => enemies.enemyList.length === 1);
  const aside = find('GoTip')!.find('aside')!;
  // The arrow takes a moment to appear, but disappears within 0.05 s once the enemy is in view.
  expect(aside.active).toBe(false);
  await seconds(0.6);
  expect([aside.active, aside.scaleX]).toEqual([true, 1]);
  enemies.enemyList[0]!.setLogicPosition(hero.node.x + 100, 1300);
  await seconds(0.05);
  expect(aside.active).toBe(false);
});

test('a finger shows how to attack when the first enemies approach, until the player attacks', async () => {
  const { find, hero, until, seconds } = await startHud(1);
  const finger = find('AttackTip')!.find('finger')!;
  const { x, y } = hero.getLogicPosition();
  const record = Utils.getRootModel('RoleDataHelper')!.getEnemyData('enemy_beast_boar', x + 400, y)!;
  const enemies = director.root.find('BattleField')!.get('EnemyMgr')!;
  // The huge `maxHp` keeps the enemy alive through the strikes, so it can still be used
  // afterwards.
  enemies.addEnemy({ ...record, aiInfo: '', maxHp: 1e9 });
  await until(() => enemies.enemyList.length === 1);
  // The enemy is 400 away, more than the 250 that `StrikeTip` calls near. This press therefore
  // doesn't count as fighting, and the finger may still come later.
  GlobalEvent.emit('ON_PRESSED_ATTACK');
  await seconds(2);
  expect(finger.active).toBe(false);
  // Now 200 is below the limit of 250, and the hero is idle, so the waiting time runs.
  enemies.enemyList[0]!.setLogicPosition(x + 200, y);
  await seconds(0.6);
  expect(finger.active).toBe(true);
  GlobalEvent.emit('ON_PRESSED_ATTACK');
  await seconds(3);
  // The hero's state is checked too: she is idle beside a living enemy, so the finger is missing
  // only because the player has attacked.
  expect([hero.state, finger.active]).toEqual(['idle', false]);
});

test('a moving stick shows how to walk until the player drags', async () => {
  const { find, until, seconds, frames } = await startHud(0, true);
  const stick = find('GoTip')!.find('pull')!;
  await until(() => find('GoTip')!.find('down')!.active, 6);
  await seconds(2.5);
  expect([stick.active, stick.find('way')!.angle]).toEqual([true, expect.closeTo(0, 0)]);
  // A single move hides the stick just for a moment. A held joystick keeps it away for as long as
  // it is held.
  GlobalEvent.emit('PLAYER_TOUCH_MOVE');
  await frames(2);
  expect(stick.active).toBe(false);
  await seconds(0.5);
  expect(stick.active).toBe(true);
  const { joyStick } = Utils.getRootModel('CtrlPanel')!;
  joyStick.startCtrl({ x: 0, y: 0 });
  await seconds(1);
  expect(stick.active).toBe(false);
  joyStick.reset();
  await seconds(0.5);
  expect(stick.active).toBe(true);
});

test('players who have won some stages see how to walk only after a long pause', async () => {
  const { AdventureMgr } = classesOfAdventure;
  const { find, until, seconds } = await startHud(0, true, { AdventureMgr });
  // Stage 4 means 4 - 1 = 3 stages won, which is no longer below `LESSONS`, so `patience` gives 5
  // s. The checks are at 2.5 s and at 2.5 + 3.5 = 6 s.
  Utils.getRootModel('AdventureMgr')!.curr_stage = 4;
  const stick = find('GoTip')!.find('pull')!;
  await until(() => find('GoTip')!.find('down')!.active, 6);
  await seconds(2.5);
  expect(stick.active).toBe(false);
  await seconds(3.5);
  expect(stick.active).toBe(true);
});

test('the pause button is there while a room is being played, and the progress is shown', async () => {
  const { find, text } = await startHud(1);
  expect([text('RoomName'), find('BtnPause')!.active]).toEqual(['关卡进度：1/3', true]);
  GlobalEvent.emit('ON_ROOM_OVER');
  // Read right after the event: the button must not stay for another frame.
  expect(find('BtnPause')!.active).toBe(false);
});

test('a skill button works when there are points and its cooldown is over; an early press counts', async () => {
  const { find, text, seconds, frames, until } = await startHud();
  const skills = director.root.find('ActiveSkillMgr')!.get('ActiveSkillMgr')!;
  skills.init({ skillPoint: 2 });
  skills.addActiveSkill('act_skill_BoneNail');
  const button = find('ActiveSkill')!.need(ActiveSkill);
  // The points shown, the glow of a usable button, the dark mask, and whether the cooldown runs.
  const state = () => [text('pointLabel'), button.effectNode.active, button.blackMask.active, button.cdTimer > 0];
  expect(state()).toEqual(['2', true, false, false]);
  await frames(1);
  button.onClickBtn();
  expect(state()).toEqual(['1', false, false, true]);
  // A press during the cooldown must not cost a point.
  button.onClickBtn();
  expect(text('pointLabel')).toBe('1');

  // Without points the button has to stay dark after its cooldown, which separates the two reasons
  // for refusing a press.
  skills.skillPoint = 0;
  GlobalEvent.emit('PAUSE_BATTLE');
  const { cdTimer } = button;
  await seconds(1);
  expect(button.cdTimer).toBe(cdTimer);
  GlobalEvent.emit('RESUME_BATTLE');
  await until(() => button.cdTimer === 0, 60);
  expect(state()).toEqual(['0', false, true, false]);
  // A refused press shakes the button, and leaves it in its place.
  const { x } = button.node;
  button.onClickBtn();
  await frames(3);
  expect(button.node.x).not.toBeCloseTo(x);
  // The second press comes during the shake. The button must still return to its first place, not
  // to the shifted one.
  button.onClickBtn();
  await seconds(0.5);
  expect(button.node.x).toBeCloseTo(x);
  skills.addSkillPoint(1);
  expect(state()).toEqual(['1', true, false, false]);
  // Adding a skill that is already there raises its level.
  skills.addActiveSkill('act_skill_BoneNail');
  expect(button.levelLabel.text).toBe('lv.2');

  // A press that comes a little too early counts.
  skills.skillPoint = 2;
  button.onClickBtn();
  await until(() => button.cdTimer < 0.5, 60);
  button.onClickBtn();
  // The early press is only remembered: of the 2 points, just the first cast has been paid. The
  // second is paid when the cooldown ends, within the next 0.6 s, and starts a new cooldown.
  expect(text('pointLabel')).toBe('1');
  await seconds(0.6);
  expect([text('pointLabel'), button.cdTimer > 0]).toEqual(['0', true]);

  // But not after a pause.
  skills.skillPoint = 1;
  await until(() => button.cdTimer < 0.5, 60);
  button.onClickBtn();
  GlobalEvent.emit('PAUSE_BATTLE');
  await seconds(1);
  GlobalEvent.emit('RESUME_BATTLE');
  await seconds(1);
  expect([text('pointLabel'), button.cdTimer]).toEqual(['1', 0]);
});

test('a picked card flies to the place where its icon then appears', async () => {
  const { get, find } = await startHud(0, false, { TCOMgr: classesOfAdventure.TCOMgr });
  const held = director.root.find('BattleTcoList')!.need(BattleTcoList);
  const skills = find('ActiveSkillList')!.need(ActiveSkillList);
  const round = ({ x, y }: Point) => [Math.round(x), Math.round(y)];
  const isLensShown = () => {
    GlobalEvent.emit('UI_PANEL_OPENED', 'BattlePausePanel');
    return held.showListBtn.active;
  };
  expect(isLensShown()).toBe(false);
  for (const id of ['tco_skill_AttackUp', 'tco_skill_HealthUp', 'tco_skill_AttackUp']) {
    // Asked before the upgrade is added, as for a card in flight. The third id repeats the first,
    // so its place is that of the existing icon.
    const place = held.getPlace(id);
    get('TCOMgr').addTcoItem(id, 1);
    const icon = held.chosenListItems.find((item) => item.need(TcoChosenItem).itemId === id)!;
    expect(round(icon.toScreen())).toEqual(round(place));
  }
  expect(isLensShown()).toBe(true);
  for (const id of ['act_skill_BoneNail', 'act_skill_WheelBlade']) {
    const place = skills.getPlace(id);
    get('ActiveSkillMgr').addActiveSkill(id);
    const [button] = director.root.getAllBelow(ActiveSkill).filter(({ skillId }) => skillId === id);
    expect(round(button!.node.toScreen())).toEqual(round(place));
  }
});

test('no part of the HUD takes touches in the middle of the screen', async () => {
  await startHud();
  // A skill button is added first, so that its touch area is tested as well.
  GlobalEvent.emit('ACTIVE_SKILL_ADDED', 'act_skill_BoneNail', 1);
  const taken = new Set<string>();
  // A grid of 36 x 15 = 540 points. A point that reaches no node would fail too, because the
  // control panel has to receive touches everywhere here.
  for (let x = 10; x < 720; x += 20) {
    for (let y = 550; y < 850; y += 20) taken.add(nodeAt({ x, y })?.name ?? 'nobody');
  }
  expect([...taken]).toEqual(['CtrlPanel']);
});

test('what makes the enemies stronger is shown until the next room', async () => {
  const { hud, rooms } = await startHud();
  const list = hud.getAllBelow(EnemyBattleBuffList)[0]!.node;
  GlobalEvent.emit('ON_BATTLE_ENEMY_BUFF_CHANGED', ['addAttack1']);
  // The event carries the whole list, which replaces the former one: `addAttack1` appears once, in
  // its new place.
  GlobalEvent.emit('ON_BATTLE_ENEMY_BUFF_CHANGED', ['food_2_buff', 'addAttack1']);
  expect(list.getAllBelow(EnemyBuffShowItem).map(({ buffId }) => buffId)).toEqual(['food_2_buff', 'addAttack1']);
  GlobalEvent.emit('START_INIT_ROOM', rooms.getCurrRoomConfig()!);
  expect(list.children).toEqual([]);
});

test("the developer's board counts kills, coins and time, for the room and for the run", async () => {
  const { hud, rooms, hero, place, until, seconds, manager } = await startHud();
  Define.DEBUG_BATTLE_HELPER = true;
  try {
    // The switch is turned on after the HUD has started, so the board is loaded by hand. It
    // arrives later, hence the wait.
    hud.getAllBelow(BattleUi)[0]!.loadBattleHelper();
    await until(() => director.root.find('BattleHelper'));
    const board = director.root.find('BattleHelper')!;
    const read = (...names: string[]) => names.map((name) => board.findDeep(name)!.need(Label).text);
    const enemy = await place('enemy_beast_boar', { x: 300, y: 1300 }, { dropTag: 'elite' });
    GlobalEvent.emit('ENEMY_HP_OVER', enemy);
    // Just over one second of fighting; the 2 s of the pause must not show on the timer.
    await seconds(1.05);
    manager.pause();
    await seconds(2);
    manager.resume();
    expect(read('killLabel', 'eliteCountLabel', 'coinCountLabel', 'timerLabel')).toEqual(['1', '1', '0', '00:01']);
    const attack = hero.getProperty('attack');
    expect(read('attackLabel', 'dodgeLabel')).toEqual([`${attack}(${attack})`, '0']);
    // A new room clears its own counters, while the totals of the run stay.
    GlobalEvent.emit('START_INIT_ROOM', rooms.getCurrRoomConfig()!);
    expect(read('killLabel', 'totalKillLabel', 'timerLabel', 'totalTimerLabel')).toEqual(['0', '1', '00:00', '00:01']);
  } finally {
    Define.DEBUG_BATTLE_HELPER = false;
  }
});

test('a developer can slow down the fight', async () => {
  // Set before the battle starts, because the panel is expected to come with the HUD.
  Define.SHOW_BATTLE_DEBUG_FUNCTION = true;
  try {
    const { until } = await startHud();
    await until(() => director.root.find('BattleDebugSwitchPanel'));
    const { debugSlowlyAction } = director.root.getAllBelow(BattleDebugSwitchPanel)[0]!;
    // The speed is read right after each change. Ending with `false` also leaves the director at
    // normal speed for later tests.
    const speeds = [true, false].map((on) => {
      debugSlowlyAction.check(on);
      return director.speed;
    });
    expect(speeds).toEqual([0.2, 1]);
  } finally {
    Define.SHOW_BATTLE_DEBUG_FUNCTION = false;
  }
});

test('the touch controls are hidden while they have no effect for a longer time', async () => {
  const { hero, find, seconds } = await startHud();
  const isSeen = async () => {
    // Longer than the 0.18 s in which the controls slide away or back.
    await seconds(0.3);
    return find('ActiveSkillList')!.toScreen({ x: 0, y: 188 }).y > 0;
  };
  GlobalEvent.emit('DISABLE_CTRL');
  expect(await isSeen()).toBe(false);
  // A pause brings the controls back even while they are disabled.
  GlobalEvent.emit('PAUSE_BATTLE');
  expect(await isSeen()).toBe(true);
  GlobalEvent.emit('RESUME_BATTLE');
  // Has to come before the next step, or the controls would stay hidden for the old reason and the
  // fall would prove nothing.
  GlobalEvent.emit('ENABLE_CTRL');
  hero.state = CharacterState.DOWN;
  expect(await isSeen()).toBe(false);
  hero.state = CharacterState.IDLE;
  expect(await isSeen()).toBe(true);
});

test('after a fall the controls are in place as soon as the hero stands', async () => {
  const { hero, find, until } = await startHud();
  const { y } = find('AutoAttackSwitch')!.toScreen();
  hero.beStrikeFly();
  await until(() => hero.state === CharacterState.STAND_UP);
  expect(find('AutoAttackSwitch')!.toScreen().y).toBeLessThan(0);
  // No extra frame is allowed: the controls start to return 0.18 s before the standing up ends,
  // which is just the time they need.
  await until(() => hero.state === CharacterState.IDLE);
  expect(find('AutoAttackSwitch')!.toScreen().y).toBeCloseTo(y);
});

test('controls return after the last hit stop of an ult, because a tap on the sword would not count earlier', async () => {
  const { hero, place, find, until, frames } = await startHud(1);
  hero.ultSkill = 'hero_ultskill_a2';
  await place('enemy_beast_boar', { x: hero.node.x + 100, y: 1300 }, { maxHp: 1e6 });
  const { y } = find('UltSkillBtn')!.toScreen();
  hero.castUltSkill();
  await until(() => hero.ultSkillComponent!.shareLeft > 0 && hero.ultSkillComponent!.shareLeft < 0.2, 5);
  // `ThumbControls` brings the controls back when less than 0.12 of the ult and less than 0.12 s
  // of a hit stop are left. This stop of 0.5 s near the end must therefore hold them back.
  hero.pauseForTime(0.5, true);
  await frames(25);
  expect(find('UltSkillBtn')!.toScreen().y).toBeLessThan(0);
  await until(() => hero.state === CharacterState.IDLE, 5);
  await frames(5);
  expect(find('UltSkillBtn')!.toScreen().y).toBeCloseTo(y);
});

test('during an ultimate skill a cast bar replaces the controls, until the hero can act again', async () => {
  const { hero, manager, place, find, until, frames } = await startHud(1);
  hero.ultSkill = 'hero_ultskill_a2';
  await place('enemy_beast_boar', { x: hero.node.x + 100, y: 1300 }, { maxHp: 1e6 });
  const { y } = find('UltSkillBtn')!.toScreen();
  hero.castUltSkill();
  // The controls stay in place during a pause, so both conditions together mean that the ult is
  // really running.
  await until(() => find('UltSkillBtn')!.toScreen().y < 0 && !manager.isPause);
  const castBar = find('CastBar')!.find('shown')!;
  expect([castBar.active, castBar.getAllBelow(Label)[0]!.text]).toEqual([true, '回天斩']);
  await until(() => hero.state === CharacterState.IDLE, 5);
  expect(find('UltSkillBtn')!.toScreen().y).toBeCloseTo(y);
  // The cast bar may take a little longer to leave, but the controls must not move again
  // meanwhile.
  await frames(20);
  expect(castBar.active).toBe(false);
  expect(find('UltSkillBtn')!.toScreen().y).toBeCloseTo(y);
});
