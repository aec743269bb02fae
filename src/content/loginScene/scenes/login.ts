// The login scene: creates all managers and shows the loading progress.
import { LoginUI } from '../../../boot/LoginUI';
import { managers } from '../../../boot/managers';
import { ReGeng } from '../../../boot/ReGeng';
import { Node } from '../../../engine/node';
import { pin, screenBox } from '../../../engine/screen';
import { tween } from '../../../engine/tween';
import { Fill } from '../../../engine/visuals/Shape';
import { bar, Ink, put, text } from '../../../ui/kit';
import { TopMask } from '../../../ui/TopMask';
import { ShowTouch } from '../../../ui/visual/ShowTouch';
import ClickEffect from '../../start/prefabs/ClickEffect';
import { titleScreen } from '../../start/titleScreen';

/**
 * Each space marks a line break: healthNotice() turns the two of them into newlines, which gives
 * three lines. Another space in the wording would split a line there.
 */
const HEALTH_NOTICE =
  '健康游戏忠告 抵制不良游戏，拒绝盗版游戏。注意自我保护，谨防受骗上当。 适度游戏益脑，沉迷游戏伤身。合理安排时间，享受健康生活。';

const BAR_WIDTH = 520;
const APPEARS_IN = 0.4;

export default () => [titleScreen(), loading(), topMask(), ...managers(), touches()];

/**
 * LoginUI and ReGeng receive the same progress bar. The bar's own label goes only to ReGeng, as
 * `totalSize`, and the tip above the bar only to LoginUI.
 */
function loading(): Node {
  const root = screenBox('LoginUI');
  const { bar: progressBar, node, label: totalSize } = bar(root, { fill: 'honey', width: BAR_WIDTH });
  pin(node, { bottom: 170 });
  const tipLabel = text(root, 'wallet', '', { bottom: 0 });
  pin(tipLabel.node, { bottom: 222 });
  pin(put(root, healthNotice()), { bottom: 0 });
  root.add(LoginUI, { progressBar, tipLabel });
  root.add(ReGeng, { progressBar, totalSize });
  // Fades in, so that it hardly shows when nothing has to load.
  root.opacity = 0;
  tween(root).to(APPEARS_IN, { opacity: 255 }).start();
  return root;
}

function healthNotice(): Node {
  const node = new Node('healthNotice', { width: 720, height: 132 });
  // Aligned at the top of a node that is only 132 high, the back reaches 400 - 132 = 268 units
  // below it.
  const back = put(node, new Node('back', { width: 720, height: 400 }), { top: 0 });
  back.color = Ink.dim;
  back.opacity = 150;
  back.add(Fill);
  // The words hang on `node` beside the back, not inside it, so that the back's opacity of 150
  // does not fade them too.
  text(node, 'note', HEALTH_NOTICE.replaceAll(' ', '\n'), { y: 0, color: Ink.cream });
  return node;
}

function topMask(): Node {
  const node = screenBox('TopMask');
  node.add(TopMask);
  return node;
}

function touches(): Node {
  const node = new Node('ShowTouch');
  node.add(ShowTouch, { effectPrefab: ClickEffect });
  return node;
}
