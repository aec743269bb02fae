// Worst case for frame costs in a fight: a hero and fifteen enemies, all invincible, with all their skills and effects.
import { GlobalEvent } from '../../src/core/GlobalEvent';
import { Utils } from '../../src/core/Utils';
import type { Play } from '../driver/Play';
import { costOfFrame, type FrameCost } from '../frameCost';
import { enter } from '../start';
import firstFight from './firstFight';
import type { Script } from './Script';

const KINDS = ['enemy_beast_boar', 'enemy_mask_boxing', 'enemy_mask_poison', 'enemy_mask_spear', 'enemy_mask_stone'];
const SKILLS = ['act_skill_MeteoriteRain', 'act_skill_LightningStorm', 'act_skill_WheelBlade'];
/** Frames between two casts. */
const CAST = 240;
const ENEMIES = 15;
const MUCH = 1e9;
/** Seconds until every effect has been shown once. */
const WARM_UP = 3;
const SECONDS = 12;

/** Plays from the village into the crowd. */
export async function meetCrowd(play: Play): Promise<void> {
  await enter(play, 'main');
  Utils.loadSceneWithTransform('battle', 'battle', () => GlobalEvent.emit('START_BATTLE', 9, 'main', 1));
  await play.until(() => play.find('BattleTcoItem'), 20);
  await play.seconds(1);
  await play.tap('BattleTcoItem');
  const enemies = Utils.fieldMgr('EnemyMgr')!;
  // Keeps other enemies from appearing.
  enemies.enemyMax = ENEMIES;
  for (let i = 0; i < ENEMIES; i++) {
    const record = Utils.getRootModel('RoleDataHelper')!.getEnemyData(KINDS[i % 5]!, 200 + 60 * i, 1100 + 30 * i)!;
    enemies.addEnemy({ ...record, maxHp: MUCH });
  }
  await play.until(() => !play.find('BattleTcoPanel') && enemies.enemyCount === ENEMIES);
  Utils.fieldMgr('BattleMgr')!.autoAttack = 1;
  for (const skill of SKILLS) Utils.getRootModel('ActiveSkillMgr')!.addActiveSkill(skill);
}

/** The hero casts one skill after the other, regardless of their cost. */
export async function fightCrowd(play: Play, seconds: number, afterFrame: () => void = () => {}): Promise<void> {
  const hero = Utils.fieldMgr('BattleMgr')!.getHero()!;
  hero.setBaseProperty('maxHp', MUCH);
  for (let frame = 0; frame < seconds * 60; frame++) {
    hero.hp = MUCH;
    if (frame % CAST === 0) hero.castActiveSkill(SKILLS[(frame / CAST) % SKILLS.length]!);
    await play.frames(1);
    afterFrame();
  }
}

export default {
  begin: firstFight.begin,
  async play(play) {
    await meetCrowd(play);
    await fightCrowd(play, WARM_UP);
    const costs: FrameCost[] = [];
    await fightCrowd(play, SECONDS, () => costs.push(costOfFrame()));
    return costs;
  },
} satisfies Script<FrameCost[]>;
