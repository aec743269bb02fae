// The policy page, to be scrolled.
import { prefab } from '../../../engine/bundles';
import { Node } from '../../../engine/node';
import { screen } from '../../../engine/screen';
import { Layout } from '../../../engine/widgets/Layout';
import partnerPrivacy from '../../../platform_script/pages/partnerPrivacy.html?raw';
import privacy from '../../../platform_script/pages/privacy.html?raw';
import { readPage } from '../../../platform_script/pages/readPage';
import { YinSiNeiZhiView } from '../../../platform_script/view/yinsi/YinSiNeiZhiView';
import { popup, put, scrollArea, type TextStyleName, text } from '../../../ui/kit';

const STYLES = { h1: 'heading', h2: 'body', p: 'body' } as const satisfies Record<string, TextStyleName>;

export default prefab(() => {
  const { root, body, close } = popup({ width: 680, height: screen.height - 200 });
  root.name = 'yinsi_neizhi';
  const { content } = scrollArea(body, { name: 'ScrollView' });
  const qv = policy(content, 'qv', privacy);
  const lumo = policy(content, 'lumo', partnerPrivacy);
  content.add(Layout, { kind: 'column' });
  const view = root.add(YinSiNeiZhiView, { qv, lumo });
  close!.press = () => view.close();
  return root;
});

function policy(content: Node, name: string, html: string): Node {
  const page = put(content, new Node(name, { width: content.width }));
  for (const { kind, text: words } of readPage(html)) {
    const width = content.width - 24;
    const label = text(page, STYLES[kind], words, { width, align: kind === 'h1' ? 'center' : 'left' });
    label.bold = kind !== 'p';
  }
  page.add(Layout, { kind: 'column', gapY: 12, padY: 12 });
  return page;
}
