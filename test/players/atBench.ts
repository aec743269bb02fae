// At home, a simulated player makes all that his things are enough for, or the one thing that he wishes for: he knows the
// formulas, and what he owns.
import { Utils } from '../../src/core/Utils';
import type { Node } from '../../src/engine/node';
import { ItemSynthesisPanel } from '../../src/items/synthesis/panels/ItemSynthesisPanel';
import { SynthieseItemIcon } from '../../src/items/synthesis/panels/SynthieseItemIcon';
import type { Play } from '../driver/Play';
import { buttonOf } from './Hands';
import { pullTo } from './pullTo';

const BOWLS = 3;
/** On things, before he gives up: a finger that taps twice puts in too much. */
const MOST_TAPS = 12;

interface Formula {
  id: string;
  materials: readonly string[];
}

/** Returns the formulas that he used, and closes the bench. */
export async function atBench(play: Play, wish?: string): Promise<string[]> {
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
    // A piece that he had raised gives back what was in it.
    const refund = play.find('CommonRewardPanel');
    if (refund) await play.tap(buttonOf(refund, '确定') ?? refund);
    await play.seconds(refund ? 1 : 0);
    used.push(next.id);
  }
  // The guide closes it when it has something to show elsewhere.
  if (bench.running) await play.tap(bench.findDeep('BtnClose')!);
  await play.until(() => !bench.running);
  return used;
}

/** One for which he has everything; rather one that he has never tried. */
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

/** What is left of a list when each of the others has taken one like itself. */
function without(list: readonly string[], others: readonly string[]): string[] {
  const left = [...list];
  for (const other of others) {
    const at = left.indexOf(other);
    if (at >= 0) left.splice(at, 1);
  }
  return left;
}

/** Until all that the formula needs lies there, and nothing else. */
async function fillBowls(play: Play, bench: ItemSynthesisPanel, { id, materials }: Formula): Promise<void> {
  const { slotList, listPanel } = bench;
  for (let taps = 0; taps < MOST_TAPS; taps++) {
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
