// Switches, checkboxes and tabs.
import { Node } from '../../engine/node';
import type { Picture } from '../../engine/pictures';
import { Toggle, ToggleGroup } from '../../engine/widgets/Toggle';
import { SoundDefine } from '../../tables/common/SoundDefine';
import { badge } from './buttons';
import { Ink, MIN_TOUCH_SIZE } from './look';
import { row } from './parts';
import { icon, kitPicture, sprite } from './pictures';
import { type Place, put } from './place';
import { SoundButton } from './SoundButton';
import { text } from './text';

export interface SwitchOptions extends Place {
  on?: boolean;
  change?: (on: boolean) => void;
  /** The whole parent takes the taps, so that they also count on the words beside the switch. */
  fillsParent?: boolean;
}

/** On/off switch, 124 x 64. */
export function switchButton(parent: Node, options: SwitchOptions = {}): Toggle {
  const { on = false, change, fillsParent = false, ...at } = options;
  const node = new Node('switch', { width: 124, height: MIN_TOUCH_SIZE });
  const face = sprite(node, kitPicture('switch/off'));
  put(parent, node, at);
  const pressed = fillsParent ? parent : node;
  pressed.add(SoundButton);
  const toggle = pressed.add(Toggle, {
    change,
    look: (checked) => {
      face.picture = kitPicture(checked ? 'switch/on' : 'switch/off');
    },
  });
  toggle.checked = on;
  return toggle;
}

export interface ChoiceOptions extends Place {
  size?: number;
  group?: ToggleGroup;
  value?: string;
  on?: boolean;
  change?: (on: boolean, value: string) => void;
}

/** Checkbox with text. In a group, exactly one is checked. */
export function checkbox(parent: Node, words: string, options: ChoiceOptions = {}): Toggle {
  const { group, value = '', on = false, change, size = 30, ...at } = options;
  const node = new Node('checkbox', { height: MIN_TOUCH_SIZE });
  const box = sprite(node, kitPicture('check/off'));
  const label = text(node, 'body', words, { size });
  node.width = box.node.width + 12 + label.node.width;
  put(node, box.node, { left: 0 });
  put(node, label.node, { right: 0 });
  put(parent, node, at);
  node.add(SoundButton);
  const toggle = node.add(Toggle, {
    group,
    value,
    change,
    look: (checked) => {
      box.picture = kitPicture(checked ? 'check/on' : 'check/off');
    },
  });
  toggle.checked = on;
  return toggle;
}

export interface Tab {
  value: string;
  words: string;
  icon?: Picture | string;
}

export interface TabsOptions extends Place {
  /** Width of one tab. */
  width?: number;
  chosen?: string;
  change?: (value: string) => void;
  sound?: string;
}

export interface Tabs {
  node: Node;
  group: ToggleGroup;
  /** By value: `badges.get('gift')!.active = true`. */
  badges: Map<string, Node>;
  toggles: Map<string, Toggle>;
}

const TAB_HEIGHT = 88;
/** The selected tab overlaps the page and hides its border. */
const TAB_OVERLAP = 8;

/** Places tabs on the upper edge of `page`. */
export function tabs(page: Node, list: readonly Tab[], options: TabsOptions = {}): Tabs {
  const { width = 176, chosen = list[0]?.value, change, sound = SoundDefine.EQUIP_TAB_CHANGE, ...at } = options;
  const node = new Node('tabs', { width: width * list.length, height: TAB_HEIGHT });
  const made: Tabs = { node, group: new ToggleGroup(), badges: new Map(), toggles: new Map() };
  put(page, node, { left: 24, top: TAB_OVERLAP - TAB_HEIGHT, ...at });
  list.forEach(({ value, words, icon: shown }, i) => {
    const tab = put(node, new Node(value, { width, height: TAB_HEIGHT }), { left: i * width });
    const back = sprite(tab, kitPicture('tab/off'), { width: width - 8, height: TAB_HEIGHT });
    const face = row(tab, { gap: 8 });
    if (shown) icon(face, shown, 56);
    const label = text(face, 'body', words, { size: 28 });
    made.badges.set(value, badge(tab));
    tab.add(SoundButton, { sound });
    const toggle = tab.add(Toggle, {
      group: made.group,
      value,
      change: (on) => on && change?.(value),
      look: (checked) => {
        back.picture = kitPicture(checked ? 'tab/on' : 'tab/off');
        back.node.height = checked ? TAB_HEIGHT : TAB_HEIGHT - TAB_OVERLAP;
        back.node.y = checked ? 0 : TAB_OVERLAP / 2;
        label.node.color = checked ? Ink.text : 0x4a2c18;
        tab.zIndex = checked ? 1 : 0;
      },
    });
    toggle.checked = value === chosen;
    made.toggles.set(value, toggle);
  });
  return made;
}
