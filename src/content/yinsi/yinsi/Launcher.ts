// Texts on the title screen until the login scene opens. The component `Launcher` controls them.
import { prefab } from '../../../engine/bundles';
import { Node } from '../../../engine/node';
import { pin } from '../../../engine/screen';
import { Fill } from '../../../engine/visuals/Shape';
import { Ink, put, text } from '../../../ui/kit';

const HEALTH_TITLE = '健康游戏忠告';
/**
 * Spaces mark the line breaks: the three here become newlines below, which gives four lines. A
 * space within a sentence would split it.
 */
const HEALTH_TIPS =
  '抵制不良游戏，拒绝盗版游戏 注意自我保护，谨防受骗上当 适度游戏益脑，沉迷游戏伤身 合理安排时间，享受健康生活';

const HEIGHT = 236;
const BOTTOM = 76;

export default prefab(() => {
  const root = new Node('Launcher');

  const age = box(104, 132, 0x4f9a45, 20);
  age.name = 'AgeTips';
  text(age, 'heading', '12+', { y: 20, color: 0xffffff, size: 46 });
  text(age, 'note', '适龄提示', { y: -36, color: 0xffffff });
  // Beside the game's name, where no panel covers it.
  root.attach(pin(age, { left: 24, top: 232 }));

  const tips = put(root, new Node('Label_HealthTips', { width: 552, height: HEIGHT }));
  // Placed before the text, so that it lies behind it. The opacity is set on this sibling and not
  // on `tips`, which keeps the text itself fully opaque.
  const back = put(tips, box(tips.width, HEIGHT, Ink.dim, 28));
  back.opacity = 190;
  text(tips, 'body', HEALTH_TIPS.replaceAll(' ', '\n'), { top: 66, x: 0, color: Ink.cream });
  pin(tips, { bottom: BOTTOM });

  const title = put(root, new Node('Label_HealthTille', { width: tips.width, height: 40 }));
  text(title, 'heading', HEALTH_TITLE, { color: 0xffe3a6 });
  // 76 + 236 - 58 = 254. With its height of 40 the title ends at 294, 18 below the card's upper
  // edge at 312.
  pin(title, { bottom: BOTTOM + HEIGHT - 58 });

  const loading = text(root, 'ribbon', '加载中…', { name: 'Label_Loading', size: 34 }).node;
  loading.active = false;
  pin(loading, { top: 232 });

  pin(text(root, 'wallet', '', { name: 'Label_Info', bottom: 0, size: 24 }).node, { bottom: 22 });
  return root;
});

/**
 * Returns a rounded rectangle without a parent. The caller must attach it, as is done for the age
 * mark and the card behind the tips.
 */
function box(width: number, height: number, color: number, radius: number): Node {
  const node = new Node('box', { width, height });
  node.color = color;
  node.add(Fill, { radius });
  return node;
}
