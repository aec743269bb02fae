/*
 * Builds a popup as high as the screen whose body shows a web page, with a title that
 * `BrowserPanel` sets.
 */
import { prefab } from '../../../engine/bundles';
import { Node } from '../../../engine/node';
import { WebView } from '../../../engine/widgets/WebView';
import { BrowserPanel } from '../../../ui/account/BrowserPanel';
import { cover, popup, text } from '../../../ui/kit';

export default prefab(() => {
  const { root, body, title } = popup({ title: '', width: 672, height: 'screen' });
  // Added before the web view, so it lies underneath.
  const emptyNote = text(body, 'note', '暂时没有内容');
  const view = cover(body, new Node('view')).add(WebView);
  root.add(BrowserPanel, { view, title: title!, emptyNote });
  return root;
});
