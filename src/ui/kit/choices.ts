// Switches, checkboxes and tabs.
import { Node } from '../../engine/node';
import type { Picture } from '../../engine/pictures';
import { Toggle, ToggleGroup } from '../../engine/widgets/Toggle';
import { SoundDefine } from '../../tables/common/SoundDefine';
import { Ink, MIN_TOUCH_SIZE } from './look';
import { row } from './parts';
import { icon, kitPicture, sprite } from './pictures';
import { type Place, put } from './place';
import { SoundButton } from './SoundButton';
import { text } from './text';

export interface SwitchOptions extends Place {
  change?: (on: boolean) => void;
  /** The whole parent takes the taps, so that they also count on the words beside the switch. */
  fillsParent?: boolean;
}

/** On/off switch, 124 x 64. */
export function switchButton(parent: Node, { change, fillsParent = false, ...at }: SwitchOptions = {}): Toggle {
  const node = new Node('switch', { width: 124, height: MIN_TOUCH_SIZE });
  const face = sprite(node, kitPicture('switch/off'));
  put(parent, node, at);
  // With `fillsParent`, the button and the toggle are added to the parent, so the returned toggle
  // belongs to that node and not to the switch.
  const pressed = fillsParent ? parent : node;
  pressed.add(SoundButton);
  return pressed.add(Toggle, {
    change,
    look: (checked) => {
      face.picture = kitPicture(checked ? 'switch/on' : 'switch/off');
    },
  });
}

export interface ChoiceOptions extends Place {
  size?: number;
  group?: ToggleGroup;
  change?: (on: boolean) => void;
}

/** Checkbox with text. In a group, exactly one is checked. */
export function checkbox(parent: Node, words: string, options: ChoiceOptions = {}): Toggle {
  const { group, change, size = 30, ...at } = options;
  const node = new Node('checkbox', { height: MIN_TOUCH_SIZE });
  const box = sprite(node, kitPicture('check/off'));
  const label = text(node, 'body', words, { size });
  // The width covers the box, a gap of 12 and the words, so taps on the words count too. It has to
  // be known before the two are placed at the left and right edges.
  node.width = box.node.width + 12 + label.node.width;
  put(node, box.node, { left: 0 });
  put(node, label.node, { right: 0 });
  put(parent, node, at);
  node.add(SoundButton);
  return node.add(Toggle, {
    group,
    change,
    look: (checked) => {
      box.picture = kitPicture(checked ? 'check/on' : 'check/off');
    },
  });
}

export interface Tab {
  value: string;
  words: string;
  icon?: Picture | string;
}

export interface TabsOptions extends Place {
  /** Width of one tab. */
  width?: number;
  change?: (value: string) => void;
  sound?: string;
}

const TAB_HEIGHT = 88;
/** The selected tab overlaps the page and hides its border. */
const TAB_OVERLAP = 8;

/** Places tabs on the upper edge of `page`, and returns them by value. The first one is selected. */
export function tabs(page: Node, list: readonly Tab[], options: TabsOptions = {}): Map<string, Toggle> {
  // The remaining options are a place. They are spread last below, so they can override the
  // default position.
  const { width = 176, change, sound = SoundDefine.EQUIP_TAB_CHANGE, ...at } = options;
  const node = new Node('tabs', { width: width * list.length, height: TAB_HEIGHT });
  const group = new ToggleGroup();
  // Keyed by value, so the values in `list` must differ: with a duplicate, the later toggle would
  // replace the earlier one in the map.
  const toggles = new Map<string, Toggle>();
  // 8 - 88 = -80 lifts the strip above the page, leaving 8 of it over the page's border.
  put(page, node, { left: 24, top: TAB_OVERLAP - TAB_HEIGHT, ...at });
  list.forEach(({ value, words, icon: shown }, i) => {
    const tab = put(node, new Node(value, { width, height: TAB_HEIGHT }), { left: i * width });
    // 8 narrower than the tab's own area, which leaves a gap between neighbours while the touch
    // areas still meet.
    const back = sprite(tab, kitPicture('tab/off'), { width: width - 8, height: TAB_HEIGHT });
    const face = row(tab, { gap: 8 });
    if (shown) icon(face, shown, 56);
    const label = text(face, 'body', words, { size: 28 });
    tab.add(SoundButton, { sound });
    const toggle = tab.add(Toggle, {
      group,
      // A tab that loses the selection changes as well. Only the one that gains it is reported.
      change: (on) => on && change?.(value),
      look: (checked) => {
        back.picture = kitPicture(checked ? 'tab/on' : 'tab/off');
        // An unselected tab is 80 high and moved up by 4: its top stays level with the selected
        // one, and its lower edge ends 8 higher, where the page begins.
        back.node.height = checked ? TAB_HEIGHT : TAB_HEIGHT - TAB_OVERLAP;
        back.node.y = checked ? 0 : TAB_OVERLAP / 2;
        label.node.color = checked ? Ink.text : 0x4a2c18;
        // The selected tab is drawn over its neighbours.
        tab.zIndex = checked ? 1 : 0;
      },
    });
    // Comes after `look` is set. It gives each tab a definite state, with the first one selected.
    toggle.checked = i === 0;
    toggles.set(value, toggle);
  });
  return toggles;
}
