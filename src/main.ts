// Starts the game in the browser.
import { director } from './engine/director';
import { BrowserHost } from './engine/host/browser';
import { setHost } from './engine/host/host';
import { Node } from './engine/node';
import { screenBox } from './engine/screen';
import { Label } from './engine/visuals/Label';

const host = new BrowserHost(document.querySelector('canvas')!);
setHost(host);
director.run(() => {
  const canvas = director.root.attach(screenBox());
  const title = canvas.attach(new Node('title'));
  title.add(Label, { text: '小小苔民', size: 72, outline: { color: 0x3a2a35, width: 5 } });
});
host.play();
