// Finds a place for the cat near the target, where she covers as few texts and buttons of its panel as possible.
import type { Node } from '../../engine/node';
import { screen } from '../../engine/screen';
import { Label } from '../../engine/visuals/Label';
import { Button } from '../../engine/widgets/Button';
import { ListItem } from '../../ui/ListItem';
import { UiPanel } from '../../ui/UiPanel';
import { boxOf } from './target';

/** Lower and upper end, measured upwards from the middle of the screen. */
export type Span = readonly [low: number, high: number];

const HEIGHT = 190;
const MARGIN = 10;
/** Preferred distance between the cat and the target or its finger. */
const TARGET_DISTANCE = 40;
/** Height of the amounts at the upper edge. */
const WALLET_HEIGHT = 130;
/** Buttons that are higher cover the background of a panel, and don't count as content. */
const HIGHEST_BUTTON = 300;

/**
 * Returns the y of the cat's middle; she is as wide as the screen. Prefers the side of the finger with more room, or
 * else the nearest place where she covers nothing, or the least.
 */
export function catPlace(target: Node, space: Node, finger: Span): number {
  const row = target.pathToRoot.find((node) => node.get(ListItem));
  const spared = row ? around(finger, spanOf(row, space)) : finger;
  const away = TARGET_DISTANCE + HEIGHT / 2;
  const wanted = boxOf(target, space).y > 0 ? spared[0] - away : spared[1] + away;
  const panel = target.pathToRoot.find((node) => node.get(UiPanel));
  if (!panel) return wanted;
  const bottom = screen.safe.bottom - screen.height / 2;
  const top = screen.height / 2 - screen.safe.top;
  const content = [...contentOf(panel, space), [top - WALLET_HEIGHT, top] as const];
  const half = HEIGHT / 2 + MARGIN;
  const edges = [...content, spared, [top, bottom] as const].flatMap(([from, to]) => [from - half, to + half]);
  let best = { y: wanted, cost: Number.POSITIVE_INFINITY, way: 0 };
  for (const y of [wanted, ...edges]) {
    const cat = [y - half, y + half] as const;
    if (cat[0] < bottom || cat[1] > top || getOverlap(cat, [spared]) > 0) continue;
    const cost = getOverlap(cat, content);
    const way = Math.abs(y - wanted);
    if (cost < best.cost || (cost === best.cost && way < best.way)) best = { y, cost, way };
  }
  return best.y;
}

/** How much of the other spans this one covers. */
function getOverlap([low, high]: Span, spans: readonly Span[]): number {
  return spans.reduce((sum, [from, to]) => sum + Math.max(0, Math.min(to, high) - Math.max(from, low)), 0);
}

const around = (a: Span, b: Span): Span => [Math.min(a[0], b[0]), Math.max(a[1], b[1])];

/** Spans of all visible texts and buttons. */
function contentOf(panel: Node, space: Node): Span[] {
  const texts = panel.getAllBelow(Label).filter(({ text }) => text !== '');
  const buttons = panel.getAllBelow(Button).filter(({ node }) => node.height < HIGHEST_BUTTON);
  return [...texts, ...buttons].flatMap(({ node }) => {
    const span = node.running && getVisibleSpan(node, space);
    return span ? [span] : [];
  });
}

/** Visible span of a node; lists clip their contents. */
function getVisibleSpan(node: Node, space: Node): Span | undefined {
  const frames = node.pathToRoot.filter(({ mask }) => mask && !mask.inverted);
  const spans = [node, ...frames].map((one) => spanOf(one, space));
  const span = [Math.max(...spans.map(([low]) => low)), Math.min(...spans.map(([, high]) => high))] as const;
  return span[0] < span[1] ? span : undefined;
}

function spanOf(node: Node, space: Node): Span {
  const { y, height } = boxOf(node, space);
  return [y - height / 2, y + height / 2];
}
