// Choice of the hero's equipment. The simulated player goes by the colour of quality.
import { Define } from '../../src/core/Define';
import { type EquipmentBoxType, EquipmentTypeBox } from '../../src/core/GameEnum';
import { Utils } from '../../src/core/Utils';
import type { Node } from '../../src/engine/node';
import type { UnwornPiece } from '../../src/items/equipment/EquipmentMgr';
import { EquipXpItem } from '../../src/items/equipment/panels/EquipXpItem';
import { HeroInfoPanel } from '../../src/items/hero/panels/HeroInfoPanel';
import { buttonOf, type PanelHelper } from '../players/PanelHelper';
import { pullTo } from '../players/pullTo';

/** Maximum crystals per upgrade. */
const PATIENCE = 40;
/** Slots that are upgraded, in order. */
const UPGRADED = ['weapon', 'shild'] as const;

const equipment = () => Utils.getRootModel('EquipmentMgr')!;
const rowOf = (kind: string) => Utils.getRootModel('ConfigMgr')!.getEquipmentConfig(kind)!;
/**
 * Turns a quality into a number that can be compared; a quality without a weight counts as 0, the
 * lowest.
 */
const colourOf = (kind: string) => Define.ITEM_QUALITY_SORT_WEIGHT[rowOf(kind).quality] ?? 0;

function carried(): readonly UnwornPiece[] {
  return equipment().getEquipmentList(Utils.getRootModel('HeroMgr')!.curr_hero);
}

function equippedIn(box: EquipmentBoxType): string | undefined {
  const heroes = Utils.getRootModel('HeroMgr')!;
  // Turns null into undefined, so that callers have one value for an empty slot.
  return heroes.getHeroData(heroes.curr_hero)?.equipments[box] ?? undefined;
}

export function listWorn(): string[] {
  const heroes = Utils.getRootModel('HeroMgr')!;
  const pieces = Object.values(heroes.getHeroData(heroes.curr_hero)?.equipments ?? {});
  return pieces.flatMap((piece) => {
    const { equipmentId, level } = equipment().getEquipmentData(piece ?? '') ?? {};
    return equipmentId ? [`${rowOf(equipmentId).name} ${level} (${rowOf(equipmentId).quality})`] : [];
  });
}

/**
 * Goes through the carried pieces in their order and returns the first free slot that one of them
 * fits. Undefined means that nothing carried fits a free slot.
 */
export function emptyBox(): EquipmentBoxType | undefined {
  return carried()
    .flatMap(({ equipmentId }) => EquipmentTypeBox[rowOf(equipmentId).type])
    .find((box) => !equippedIn(box));
}

interface Change {
  piece: UnwornPiece;
  /** The slot with the lowest quality among those that fit. */
  box: EquipmentBoxType;
}

export function findChange(): Change | undefined {
  const colourIn = (box: EquipmentBoxType) => colourOf(equipment().getEquipmentConfigId(equippedIn(box) ?? '') ?? '');
  // Tries the best pieces first, on a copy because the carried list is read-only. With slots of
  // weight 1 and 2, a piece of weight 3 goes to the slot of weight 1.
  for (const piece of [...carried()].sort((a, b) => colourOf(b.equipmentId) - colourOf(a.equipmentId))) {
    // Free slots are left out here; `emptyBox` finds those.
    const [box] = EquipmentTypeBox[rowOf(piece.equipmentId).type]
      .filter(equippedIn)
      .sort((a, b) => colourIn(a) - colourIn(b));
    // Must be strictly better. With equal colours allowed, two pieces could replace each other
    // forever.
    if (box && colourIn(box) < colourOf(piece.equipmentId)) return { piece, box };
  }
  return undefined;
}

export async function change(panelHelper: PanelHelper): Promise<void> {
  const { piece, box } = findChange()!;
  const info = await panelHelper.open('BtnHero', 'HeroInfoPanel');
  // The list in the panel is addressed by position, so this relies on its showing the pieces in
  // the order of `carried`.
  const place = carried().findIndex(({ id }) => id === piece.id);
  const { list } = info.need(HeroInfoPanel);
  await panelHelper.press(await pullTo(panelHelper.play, list, () => list.view.getItemByIndex(place)?.node));
  const about = await panelHelper.panel('EquipmentInfoPanel');
  await panelHelper.press(buttonOf(about, '装 备')!);
  await panelHelper.play.seconds(0.5);
  // With all slots full, the game asks which piece to replace.
  const choice = info.findDeep('choice');
  if (choice?.running) await panelHelper.press(choice.findDeep(box)!);
}

/** Slot of the piece that his crystals can upgrade by a level. */
export function boxToUpgrade(): EquipmentBoxType | undefined {
  const crystals = Utils.getRootModel('WarehouseMgr')!.getItemListByTag('mineral');
  // Experience that all crystals give together: 4 crystals of 10 and 2 of 50 are worth 140.
  const worth = crystals.reduce((sum, { id }) => {
    return sum + equipment().getExpValue(id) * Utils.getRootModel('ItemMgr')!.getItemQuantity(id);
  }, 0);
  return UPGRADED.find((box) => {
    const piece = equippedIn(box);
    const { equipmentId, level, exp } = equipment().getEquipmentData(piece ?? '') ?? {};
    if (!piece || !equipmentId || !level || !equipment().hasNextLevel(piece)) return false;
    // Rows start at level 1, so a piece of level 3 reads index 2. If that row asks for 160,
    // crystals worth 140 suffice once the piece has 20 of its own.
    const { upgradeExp } = Utils.getRootModel('ConfigMgr')!.getEquipmentLevelConfig(equipmentId)![level - 1]!;
    return worth + (exp ?? 0) >= upgradeExp;
  });
}

export async function upgrade(panelHelper: PanelHelper): Promise<void> {
  const info = await panelHelper.open('BtnHero', 'HeroInfoPanel');
  await panelHelper.press(info.findDeep(boxToUpgrade()!)!);
  const about = await panelHelper.panel('EquipmentInfoPanel');
  await panelHelper.press(buttonOf(about, '升 级') ?? buttonOf(about, '强 化')!);
  const panel = await panelHelper.panel('EquipmentNewUpgradePanel');
  await pickCrystals(panelHelper, panel);
  await panelHelper.press(buttonOf(panel, '确 认')!);
}

/** Uses up one kind of crystal before the next, as long as the piece takes them. */
async function pickCrystals(panelHelper: PanelHelper, panel: Node): Promise<void> {
  // Counts across all kinds, so `PATIENCE` limits the whole upgrade and not each crystal.
  let picks = 0;
  for (const crystal of panel.getAllBelow(EquipXpItem)) {
    // Starting at -1 guarantees a first press. After that it goes on only while the last press
    // raised the quantity. With 2 crystals of a kind, the third press leaves it at 2 and the next
    // kind follows.
    for (let before = -1; picks < PATIENCE && crystal.getQuantity() > before; picks++) {
      before = crystal.getQuantity();
      await panelHelper.press(crystal.node.find('tile')!);
    }
  }
}
