// Adapts the music to the fight: boss, victory, and lower volume during ults and while the player reads cards.
import { BaseModule } from '../../core/BaseModule';
import { Utils } from '../../core/Utils';

/** Reduction of the volume, in decibels. */
const IN_ULT = 8;
const OVER_CARDS = 4;
const WHEN_WON = 3;
/** Seconds to lower the volume, and to restore it. */
const DOWN = 0.1;
const UP = 0.6;

export class FightMusic extends BaseModule {
  /** Reduction for an ult or a choice of cards. */
  private ducking = 0;

  override onLoad(): void {
    this.on('ON_CAST_ULT_SKILL', () => this.duck(IN_ULT));
    this.on('BATTLE_TCO_PANEL_OPENED', () => this.duck(OVER_CARDS));
    // Sent at the end of both, however they end.
    this.on('ENABLE_CTRL', () => this.duck(0));
    // Deferred, because a new fighter isn't on the field yet.
    for (const event of [
      'START_INIT_ROOM',
      'ON_ROOM_START',
      'ADD_BOSS_HP_BAR',
      'ENEMY_HP_OVER',
      'ON_ROOM_OVER',
    ] as const)
      this.on(event, () => this.scheduleOnce(this.follow));
    this.follow();
  }

  override onDestroy(): void {
    super.onDestroy();
    const music = Utils.getRootModel('AudioMgr');
    music?.duckMusic(0, UP);
    music?.setMusicMood('');
  }

  private duck(decibels: number): void {
    this.ducking = decibels;
    this.follow();
  }

  private follow(): void {
    const music = Utils.getRootModel('AudioMgr');
    const rooms = Utils.fieldMgr('RoomMgr');
    const isFought = rooms?.state === 'running';
    const isBossThere = Utils.fieldMgr('EnemyMgr')?.enemyList.some((enemy) => enemy.type === 'boss' && !enemy.isDead());
    // Before the first room is loaded, any land will do: the music of all starts with the same part.
    const land = rooms?.currRoom?.musicMood ?? 'forest';
    music?.setMusicMood(isBossThere ? 'boss' : isFought ? land : `${land} won`);
    music?.duckMusic(Math.max(this.ducking, isFought ? 0 : WHEN_WON), this.ducking > 0 ? DOWN : UP);
  }
}
