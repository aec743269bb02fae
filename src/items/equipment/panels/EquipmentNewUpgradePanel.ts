/*
 * Lets the player pick crystals for a piece, previews the level they would give, and submits them.
 * Crystal tiles dispatch `addExp` and `subExp`, which move the preview through `addXp`; the piece
 * itself is changed only by `onSubmitExpItem`. `fill` rebuilds the tiles and restarts the preview
 * from the stored level and experience, on opening and on equipment or warehouse events while the
 * panel is open. `showPreview` then brings labels, bar, buttons and tiles in line with the cached
 * values, so it must run after any change to them.
 */
import { GlobalEvent } from '../../../core/GlobalEvent';
import { Utils } from '../../../core/Utils';
import type { Need } from '../../../engine/component';
import { Node, type NodeEvent } from '../../../engine/node';
import { quadIn, tween } from '../../../engine/tween';
import type { Label } from '../../../engine/visuals/Label';
import { Sprite } from '../../../engine/visuals/Sprite';
import type { ClipPlayer } from '../../../engine/widgets/ClipPlayer';
import type { ScrollView } from '../../../engine/widgets/ScrollView';
import { SoundDefine } from '../../../tables/common/SoundDefine';
import { showIcon, showItemPicture } from '../../../ui/itemPicture';
import type { TextButton } from '../../../ui/kit/TextButton';
import { playEffect } from '../../../ui/playEffect';
import { UiComponent } from '../../../ui/UiComponent';
import type { EquipmentAttributeList } from './EquipmentAttributeList';
import type { PieceParams } from './EquipmentInfoPanel';
import { EquipXpItem } from './EquipXpItem';
import type { EquipXpProgressBar } from './EquipXpProgressBar';

const MINERAL = 'mineral';
const MINE = 'ore';
const ICON_BOX = 156;
/** Flight of a selected crystal to the anvil. */
const CRYSTAL_FLIGHT = { box: 80, scale: 0.7, seconds: 0.3 };

export class EquipmentNewUpgradePanel extends UiComponent {
  iconSprite!: Need<Sprite>;
  levelLabel!: Need<Label>;
  /** Experience from the selected crystals. */
  addXpLabel!: Need<Label>;
  xpLabel!: Need<Label>;
  EquipXpBar!: Need<EquipXpProgressBar>;
  attributes!: Need<EquipmentAttributeList>;
  scrollView!: Need<ScrollView>;
  EquipXpItem!: Need<() => Node>;
  itemNode!: Need<Node>;
  /** Asks to select crystals. */
  hint!: Need<Label>;
  gotoOreTip!: Need<Node>;
  /** Greyed out while no crystal is selected. */
  selectionButtons!: Need<readonly TextButton[]>;
  /** Smith at work; played after an upgrade. */
  animation!: Need<ClipPlayer>;
  private piece = '';
  private items: EquipXpItem[] = [];

  // Preview of level and experience with the selected crystals
  private cacheEquipLevel = 1;
  /**
   * Experience within the previewed level. It may exceed what the level needs once the cap is
   * reached.
   */
  private cacheEquipXp = 0;
  private addedXp = 0;

  override onLoad(): void {
    this.node.on('addExp', this.onAdd, this);
    this.node.on('subExp', this.onSub, this);
  }

  override onDestroy(): void {
    GlobalEvent.offOwner(this);
  }

  override onInit({ equipmentId = '' }: PieceParams): void {
    this.piece = equipmentId;
    this.fill();
  }

  override onOpened(): void {
    // The listeners last from opening to closing. Each event runs `fill`, so gaining an item in
    // the warehouse also drops the current selection.
    GlobalEvent.on('UPDATE_HERO_EQUIPMENT', this.fill, this);
    GlobalEvent.on('ON_WAREHOUSE_ITEM_ADD', this.fill, this);
  }

  override onClosed(): void {
    GlobalEvent.offOwner(this);
  }

  private get equipment() {
    return Utils.getRootModel('EquipmentMgr')!;
  }

  /** Also clears the selection. */
  private fill(): void {
    const { content } = this.scrollView;
    for (const tile of [...content.children]) tile.destroy();
    const minerals = Utils.getRootModel('WarehouseMgr')!.getItemListByTag(MINERAL);
    // These are the instances behind the tiles just attached; preview and submission work on this
    // array, so it must be replaced together with the tiles.
    this.items = minerals
      .filter(({ id }) => Utils.getRootModel('ItemMgr')!.getItemQuantity(id) > 0)
      .map((mineral) => {
        const item = content.attach(this.EquipXpItem()).need(EquipXpItem);
        item.init(mineral);
        return item;
      });
    this.scrollView.scrollTo({ x: 0 });
    this.itemNode.active = this.items.length > 0;
    this.gotoOreTip.active = this.items.length === 0;
    const row = Utils.getRootModel('ConfigMgr')!.getEquipmentConfig(
      this.equipment.getEquipmentConfigId(this.piece) ?? '',
    );
    showIcon(this.iconSprite, ICON_BOX, row?.icon);
    this.attributes.show(this.piece);
    // Comes last because the preview goes through `items` to allow or refuse more crystals.
    this.startPreview();
  }

  private startPreview(): void {
    const data = this.equipment.getEquipmentData(this.piece);
    // Without data for the piece, the previous preview stays as it is.
    if (!data) return;
    this.cacheEquipLevel = data.level;
    this.cacheEquipXp = data.exp;
    this.addedXp = 0;
    // This value stands for the stored experience and stays put while crystals are selected;
    // `showPreview` moves `progressCacheValue` instead.
    this.EquipXpBar.progressValue = data.exp / this.xpOf(data.level);
    this.showPreview();
  }

  /** Experience from this level to the next. */
  private xpOf(level: number): number {
    const id = this.equipment.getEquipmentConfigId(this.piece) ?? '';
    const levels = Utils.getRootModel('ConfigMgr')!.getEquipmentLevelConfig(id) ?? [];
    // Row 0 belongs to level 1. Levels past the table use its last row: with 10 rows, level 12
    // reads index 9. An empty table gives 0.
    return levels[Math.min(level, levels.length) - 1]?.upgradeExp ?? 0;
  }

  private onAdd(event: NodeEvent<number>): void {
    event.stop();
    this.throwCrystal(event.target);
    this.addXp(event.detail);
  }

  private onSub(event: NodeEvent<number>): void {
    event.stop();
    // The detail is the crystal's worth as a positive number, so it is negated here.
    this.addXp(-event.detail);
  }

  private throwCrystal(tile: Node): void {
    const { node } = this;
    // Attached to the panel rather than the list, so a `fill` during the flight doesn't destroy it
    // with the tiles.
    const crystal = node.attach(new Node('crystal'));
    showItemPicture(crystal.add(Sprite), CRYSTAL_FLIGHT.box, tile.need(EquipXpItem).getItemId());
    // Tile and icon have different parents, so both positions go through world coordinates into
    // those of the panel.
    Object.assign(crystal, node.fromWorld(tile.toWorld()));
    const { scale, seconds } = CRYSTAL_FLIGHT;
    tween(crystal)
      .to(seconds, { ...node.fromWorld(this.iconSprite.node.toWorld()), scaleX: scale, scaleY: scale }, quadIn)
      .call(() => crystal.destroy())
      .start();
  }

  /** Experience beyond the level cap is kept, so that removing crystals restores the exact state. */
  private addXp(worth: number): void {
    const lowest = this.equipment.getEquipmentLevel(this.piece);
    const highest = this.equipment.getMaxLevel(this.piece);
    this.addedXp += worth;
    this.cacheEquipXp += worth;
    // Suppose level 1 needs 100 and level 2 needs 150. Adding 200 to level 1 with 80 gives 280,
    // then level 2 with 180, then level 3 with 30. At the cap the loop stops and the remainder
    // stays.
    while (this.cacheEquipLevel < highest && this.cacheEquipXp >= this.xpOf(this.cacheEquipLevel)) {
      this.cacheEquipXp -= this.xpOf(this.cacheEquipLevel);
      this.cacheEquipLevel++;
    }
    // Undoes the climb: taking 200 from level 3 with 30 gives -170, then level 2 with -20, then
    // level 1 with 80. The level drops first, because the amount to restore is that of the lower
    // level. The stored level is the floor.
    while (this.cacheEquipLevel > lowest && this.cacheEquipXp < 0) {
      this.cacheEquipLevel--;
      this.cacheEquipXp += this.xpOf(this.cacheEquipLevel);
    }
    this.showPreview();
  }

  private showPreview(): void {
    const { cacheEquipLevel: level, cacheEquipXp: xp } = this;
    const isHighest = level >= this.equipment.getMaxLevel(this.piece);
    const needed = this.xpOf(level);
    this.levelLabel.text = `等级：${level}`;
    this.addXpLabel.text = this.addedXp > 0 ? `+${this.addedXp}` : '';
    for (const button of this.selectionButtons) button.disabled = this.addedXp === 0;
    this.xpLabel.text = isHighest ? '满级' : `(${xp}/${needed})`;
    // At the cap the bar is simply full, whatever surplus is cached.
    this.EquipXpBar.progressCacheValue = isHighest ? 1 : xp / needed;
    // Applied on every change, so removing a crystal that takes the preview below the cap lets the
    // tiles accept more again.
    for (const item of this.items) {
      if (isHighest) item.notAddExp();
      else item.canAddExp();
    }
  }

  onSubmitExpItem(): void {
    const picked = this.items.filter((item) => item.getQuantity() > 0);
    const isHighest = this.equipment.getEquipmentLevel(this.piece) >= this.equipment.getMaxLevel(this.piece);
    // At the highest level an empty selection is no mistake of the player, so no tip appears.
    if (picked.length === 0 && !isHighest) Utils.showTip(this.hint.text);
    const items = picked.map((item) => ({ id: item.getItemId(), quantity: item.getQuantity() }));
    // Called even with an empty list; its result alone decides whether the animation and sound
    // play.
    if (this.equipment.addEquipmentXp(this.piece, items)) {
      this.animation.play();
      playEffect(SoundDefine.EQUIP_UPGRADE);
    }
    // Emitted whether or not the experience was accepted.
    GlobalEvent.emit('EQUIPMENT_SUBMIT_EXP_ITEM');
  }

  onResetExpItem(): void {
    for (const item of this.items) item.reset();
    // Reloads the stored state instead of subtracting, so the preview is exact whatever was
    // selected.
    this.startPreview();
  }

  onGoto(): void {
    const mine = Utils.getRootModel('NewUnitMgr')?.getUnitsByClass(MINE)[0];
    // A mine at level 0 counts as not built.
    if (!mine || mine.getLevel() <= 0) {
      Utils.showTip('矿场未建设');
      return;
    }
    // Hiding goes first, so it can't close a panel that opens in response to the click.
    GlobalEvent.emit('HIDE_ALL_UI_PANEL');
    GlobalEvent.emit('ON_CLICK_UNIT', mine.getIndex());
  }
}
