// Opening animation of a chest: items fly onto an arc, the best last, then into the bag. They are already granted, so
// the animation can be skipped at any time.
import { Define } from '../../core/Define';
import { ItemId } from '../../core/GameEnum';
import type { ItemRecord } from '../../core/helpers/lists';
import { Utils } from '../../core/Utils';
import { Component, type Need } from '../../engine/component';
import type { Node, Point } from '../../engine/node';
import { backOut, quadIn, quadOut, stopTweens, tween } from '../../engine/tween';
import type { Label } from '../../engine/visuals/Label';
import type { ItemIcon } from '../../items/types';
import type { ChangeNumLabel } from '../../ui/widgets/ChangeNumLabel';

/**
 * `place` is where the icon rests after the flight. It follows the order in which the items were
 * given, while the flight goes by worth.
 */
interface LootItem {
  icon: ItemIcon;
  record: ItemRecord;
  place: Point & { angle: number; scale: number };
}

const ROW = 5;
const TILE = 110 / 120;
const GAP = { x: 124, y: 138 };
const ALONE = { x: 0, y: 40, angle: 0, scale: 160 / 120 };
/** Seconds: delay after the lid opens, delay between items, extra delay before the best one, flight time. */
const FLIGHT = { first: 1, apart: 0.08, suspense: 0.3, seconds: 0.25 };
const COLLECT_FLIGHT = { apart: 0.03, seconds: 0.5, scale: 0.4 };
const BUMP = 1.12;
/** Semitones, from the game's pentatonic scale. */
const STEPS = [0, 3, 5, 10, 12];

/**
 * Runs through show(), finishFlight(), collect() and clear(), all working on `lootItems`. A set
 * `onFlightFinished` means that the items are still flying. Nodes and timers outlive a single
 * call, so each new run must begin with clear().
 */
export class ChestLoot extends Component {
  /** Start of the flight. */
  flightStart!: Need<Node>;
  /** Glow behind the best item. */
  bestItemGlow!: Need<Node>;
  nameLabel!: Need<Label>;
  purse!: Need<Node>;
  gems!: Need<ChangeNumLabel>;
  bag!: Need<Node>;
  private lootItems: LootItem[] = [];
  private onFlightFinished: (() => void) | undefined;

  /**
   * Clearing first matters when a chest is opened while earlier loot still flies to the bag: it
   * also cancels the clear() that collect() scheduled, which would otherwise remove the new items.
   */
  show(items: readonly ItemRecord[], landed: () => void): void {
    this.clear();
    this.onFlightFinished = landed;
    const gems = items.reduce((sum, { id, quantity }) => sum + (id === ItemId.GEM ? quantity : 0), 0);
    // The gems are already in the balance, so the counter starts without them: with 520 owned
    // after winning 20 it shows 480 + 20 - 20 + 20 - 20 = 500 less nothing more, and arrive()
    // later raises it to 520.
    this.gems._setTargetNum(Utils.getRootModel('ItemMgr')!.getItemQuantity(ItemId.GEM) - gems);
    for (const [i, record] of items.entries()) {
      const icon = Utils.getRootModel('ItemMgr')!.generateItemIcon(record);
      if (icon) this.lootItems.push({ icon, record, place: placeOf(i, items.length) });
    }
    this.startFlight();
  }

  /**
   * Launches the icons from the least to the most valuable. With ten items the first starts at 1
   * s, the ninth at 1.64 s and the best at 2.02 s, after the extra pause; it lands at 2.27 s, when
   * finishFlight() runs.
   */
  private startFlight(): void {
    const { node } = this;
    const from = node.fromWorld(this.flightStart.toWorld());
    const items = this.byWorth;
    let at = FLIGHT.first;
    for (const [i, { icon, place }] of items.entries()) {
      const isBest = i === items.length - 1;
      if (isBest) at += FLIGHT.suspense;
      // Scale 0 keeps an icon invisible at the starting point until its delay has passed.
      Object.assign(node.attach(icon.node), { ...from, angle: 0, scale: 0 });
      tween(icon.node)
        .delay(at)
        .call(() => this.sound(isBest ? 'ui_box_open_s2' : 'ui_ding', isBest ? 0 : STEPS[i % STEPS.length]!))
        .to(FLIGHT.seconds, { ...place, scaleX: place.scale, scaleY: place.scale }, backOut)
        .start();
      if (isBest) this.scheduleOnce(this.finishFlight, at + FLIGHT.seconds);
      at += FLIGHT.apart;
    }
    // Without items no icon triggers the end, so it is scheduled here; otherwise the caller would
    // wait forever for `landed`.
    if (items.length === 0) this.scheduleOnce(this.finishFlight, FLIGHT.first);
  }

  private get byWorth(): LootItem[] {
    // Sorts a copy, since collect() uses the original order. Among equals the later item counts as
    // the better one, because the sort is stable.
    return [...this.lootItems].sort((a, b) => worthOf(a.record) - worthOf(b.record));
  }

  private sound(key: string, halfTones: number): void {
    // Turns semitones into a frequency ratio: 0 gives 1, and 12, an octave, gives 2.
    Utils.getRootModel('AudioMgr')?.playEffect(key, 2 ** (halfTones / 12));
  }

  /** Skips the flight: puts all items in place at once. No effect after they have landed. */
  finishFlight(): void {
    const { onFlightFinished, lootItems, bestItemGlow } = this;
    if (!onFlightFinished) return;
    // Forgetting the callback before anything else makes a second call return early, so `landed`
    // runs once per show(). The timer must go too, as a tap can come before it fires.
    this.onFlightFinished = undefined;
    this.unschedule(this.finishFlight);
    for (const { icon, place } of lootItems) {
      // A tween left running would move the icon away from its place again.
      stopTweens(icon.node);
      Object.assign(icon.node, place);
    }
    const best = this.byWorth.at(-1);
    bestItemGlow.active = best !== undefined;
    if (best) Object.assign(bestItemGlow, best.place);
    if (best && lootItems.length === 1) this.showName(best.record);
    onFlightFinished();
  }

  private showName({ id, params }: ItemRecord): void {
    this.nameLabel.text = Utils.getRootModel('ItemMgr')!.getItemName(id, params);
    this.nameLabel.node.active = true;
  }

  /** Flies gems to the purse and everything else to the bag. */
  collect(): void {
    this.bestItemGlow.active = false;
    this.nameLabel.node.active = false;
    for (const target of [this.purse, this.bag]) target.active = true;
    // Icons leave 0.03 s apart, in the order given to show(). Only x and y differ in easing; the
    // scale shrinks along with x.
    for (const [i, { icon, record }] of this.lootItems.entries()) {
      const target = record.id === ItemId.GEM ? this.purse : this.bag;
      const { x, y } = this.node.fromWorld(target.toWorld());
      tween(icon.node)
        .delay(i * COLLECT_FLIGHT.apart)
        .to(COLLECT_FLIGHT.seconds, { x, scaleX: COLLECT_FLIGHT.scale, scaleY: COLLECT_FLIGHT.scale }, quadIn)
        .call(() => this.arrive(icon, target))
        .start();
      // A second tween with the opposite easing curves the path.
      tween(icon.node)
        .delay(i * COLLECT_FLIGHT.apart)
        .to(COLLECT_FLIGHT.seconds, { y }, quadOut)
        .start();
    }
    // Waits until the last icon has landed and its target has settled. With ten items the last one
    // lands at 0.77 s, and everything is cleared at 1.3 s.
    this.scheduleOnce(this.clear, this.lootItems.length * COLLECT_FLIGHT.apart + 2 * COLLECT_FLIGHT.seconds);
  }

  private arrive(icon: ItemIcon, target: Node): void {
    icon.node.active = false;
    // Icons arrive faster than a bump lasts, so the previous bump is stopped and starts again from
    // full size.
    stopTweens(target);
    target.scale = BUMP;
    tween(target).to(0.12, { scaleX: 1, scaleY: 1 }, quadOut).start();
    this.gems.setTargetNum(Utils.getRootModel('Economic')!.getResource(ItemId.GEM));
  }

  /**
   * Ends any stage, even in mid-flight, and drops the `landed` callback without calling it. Icons
   * are made visible and full-sized again before removal, because arrive() hid them after they had
   * shrunk.
   */
  clear(): void {
    this.unscheduleAll();
    this.onFlightFinished = undefined;
    for (const node of [this.bestItemGlow, this.nameLabel.node, this.purse, this.bag]) node.active = false;
    for (const { icon } of this.lootItems.splice(0)) {
      stopTweens(icon.node);
      Object.assign(icon.node, { active: true, angle: 0, scale: 1 });
      icon.removeSelf();
    }
  }
}

/**
 * A quality without a weight counts as 0 and so flies among the first.
 */
const worthOf = ({ id, params }: ItemRecord) =>
  Define.ITEM_QUALITY_SORT_WEIGHT[Utils.getRootModel('ItemMgr')!.getItemQuality(id, params)] ?? 0;

/** Rows of five, each on an arc. */
function placeOf(i: number, count: number): LootItem['place'] {
  if (count === 1) return ALONE;
  // `count - i + (i % ROW)` is the number of items from the start of this row on, so a short last
  // row is centred. For the last of 7 items, i = 6, the row holds 2 and `fromMiddle` is 0.5: x =
  // 62, y = -19.75, angle = -1.5.
  const inRow = Math.min(ROW, count - i + (i % ROW));
  const fromMiddle = (i % ROW) - (inRow - 1) / 2;
  const y = 120 - Math.floor(i / ROW) * GAP.y - 7 * fromMiddle ** 2;
  return { x: fromMiddle * GAP.x, y, angle: -3 * fromMiddle, scale: TILE };
}
