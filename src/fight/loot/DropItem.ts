// Dropped item: pops out, waits for the hero or a timeout, and flies to its counter on the screen. The player owns it
// from the start, except for buffs, which take effect when they reach the hero.
import { BaseModule } from '../../core/BaseModule';
import { Define } from '../../core/Define';
import { ItemType } from '../../core/GameEnum';
import type { ItemRecord } from '../../core/helpers/lists';
import { Utils } from '../../core/Utils';
import type { Need } from '../../engine/component';
import type { Node, Point } from '../../engine/node';
import { easeOut, tween } from '../../engine/tween';
import type { ClipPlayer } from '../../engine/widgets/ClipPlayer';
import { SoundDefine } from '../../tables/common/SoundDefine';
import { type FramedIcon, showFramedIcon } from '../../ui/itemPicture';
import { playEffect } from '../../ui/playEffect';
import { zIndexAt } from '../camera/drawOrder';
import type { DropRecord } from '../types';

/**
 * Ids listed here get the smaller scale, the money sound and the two-second wait; other ids are
 * handled as ordinary items or buffs.
 */
const COINS: ReadonlySet<string> = new Set(['coin', 'climbTowerCoin', 'orange']);
const ICON = 56;
const COIN_SCALE = 0.85;
/**
 * Turns the landing offset into a speed: an x offset of 100 gives 200 units per second. The drift
 * itself stops at the END event of the drop clip, so the clip's length and this number must agree
 * for items to land on their offsets.
 */
const LANDING_TIME = 0.5;
/** Seconds until an item flies off by itself; buffs wait for the hero. */
const WAIT = { coin: 2, other: 6 };
/** Pickup distance of the hero, in node coordinates. */
const REACH: Point = { x: 100, y: 35 };
const PICK_ANIMATION = { scale: 3, sunk: 30, up: 0.2, back: 0.1 };
const BATTLE_OVER_FACTOR = 4;

/**
 * The state runs from 'droping' through 'pick' and 'flying' to 'end'. Room and battle events may
 * skip ahead to 'flying' from any state but 'end'.
 */
export class DropItem extends BaseModule {
  spriteNode!: Need<Node>;
  shadowNode!: Need<Node>;
  icon!: Need<FramedIcon>;
  animation!: Need<ClipPlayer>;
  startSpeedY = 1200;
  speedAcc = 1000;
  prefab = '';
  itemData: ItemRecord = { id: '', quantity: 0 };
  state: 'droping' | 'pick' | 'flying' | 'end' = 'droping';
  isCoin = false;
  /** Given to the player only when it reaches the hero. */
  addOnPick = false;
  /**
   * False while the pick-up tween plays: the state is still 'pick' then, but neither the timeout
   * nor the hero may trigger the item again.
   */
  canPick = false;
  pickTime = 0;
  speed = 0;
  /** Returns the item's counter on the screen, to which it flies. */
  findAim: ((item: ItemRecord) => Point | undefined) | undefined;
  private drift: Point = { x: 0, y: 0 };

  init({ prefab, itemData, position, dropOffset }: DropRecord): void {
    this.prefab = prefab;
    this.itemData = itemData;
    this.node.x = position.x;
    this.node.y = position.y;
    this.isCoin = COINS.has(itemData.id);
    this.addOnPick = Utils.getRootModel('ItemMgr')?.getItemType(itemData.id) === ItemType.BATTLE_BUFF;
    if (this.isCoin) this.node.scale = COIN_SCALE;
    showFramedIcon(this.icon, ICON, itemData);
    // A missing offset is replaced by a random one, so that items without a layout don't lie on
    // one spot.
    const { x = Utils.random(200) - 100, y = Utils.random(100) - 50 } = dropOffset ?? {};
    this.drift = { x: x / LANDING_TIME, y: (y * Define.Y_SCALE) / LANDING_TIME };
    // The arrow function keeps the event's own arguments out of `speed`, which would otherwise
    // receive the first of them.
    this.on('ON_ROOM_FINISHED', () => this.startFlyToAim());
    // Starts at 4 * 1200 = 4800 units per second.
    this.on('ON_BATTLE_OVER', () => this.startFlyToAim(BATTLE_OVER_FACTOR * this.startSpeedY));
    this.animation.events.on('END', this.onDropOver, this);
  }

  get sound(): string {
    if (this.isCoin) return SoundDefine.DROP_MONEY;
    const isEquipment = Utils.getRootModel('ItemMgr')?.getItemType(this.itemData.id) === ItemType.EQUIPMENT;
    return isEquipment ? SoundDefine.DROP_EQUIP : SoundDefine.PICK_EQUIP;
  }

  onAddToRoom(): void {
    this.updateZIndex();
    this.state = 'droping';
    this.animation.play('drop_item');
  }

  private updateZIndex(): void {
    this.node.zIndex = zIndexAt(this.node.y);
  }

  /** Also runs in a pause, so that no items are left on the ground afterwards. */
  override update(dt: number): void {
    if (this.state === 'droping') this.drop(dt);
    else if (this.state === 'pick' && this.canPick) this.waitForHero(dt);
    else if (this.state === 'flying') this.flyToAim(dt);
  }

  private drop(dt: number): void {
    this.node.x += dt * this.drift.x;
    this.node.y += dt * this.drift.y;
    this.updateZIndex();
  }

  private onDropOver(): void {
    // An item sent off while still in the air must not fall back to waiting when its clip ends.
    if (this.state !== 'droping') return;
    this.state = 'pick';
    this.canPick = true;
    this.pickTime = this.getWaitTime();
    this.animation.play('drop_item_idle');
  }

  private getWaitTime(): number {
    // Zero means no timeout, because waitForHero counts down positive times only.
    if (this.addOnPick) return 0;
    return this.isCoin ? WAIT.coin : WAIT.other;
  }

  private waitForHero(dt: number): void {
    // Buffs skip this whole block, including the check for the won stage, and go on waiting for
    // the hero.
    if (this.pickTime > 0) {
      this.pickTime -= dt;
      // After the stage's last fight items fly off at once, so that the player doesn't try to collect them.
      if (this.pickTime <= 0 || Utils.fieldMgr('RoomMgr')?.phase === 'stageWon') {
        this.startFlyToAim();
        return;
      }
    }
    const hero = this.heroPlace;
    if (!hero) return;
    // A rectangle with exclusive borders: 95 units away in x is near enough, 100 is not.
    if (Math.abs(hero.x - this.node.x) < REACH.x && Math.abs(hero.y - this.node.y) < REACH.y) this.pick();
  }

  private get heroPlace(): Point | undefined {
    return Utils.fieldMgr('BattleMgr')?.getHero()?.node;
  }

  private pick(): void {
    this.canPick = false;
    this.animation.stop();
    this.node.zIndex = Define.BATTLE_ROLE_MAX_INDEX + 1;
    playEffect(SoundDefine.PICK_EQUIP);
    const { spriteNode } = this;
    // The flight starts after 0.2 seconds, and the sprite shrinks back to normal size during its
    // first 0.1 seconds.
    tween(spriteNode)
      .to(PICK_ANIMATION.up, { scale: PICK_ANIMATION.scale, y: spriteNode.y - PICK_ANIMATION.sunk }, easeOut(3))
      .call(() => this.startFlyToAim())
      .to(PICK_ANIMATION.back, { scale: 1 })
      .start();
  }

  startFlyToAim(speed = this.startSpeedY): void {
    // The pick-up tween can still call this after an event has sent the item off early, so an item
    // that has arrived ignores it.
    if (this.state === 'end') return;
    this.animation.stop();
    this.state = 'flying';
    this.speed = speed;
    this.shadowNode.active = false;
    // Arrival is measured at the node, so the sprite gives up the offset it got from the clip or
    // the tween.
    this.spriteNode.x = 0;
    this.spriteNode.y = 0;
  }

  private flyToAim(dt: number): void {
    const { node } = this;
    // Without an aim the item aims at its own place: the distance is 0, and it ends at once but is
    // still counted.
    const { x, y } = this.getAim() ?? node;
    const far = Math.hypot(x - node.x, y - node.y);
    const step = this.speed * dt;
    // Testing before moving prevents overshooting and a division by zero. At 1200 units per second
    // and a frame of 0.02 seconds the step is 24, so an item 20 units away has arrived.
    if (far <= step) {
      this.removeSelf();
      return;
    }
    node.x += ((x - node.x) * step) / far;
    node.y += ((y - node.y) * step) / far;
    this.speed += dt * this.speedAcc;
  }

  private getAim(): Point | undefined {
    // Asked for again every frame, so a buff follows a moving hero. Counters are given in screen
    // coordinates and must be converted to those of the item's parent.
    if (this.addOnPick) return this.heroPlace;
    const slot = this.findAim?.(this.itemData);
    return slot && this.node.parent?.fromScreen(slot);
  }

  private removeSelf(): void {
    this.state = 'end';
    this.offAll();
    const { id, quantity, params } = this.itemData;
    // Buffs are handed over here. Other items are in the loot already, so the event just lets the
    // display catch up.
    if (this.addOnPick) Utils.getRootModel('ItemMgr')?.addItem(id, quantity, params);
    else this.emit('DROP_ITEM_UPDATE_QUANTITY', this.itemData);
    // Comes last, because DropItemMgr takes the item back on this event and `itemData` must have
    // been used by then.
    this.emit('DROP_ITEM_OVER', this);
  }
}
