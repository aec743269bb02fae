// Story of the tutorial: masked enemies surround a girl. They run away when the hero arrives, and the girl turns to the
// hero.
import { prefab } from '../../../../engine/bundles';
import type { FigureData } from '../../../../engine/figure/FigureData';
import { Node } from '../../../../engine/node';
import { Figure } from '../../../../engine/visuals/Figure';
import { AnimationComponent } from '../../../../fight/fighters/body/AnimationComponent';
import { StoryNpc } from '../../../../fight/objects/StoryNpc';
import { GuideStoryTrigger } from '../../../../fight/script/GuideStoryTrigger';
import { TriggerAnimationEvents } from '../../../../fight/script/TriggerAnimationEvents';
import { TriggerGuideStoryEvents } from '../../../../fight/script/TriggerGuideStoryEvents';
import mask from '../../../character/figures/enemy_mask_boxing';
import girl from '../../../character/figures/npc_girl';
import { actor } from '../../families/actor';
import { GATE, GATE_CLIPS } from '../../families/gate';

/** Distance of each enemy from the girl, and how far they run. */
const MASKS = [-150, -240];
const FLIGHT = -700;

/**
 * Builds one story character. The figure hangs two nodes below the root, and StoryNpc gets both
 * inner nodes, so it can act on them while the root keeps the character's place.
 */
function npc(parent: Node, name: string, x: number, data: FigureData): StoryNpc {
  const root = parent.attach(new Node(name, { x }));
  const rootNode = root.attach(new Node('rootNode'));
  const spriteNode = rootNode.attach(new Node('spriteNode'));
  const armatureDisplay = spriteNode.add(Figure, { data });
  root.add(AnimationComponent, { armatureDisplay });
  return root.add(StoryNpc, { rootNode, spriteNode });
}

export default prefab(() => {
  // The actor starts without parts or clips; both are added by hand below.
  const { root, spriteNode, animation } = actor('trigger', {}, {});
  // The gate is an actor of its own, so its clips play independently of the story's.
  const gate = actor('gate', GATE, GATE_CLIPS);
  gate.root.x = -300;
  root.attach(gate.root);
  // One parent for all enemies lets a single track move the whole group and keep their spacing.
  const masks = spriteNode.attach(new Node('masks'));
  const enemyList = MASKS.map((x, i) => npc(masks, `mask${i}`, x, mask));
  const npcGirl = npc(spriteNode, 'girl', 0, girl);
  // The group waits until 0.6, when the walk animation starts, then covers 700 to the left in 1.4
  // seconds. The enemy at -150 thus ends at -850.
  const flight = {
    x: [
      [0.6, 0],
      [2, FLIGHT],
    ],
  } as const;
  animation.clips = {
    guide_story_idle: { length: 1, plays: 0 },
    guide_story: {
      length: 2.4,
      events: [
        [0.6, 'enemyPlayAnim|walk'],
        [1.4, 'girlChangeTurnLeft'],
        [1.4, 'girlPlayAnim|idle'],
      ],
      tracks: { masks: flight },
    },
  };
  const moveGuide = gate.animation;
  root.add(TriggerAnimationEvents, { animation });
  // The receiver gets the clip events, such as 'enemyPlayAnim|walk', and so needs the girl and the
  // enemies at hand.
  animation.receiver = root.add(TriggerGuideStoryEvents, { npcGirl, enemyList, moveGuide });
  root.add(GuideStoryTrigger, { animation, moveGuide });
  return root;
});
