// Privacy policy in a scrolling page.
import { prefab } from '../../../engine/bundles';
import { Node } from '../../../engine/node';
import { Layout } from '../../../engine/widgets/Layout';
import partnerPrivacy from '../../../platform/opening/pages/partnerPrivacy.html?raw';
import privacy from '../../../platform/opening/pages/privacy.html?raw';
import { readPage } from '../../../platform/opening/pages/readPage';
import { YinSiNeiZhiView } from '../../../platform/opening/YinSiNeiZhiView';
import { popup, put, scrollArea, type TextOptions, type TextStyleName, text } from '../../../ui/kit';

/**
 * Look of each kind of block that `readPage` returns. A kind without an entry would leave `policy`
 * with nothing to destructure.
 */
const STYLES = {
  h1: { style: 'heading' },
  h2: { style: 'heading', size: 28, color: 0x2f6335 },
  p: { style: 'body' },
} as const satisfies Record<string, TextOptions & { style: TextStyleName }>;

export default prefab(() => {
  const { root, body, close } = popup({ width: 672, height: 'screen' });
  root.name = 'yinsi_neizhi';
  const { content } = scrollArea(body, { name: 'ScrollView' });
  const qv = policy(content, 'qv', privacy);
  const lumo = policy(content, 'lumo', partnerPrivacy);
  content.add(Layout, { kind: 'column' });
  const view = root.add(YinSiNeiZhiView, { qv, lumo });
  // Set after the fact, because the popup creates its button before the view exists.
  close!.press = () => view.close();
  return root;
});

/**
 * Turns one HTML page into a column of texts, one for each block in reading order, and returns the
 * column's node for the view.
 */
function policy(content: Node, name: string, html: string): Node {
  const page = put(content, new Node(name, { width: content.width }));
  for (const { kind, text: words } of readPage(html)) {
    const { style, ...look } = STYLES[kind];
    // The texts are 32 narrower than the content, so that lines wrap before its edges: 600 would
    // leave 568.
    text(page, style, words, { ...look, width: content.width - 32, align: kind === 'h1' ? 'center' : 'left' });
  }
  page.add(Layout, { kind: 'column', gapY: 14, padY: 20 });
  return page;
}
