// Prefabs of everything that can be attacked: figure, main class and behaviours. Behaviours run in the order in which
// they are added. The AI comes last: it is added when the fighter is initialised.
import { type Prefab, prefab } from '../../../engine/bundles';
import type { FigureData } from '../../../engine/figure/FigureData';
import { Node, type Point } from '../../../engine/node';
import { Figure } from '../../../engine/visuals/Figure';
import { ExecuteEffectComponent } from '../../../fight/attacks/ExecuteEffectComponent';
import { SkillComponent } from '../../../fight/attacks/SkillComponent';
import { DragonBoneGhost } from '../../../fight/effects/DragonBoneGhost';
import { RangeTipComponent } from '../../../fight/effects/RangeTipComponent';
import { AnimationComponent } from '../../../fight/fighters/body/AnimationComponent';
import { MaterialComponent } from '../../../fight/fighters/body/MaterialComponent';
import { MoveComponent } from '../../../fight/fighters/body/MoveComponent';
import { SkinComponent } from '../../../fight/fighters/body/SkinComponent';
import { StateComponent } from '../../../fight/fighters/body/StateComponent';
import { WeaponChangeComponent } from '../../../fight/fighters/body/WeaponChangeComponent';
import type { Character } from '../../../fight/fighters/Character';
import { CharacterAnimEvent } from '../../../fight/fighters/CharacterAnimEvent';
import { AttackWarning } from '../../../fight/fighters/enemies/AttackWarning';
import { DistanceShade } from '../../../fight/fighters/enemies/DistanceShade';
import { Enemy } from '../../../fight/fighters/enemies/Enemy';
import { HeroHpBarComponent } from '../../../fight/hud/HeroHpBarComponent';
import { HpBarComponent } from '../../../fight/hud/HpBarComponent';
import weapons from '../figures/weapons';

type Motions = Partial<
  Pick<
    Character,
    | 'runAnim'
    | 'idleAnim'
    | 'walkAnim'
    | 'hitAnim'
    | 'deadAnim'
    | 'slideAnim'
    | 'standUpAnim'
    | 'gFloatAnim'
    | 'fFloatAnim'
    | 'pursueAnim'
  >
>;

interface Look {
  figure: FigureData;
  /** Motion for each action, if its name differs from the default. */
  motions?: Motions;
  /** The scale in `CharacterConfig` that shows the figure at its drawn size. */
  scale: number;
  /** Height of the figure at its drawn size. */
  height: number;
  /** Radius on the field, before scaling. */
  radius?: number;
  /** Colour of the splinters when it dies; brown by default. */
  color?: number;
  /** Offset of the figure from its position. */
  offset?: Point;
}

interface Body {
  root: Node;
  armatureDisplay: Figure;
  hpBarPositionNode: Node;
}

/** Distance between the head and the health bar. */
const ABOVE_HEAD = 16;

function body(
  { figure, motions = {}, scale, height, radius = 30, color, offset }: Look,
  type: new () => Character,
): Body {
  const root = new Node('fighter');
  const rootNode = root.attach(new Node('rootNode'));
  Object.assign(rootNode, offset);
  const spriteNode = rootNode.attach(new Node('spriteNode'));
  const hpBarPositionNode = rootNode.attach(new Node('hpBarPositionNode'));
  hpBarPositionNode.y = height + ABOVE_HEAD;
  const armatureDisplay = spriteNode.add(Figure, { data: figure });
  root.add(type, {
    rootNode,
    spriteNode,
    figureScale: scale,
    bodyHeight: height,
    bodyRadius: radius,
    ...(color && { color }),
    ...motions,
  });
  root.add(AnimationComponent, { armatureDisplay, animationEvent: root.add(CharacterAnimEvent) });
  root.add(StateComponent, {});
  root.add(ExecuteEffectComponent, {});
  armatureDisplay.play(motions.idleAnim ?? 'idle');
  return { root, armatureDisplay, hpBarPositionNode };
}

/** For objects that can't be launched: they only shake. */
export const FIXED_MOTIONS: Motions = { hitAnim: 'hit', gFloatAnim: 'hit', fFloatAnim: 'hit', standUpAnim: 'hit' };

/** Object that never moves, such as a chest or a cage. */
export function fixedObject(look: Look, type: new () => Character): Prefab {
  return prefab(() => body(look, type).root);
}

/** Motions of all enemies that move. They die with `float`, unless they have a motion for it. */
const ENEMY_MOTIONS: Motions = {
  runAnim: 'walk',
  hitAnim: 'hit',
  deadAnim: 'float',
  standUpAnim: 'stand',
  gFloatAnim: 'float',
  fFloatAnim: 'float',
};

export function enemy(look: Look): Prefab {
  return prefab(() => {
    const { root, armatureDisplay, hpBarPositionNode } = body(
      { ...look, motions: { ...ENEMY_MOTIONS, ...look.motions } },
      Enemy,
    );
    root.add(MoveComponent, {});
    root.add(SkillComponent, {});
    root.add(RangeTipComponent, {});
    root.add(HpBarComponent, { hpBarPositionNode });
    root.add(MaterialComponent, { armatureDisplay });
    root.add(DistanceShade, {});
    root.add(AttackWarning, {});
    return root;
  });
}

/** The hero, or her summoned double. Both carry a weapon. */
export function hero(look: Look, type: new () => Character, hpBarPrefab: string): Prefab {
  return prefab(() => {
    const { root, armatureDisplay, hpBarPositionNode } = body(look, type);
    root.add(MoveComponent, {});
    root.add(SkillComponent, {});
    root.add(HeroHpBarComponent, { hpBarPositionNode, hpBarPrefab });
    root.add(SkinComponent, { armatureDisplay });
    root.add(DragonBoneGhost, {});
    root.add(MaterialComponent, { armatureDisplay });
    root.add(WeaponChangeComponent, { armatureDisplay, weaponDisplay: weapons });
    return root;
  });
}

export const HERO_MOTIONS: Motions = {
  runAnim: 'walk',
  hitAnim: 'hit',
  gFloatAnim: 'float',
  fFloatAnim: 'float',
  pursueAnim: 'slide',
};
