// Moss folk in cages, in rooms that the player hasn't won yet. They can be freed after the fight, and the room waits
// for that. Freed ones join the village, however the run ends.
import { BaseModule } from '../../core/BaseModule';
import { Define } from '../../core/Define';
import { EncryptInt } from '../../core/EncryptInt';
import { ItemId } from '../../core/GameEnum';
import { Utils } from '../../core/Utils';
import { parseNames } from '../../data/cells';
import type { Prefab } from '../../engine/bundles';
import type { Need } from '../../engine/component';
import { director } from '../../engine/director';
import type { Node } from '../../engine/node';
import { ClipPlayer } from '../../engine/widgets/ClipPlayer';
import type { Character } from '../fighters/Character';
import { isAllOpened } from './allOpen';

/**
 * Handles the captives of a room from their creation to their release. The room's `rescueInfo`
 * gives the characters to create, and they become targets only once the room is over.
 * `waitRescueCount` rises before a captive exists, while `prisoners` holds those that do, so the
 * count and not the list decides whether the room is done. After the fight, an arrow points to
 * captives off the screen. The freed ones add up in an encrypted counter, which can be saved and
 * which `settleRescue` pays out.
 */
const PLACE = { x: 600, y: 1600 };
const HITS_TO_OPEN = 3;
/** Distance beside the screen within which a prisoner still counts as visible. */
const MARGIN = 20;

/**
 * These values are also the endings of the clip names that `showTip` plays.
 */
type Side = 'left' | 'right';

export class BattleRescueMgr extends BaseModule {
  rescueTipPrefab!: Need<Prefab>;
  /** Prisoners of this room who are still in their cages. */
  prisoners: Character[] = [];
  /** Includes prisoners that are still being created. */
  waitRescueCount = 0;
  private readonly freed = new EncryptInt('rescueCount', {
    getEncryptKey: () => Utils.getRootModel('DataMgr')?.getEncodeKey() ?? 0,
  });
  private isRoomOver = false;
  private rescueTip: Node | undefined;
  private shownSide: Side | undefined;

  override onLoad(): void {
    this.on('BATTLE_ROOM_INITED', this.onRoomInited);
    this.on('ON_ROOM_OVER', this.onRoomOver);
    this.on('PRISONER_RESCUED', this.onRescued);
  }

  override onDestroy(): void {
    super.onDestroy();
    // The arrow is attached to the director's root and not to this manager's node, so it has to be
    // destroyed separately.
    this.rescueTip?.destroy();
  }

  get rescueCount(): number {
    return this.freed.getValue() ?? 0;
  }

  set rescueCount(count: number) {
    this.freed.setValue(count);
    this.emit('BATTLE_RESCUE_COUNT_CHANGED', count);
  }

  setData(saved: unknown): void {
    // Bypasses the `rescueCount` setter, so loading sends no BATTLE_RESCUE_COUNT_CHANGED.
    this.freed.setValue(0);
    this.freed.loadData(saved);
  }

  getSaveData(): unknown {
    return this.freed.getSaveData();
  }

  /** Adds the freed ones to the village's population, once. */
  settleRescue(): number {
    const count = this.rescueCount;
    // Reset before the payout, so that a second call finds 0. With 3 freed, the first call adds
    // and returns 3, the next adds nothing and returns 0.
    this.rescueCount = 0;
    if (count > 0) Utils.getRootModel('ItemMgr')?.addItem(ItemId.POPULATION, count);
    return count;
  }

  isAllRescued(): boolean {
    return this.waitRescueCount <= 0;
  }

  private onRoomInited(): void {
    this.prisoners = [];
    this.waitRescueCount = 0;
    this.isRoomOver = false;
    this.hideTip();
    const run = Utils.fieldMgr('RoomMgr');
    // The state is reset above this check, so that a room already won doesn't inherit captives or
    // an arrow from the one before.
    if (!run || run.isCurrStagePassed() || run.isCurrRoomPassed()) return;
    for (const entry of parseNames(run.getCurrRoomConfig()?.rescueInfo)) this.addPrisoner(entry);
  }

  /** `template;x;y` */
  private addPrisoner(entry: string): void {
    // A coordinate that is missing, not a number or 0 falls back to PLACE: "a;;1500" gives x 600
    // and y 1500.
    const [template = '', x, y] = entry.split(';');
    const record = Utils.getRootModel('ConfigMgr')?.getCharacterProperties(template);
    const enemies = Utils.fieldMgr('EnemyMgr');
    if (!record || !enemies) return;
    this.waitRescueCount++;
    // The fields after the spread override the record. A Breakable loses one point per hit, so
    // with 3 points the third hit opens it.
    const caged = {
      ...record,
      position: { x: Number(x) || PLACE.x, y: Number(y) || PLACE.y },
      comeOutAnim: record.comeOutAnim || 'come_out',
      dir: Utils.getLeftDir(),
      group: Define.ROLE_GROUP.ENEMY,
      attack: 0,
      defence: 0,
      maxHp: HITS_TO_OPEN,
    };
    const done = (prisoner: Character) => {
      this.prisoners.push(prisoner);
      this.emit('ADD_ROLE_TO_ROOM', prisoner);
      // The fight may have ended before he was created.
      if (this.isRoomOver) this.makeBreakable(prisoner);
    };
    // The last callback takes back the count from above without adding to `rescueCount`. Otherwise
    // the room would keep waiting for someone who never appears.
    enemies.createEnemy(caged, done, () => this.onPrisonerLost());
  }

  private onRoomOver(): void {
    // Captives created after this point find the flag set in `done`; the loop below handles those
    // already in the list.
    this.isRoomOver = true;
    if (this.isAllRescued()) return;
    for (const prisoner of this.prisoners) this.makeBreakable(prisoner);
    this.on('BATTLE_CAMERA_MOVED', this.checkShowTip);
    // While chests are waiting the arrow stays hidden. Without this event it would appear only at
    // the next camera movement.
    this.on('BATTLE_BOX_OPEN_OVER', this.checkShowTip);
    this.checkShowTip();
  }

  /** Makes the cage a target for attacks. */
  private makeBreakable(prisoner: Character): void {
    Utils.fieldMgr('EnemyMgr')?.addExistEnemy(prisoner);
    prisoner.comeOut();
  }

  private onRescued(prisoner: Character): void {
    // Passes through getter and setter, so the change is announced as well.
    this.rescueCount++;
    Utils.fastRemove(this.prisoners, prisoner);
    this.onPrisonerLost();
  }

  private onPrisonerLost(): void {
    this.waitRescueCount--;
    // Can also become true during the fight, if the last captive awaited couldn't be created.
    if (!this.isAllRescued()) return;
    this.emit('BATTLE_RESCUE_OVER');
    this.off('BATTLE_CAMERA_MOVED', this.checkShowTip);
    this.off('BATTLE_BOX_OPEN_OVER', this.checkShowTip);
    this.hideTip();
  }

  // Arrow to a prisoner off the screen; the chest comes first

  private checkShowTip(): void {
    if (!isAllOpened()) {
      this.hideTip();
      return;
    }
    const left = Utils.fieldMgr('BattleMgr')!.getBattleCameraOffset().x - MARGIN;
    // Twice the margin, because `left` already lies one margin outside. With a camera offset of
    // 500, `left` is 480 and `right` is 520 plus the screen width.
    const right = left + Define.SCREEN_WIDTH + 2 * MARGIN;
    // With captives off both sides, the left one is shown first.
    if (this.prisoners.some(({ node }) => node.x < left)) this.showTip('left');
    else if (this.prisoners.some(({ node }) => node.x > right)) this.showTip('right');
    else this.hideTip();
  }

  private showTip(side: Side): void {
    // The camera event can come many times in a row; without this check the clip would start again
    // each time.
    if (this.shownSide === side) return;
    this.shownSide = side;
    this.rescueTip ??= director.root.attach(this.rescueTipPrefab());
    this.rescueTip.active = true;
    this.rescueTip.need(ClipPlayer).play(`rescue_tip_${side}`);
  }

  private hideTip(): void {
    // Forgetting the side lets the next `showTip` get past its check, even for the same side.
    this.shownSide = undefined;
    if (this.rescueTip) this.rescueTip.active = false;
  }
}
