// Lets a simulated player craft everything that his materials allow, or only the wished item. He knows all unlocked
// formulas.
import { Utils } from '../../src/core/Utils';
import type { Node } from '../../src/engine/node';
import { ItemSynthesisPanel } from '../../src/items/synthesis/panels/ItemSynthesisPanel';
import { SynthieseItemIcon } from '../../src/items/synthesis/panels/SynthieseItemIcon';
import type { Play } from '../driver/Play';
import { buttonOf } from './PanelHelper';
import { pullTo } from './pullTo';

const BOWLS = 3;
/** Maximum taps on materials; a double tap may have put in too much. */
const MAX_TAPS = 12;

interface Formula {
  id: string;
  materials: readonly string[];
}

/** Returns the formulas used, and closes the bench. */
export async function craft(play: Play, wish?: string): Promise<string[]> {
  const used: string[] = [];
  const findNext = () => findFormula((id) => !wish || (id === wish && used.length === 0));
  if (!play.find('ItemSynthesisPanel')) await play.tap('BtnBoid');
  const bench = await play.until(() => play.find('ItemSynthesisPanel'));
  await play.seconds(0.5);
  for (let next = findNext(); bench.running && next; next = findNext()) {
    await fillBowls(play, bench.need(ItemSynthesisPanel), next);
    await play.tap('合 成');
    await play.until(() => play.sees('点击任意位置关闭'));
    await play.seconds(0.5);
    await play.tap('点击任意位置关闭');
    await play.seconds(1);
    // Upgraded equipment returns the crystals spent on it.
    const refund = play.find('CommonRewardPanel');
    if (refund) await play.tap(buttonOf(refund, '确定') ?? refund);
    await play.seconds(refund ? 1 : 0);
    used.push(next.id);
  }
  // The guide may close the bench to show something else.
  if (bench.running) await play.tap(bench.findDeep('BtnClose')!);
  await play.until(() => !bench.running);
  return used;
}

/** Returns a formula whose materials he has, preferably one that he hasn't used yet. */
export function findFormula(isWanted: (id: string) => boolean = () => true): Formula | undefined {
  const items = Utils.getRootModel('ItemMgr')!;
  const bench = Utils.getRootModel('ItemSynthesisMgr')!;
  const things = bench.getCanSynthesisItemList();
  const owned = things.flatMap(({ id, params }) => {
    const quantity = Math.min(BOWLS, items.getItemQuantity(id, params));
    return Array<string>(quantity).fill(items.getItemTid(id, params));
  });
  const tried = new Set(bench.getFormulaList());
  const possible = Object.entries(Utils.getRootModel('ConfigMgr')!.getSynthesisAllFomula())
    .map(([id, { materialList = [] }]) => ({ id, materials: materialList }))
    .filter(({ id, materials }) => isWanted(id) && without(materials, owned).length === 0);
  return possible.find(({ id }) => !tried.has(id)) ?? possible[0];
}

/** Removes each of `others` once from the list. */
function without(list: readonly string[], others: readonly string[]): string[] {
  const left = [...list];
  for (const other of others) {
    const at = left.indexOf(other);
    if (at >= 0) left.splice(at, 1);
  }
  return left;
}

/** Taps materials until the bowls hold exactly those of the formula. */
async function fillBowls(play: Play, bench: ItemSynthesisPanel, { id, materials }: Formula): Promise<void> {
  const { slotList, listPanel } = bench;
  for (let taps = 0; taps < MAX_TAPS; taps++) {
    const lying = slotList.flatMap(({ node }) => iconsIn(node));
    const kinds = lying.map(({ tid }) => tid);
    const [surplus] = without(kinds, materials);
    const [missing] = without(materials, kinds);
    const isLeft = (icon: SynthieseItemIcon) => icon.tid === missing && icon.getQuantity() > 0;
    if (surplus) await play.tap(lying.find(({ tid }) => tid === surplus)!.node);
    else if (missing) await play.tap(await pullTo(play, listPanel, () => iconsIn(listPanel.node).find(isLeft)?.node));
    else return;
  }
  throw new Error(`The bowls don't take what ${id} needs`);
}

const iconsIn = (node: Node) => node.getAllBelow(SynthieseItemIcon);
