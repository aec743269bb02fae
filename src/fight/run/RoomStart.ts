// Loads, fills and starts a room, after the choice of an upgrade.
import { Define } from '../../core/Define';
import type { StageType } from '../../core/GameEnum';
import { GlobalEvent } from '../../core/GlobalEvent';
import { Utils } from '../../core/Utils';
import { parseNames } from '../../data/cells';
import { log } from '../../engine/log';
import type { CharacterRow } from '../../tables/battle/CharacterConfig';
import type { RandomRoomGroupRow } from '../../tables/stage/RandomRoomGroupConfig';
import type { RoomRow } from '../../tables/stage/RoomConfig';
import type { Hero } from '../fighters/hero/Hero';
import { loadFieldPrefab } from '../pools/fieldPrefabs';
import { Room } from './Room';
import { RoomArea } from './RoomArea';

type RoomParam = Pick<RoomRow, 'prefab' | 'barriers' | 'defaultTrigger' | 'bgm' | 'AICommanderConfig'>;

const PARAMS = ['prefab', 'barriers', 'defaultTrigger', 'bgm', 'AICommanderConfig'] as const;
const CHECK_DEAD_DELAY = 0.2;

export abstract class RoomStart extends RoomArea {
  hero: Hero | undefined;
  currRoomId = '';
  /** Last state announced by events. Other code uses `phase`, which is more precise. */
  state: 'init' | 'running' | 'over' | 'finished' | 'left' = 'init';
  /** Parameters of the current room. */
  private randomParam: RoomParam | undefined;

  abstract randomSeed: number;
  abstract stageType: StageType;
  protected abstract onEnemyClear(): void;

  override onLoad(): void {
    super.onLoad();
    this.on('START_ROOM_TCO', this.startTco);
  }

  gotoRoom(id: string, done: () => void): void {
    const row = Utils.getRootModel('ConfigMgr')?.getRoomConfig(id);
    if (!row) {
      log.error('No room config!', id);
      this.giveUp();
      return;
    }
    this.currRoomId = id;
    this.randomParam = this.drawParam(row);
    if (this.randomParam.bgm) Utils.getRootModel('AudioMgr')?.prepareBGM(this.randomParam.bgm);
    this.emit('CURR_ROOM_CHANGED', row);
    Utils.fieldMgr('AICommander')?.init(Utils.parseSegments(parseNames(this.randomParam.AICommanderConfig)));
    this.state = 'init';
    loadFieldPrefab(this, 'room', this.randomParam.prefab, (make) => {
      if (make) this.enterRoom(make().need(Room), row, done);
      else this.giveUp();
    });
  }

  /** Ends the run if something required can't be loaded. The player keeps the loot and returns to the village. */
  protected giveUp(): void {
    this.emit('BATTLE_ROOM_INITED');
    this.emit('PLAYER_SURRENDER');
  }

  /** First boss in the room's script. */
  get firstBoss(): CharacterRow | undefined {
    const config = Utils.getRootModel('ConfigMgr');
    const words = this.randomParam?.defaultTrigger?.match(/\w+/g) ?? [];
    return words.map((word) => config?.getCharacterConfig(word)).find((row) => row?.type === 'boss');
  }

  /** The room's row, overwritten with the values of a random member of its group. */
  private drawParam(row: RoomRow): RoomParam {
    const config = Utils.getRootModel('ConfigMgr')!;
    const group = config.getRandomGroup(row.randomRoomGroup ?? '');
    const drawn = group?.[Utils.randomBySeed(this.randomSeed, 0, group.length - 1)];
    const member: Partial<RandomRoomGroupRow> = config.getRandomRoomParam(drawn ?? '') ?? {};
    return Object.fromEntries(PARAMS.map((name) => [name, member[name] || row[name]])) as unknown as RoomParam;
  }

  private enterRoom(room: Room, row: RoomRow, done: () => void): void {
    const old = this.currRoom;
    old?.close();
    this.currRoom = room;
    this.node.attach(room.node);
    this.resetCharacterRange();
    this.placeHero(room);
    old?.node.destroy();
    this.emit('START_INIT_ROOM', row);
    room.initUltEffectPanel(this.getCurrUltConfig()?.effectPanel || 'UltEffectPanel');
    room.initBarrier(this.randomParam!.barriers, row, this.randomSeed);
    this.addRoomDefaultTrigger(() =>
      room.whenReady(() => {
        this.emit('BATTLE_ROOM_INITED');
        done();
      }),
    );
  }

  private placeHero(room: Room): void {
    if (!this.hero) return;
    this.hero.setLogicPosition(0, this.middleY);
    room.addRoleToRoom(this.hero);
    this.BattleMgr.resetBattleCamera();
    this.emit('ROOM_PREPARED');
  }

  /** Starts the room's script. Entries at second 0 run before `done` is called. */
  private addRoomDefaultTrigger(done: () => void): void {
    if (!this.node.get('TriggerMgr')) {
      done();
      return;
    }
    const events = this.randomParam!.defaultTrigger;
    const config = { conditions: '', repeatTimes: 1, prefab: 'TriggerWithTimeLine', events };
    const target = this.node.get('RoomEventExecutor');
    const request = { position: { x: 0, y: 0 }, config, randomSeed: this.randomSeed, ...(target && { target }) };
    this.emit('DEFAULT_TRIGGER', request, done);
  }

  /** Called when the scenery is visible: starts the music, and the choice of an upgrade if the room has one. */
  onRoomReady(): void {
    if (this.BattleMgr.isOver) return;
    if (this.randomParam?.bgm) Utils.getRootModel('AudioMgr')?.playBGM(this.randomParam.bgm);
    const start = () => this.checkStartTco(() => this.startRoom());
    // If the player left while the hero was down, the revival is offered again, before a card can heal her.
    if (this.checkHeroDead()) this.once('ON_HERO_REVIVE', start);
    else start();
  }

  startRoom(): void {
    this.state = 'running';
    this.emit('ON_ROOM_START');
    this.emit('ENABLE_CTRL');
    this.hero?.runToAimPostion({ x: Define.GOTO_NEXT_ROOM_DISTANCE, y: this.hero.logicPosY });
    this.scheduleOnce(this.checkHeroDead, CHECK_DEAD_DELAY);
    this.emit('ON_FIGHT_START');
    // The script may have ended already.
    this.onEnemyClear();
  }

  /** Starts the death of a hero who is at 0 hit points. */
  protected checkHeroDead(): boolean {
    const { hero } = this;
    if (!hero?.isDead()) return false;
    if (!hero.isDeadState()) hero.checkDead();
    return true;
  }

  private checkStartTco(done: () => void): void {
    if (this.getCurrRoomConfig()?.hasTco) this.scheduleOnce(() => this.startTco(done));
    else done();
  }

  startTco(done?: () => void, rarePermille?: number): void {
    const row = this.getCurrRoomConfig();
    const chance = (rarePermille ?? row?.rareTcoProbability ?? 0) + (this.hero?.getProperty('rareTcoRate') ?? 0);
    this.choose('START_TCO', row?.tcoPool, done, chance);
  }

  startSkillTco(done: () => void): void {
    this.choose('START_SKILL_TCO', this.getCurrRoomConfig()?.skillPool, done);
  }

  /** Pauses the battle until the choice is made. Continues at once if no listener offers one. */
  private choose(offer: 'START_TCO' | 'START_SKILL_TCO', pool: string | undefined, done?: () => void, chance?: number) {
    if (!GlobalEvent.has(offer)) {
      done?.();
      return;
    }
    this.emit('PAUSE_BATTLE');
    const onChosen = () => {
      this.emit('RESUME_BATTLE');
      done?.();
    };
    GlobalEvent.emitText(offer, pool ? parseNames(pool) : undefined, onChosen, chance);
  }

  getCurrRoomConfig(): RoomRow | undefined {
    return Utils.getRootModel('ConfigMgr')?.getRoomConfig(this.currRoomId);
  }

  getCurrUltConfig() {
    return Utils.getRootModel('ConfigMgr')?.getUltSkillConfig(this.hero?.ultSkill ?? '');
  }
}
