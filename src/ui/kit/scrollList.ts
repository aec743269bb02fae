// Scroll areas: a list with reused cells, or any tall content.
import { Node } from '../../engine/node';
import { RectMask } from '../../engine/visuals/RectMask';
import { ScrollView } from '../../engine/widgets/ScrollView';
import { ListAdapter } from '../ListAdapter';
import { ListView } from '../ListView';
import { Gap } from './look';
import { cover, type Place, put } from './place';
import { ScrollBar } from './ScrollBar';
import { ScrollFade } from './ScrollFade';

export interface ScrollOptions extends Place {
  /** Default: the size of the parent, also when that changes. */
  width?: number;
  height?: number;
  horizontal?: boolean;
}

export interface ScrollArea {
  node: Node;
  scroll: ScrollView;
  /** The node that moves. Its origin is at its upper edge, or at its left edge if horizontal. */
  content: Node;
}

export function scrollArea(parent: Node, options: ScrollOptions = {}): ScrollArea {
  const { width = parent.width, height = parent.height, horizontal = false, name = 'scroll', ...at } = options;
  const node = new Node(name, { width, height });
  const content = node.attach(new Node('content', { width, height }));
  if (horizontal) content.anchorX = 0;
  else content.anchorY = 1;
  node.add(RectMask);
  if (options.width === undefined && options.height === undefined) cover(parent, node);
  else put(parent, node, at);
  const scroll = node.add(ScrollView, { content, horizontal, vertical: !horizontal });
  if (!horizontal) {
    node.add(ScrollFade, { scroll, paper: parent.color });
    node.add(ScrollBar, { scroll });
  }
  return { node, scroll, content };
}

export interface ListOptions extends ScrollOptions {
  /** Creates a cell. Its root needs a `ListItem`. */
  item: () => Node;
  spacing?: number;
  /** Gap between columns; by default the same as `spacing`. */
  spacingX?: number;
  column?: number;
  /** Space before the first and after the last row. */
  margin?: number;
  /** Space before the first column, if there are several. */
  marginX?: number;
}

export interface ScrollList extends ScrollArea {
  view: ListView;
  adapter: ListAdapter<any>;
}

/** List of any length: `adapter.setDataSet(records); view.setAdapter(adapter)`. */
export function scrollList(parent: Node, options: ListOptions): ScrollList {
  const { item, spacing = Gap.inGroup, spacingX = spacing, column = 1, margin = 4, marginX = 0, ...rest } = options;
  const area = scrollArea(parent, rest);
  const side = rest.horizontal ? margin : marginX;
  const end = rest.horizontal ? 0 : margin;
  const view = area.node.add(ListView, {
    itemTemplate: item,
    spacing: { x: spacingX, y: spacing },
    column,
    margin: { x: side, y: end, width: side, height: end },
    scrollView: area.scroll,
  });
  return { ...area, view, adapter: area.node.add(ListAdapter) };
}
