// At home, a simulated player makes all that his things are enough for, or the one thing that he wishes for: he knows the
// formulas, and sees what lies there.
import { Utils } from '../../src/core/Utils';
import type { Node } from '../../src/engine/node';
import { SynthieseItemIcon } from '../../src/items/synthesis/panels/SynthieseItemIcon';
import type { Play } from '../driver/Play';

/** Returns the formulas that he used, and closes the bench. */
export async function atBench(play: Play, wish?: string): Promise<string[]> {
  const used: string[] = [];
  const wants = (id: string) => !wish || (id === wish && used.length === 0);
  if (!play.find('ItemSynthesisPanel')) await play.tap('BtnBoid');
  const bench = await play.until(() => play.find('ItemSynthesisPanel'));
  await play.seconds(0.5);
  for (let next = findFormula(bench, wants); bench.running && next; next = findFormula(bench, wants)) {
    for (const tid of next.materials) await play.tap(find(bench, tid)!.node);
    await play.tap('合 成');
    await play.until(() => play.sees('点击任意位置关闭'));
    await play.seconds(0.5);
    await play.tap('点击任意位置关闭');
    await play.seconds(1);
    used.push(next.id);
  }
  // The guide closes it when it has something to show elsewhere.
  if (bench.running) await play.tap(bench.findDeep('BtnClose')!);
  await play.until(() => !bench.running);
  return used;
}

const thingsOn = (bench: Node) => bench.find('low')!.getAllBelow(SynthieseItemIcon);

const find = (bench: Node, tid: string) =>
  thingsOn(bench).find((thing) => thing.tid === tid && thing.getQuantity() > 0);

function findFormula(bench: Node, wants: (id: string) => boolean): { id: string; materials: string[] } | undefined {
  const left = thingsOn(bench).flatMap((thing) => Array<string>(thing.getQuantity()).fill(thing.tid));
  for (const [id, { materialList = [] }] of Object.entries(Utils.getRootModel('ConfigMgr')!.getSynthesisAllFomula())) {
    const rest = [...left];
    const isThere = materialList.every((tid) => {
      const at = rest.indexOf(tid);
      if (at >= 0) rest.splice(at, 1);
      return at >= 0;
    });
    if (isThere && wants(id)) return { id, materials: materialList };
  }
  return undefined;
}
