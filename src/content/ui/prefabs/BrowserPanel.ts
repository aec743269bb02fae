import { prefab } from '../../../engine/bundles';
import { Node } from '../../../engine/node';
import { screen } from '../../../engine/screen';
import { WebView } from '../../../engine/widgets/WebView';
import { BrowserPanel } from '../../../ui/account/BrowserPanel';
import { popup, put, text } from '../../../ui/kit';

export default prefab(() => {
  const { root, body, title } = popup({ title: '', width: 680, height: screen.height - 200 });
  const emptyNote = text(body, 'note', '暂时没有内容');
  const view = put(body, new Node('view', { width: body.width, height: body.height })).add(WebView);
  root.add(BrowserPanel, { view, title: title!, emptyNote });
  return root;
});
