// Whoever can be struck: a figure, a class that decides what it is, and the behaviours that all of its kind have. In the order
// in which they are added they act in each frame; whoever decides for the fighter comes last, when it is initialised.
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
  /** Names of its motions by what it does. */
  motions?: Motions;
  /** A table row with this scale shows it as large as drawn, one with half of it half as large. */
  scale: number;
  /** As drawn. */
  height: number;
  /** On the field, before the scale. */
  radius?: number;
  /** Of the mask, fur or feathers that fly off with the last blow; else they are brown. */
  color?: number;
  /** Drawn beside its place, as who follows another one everywhere. */
  aside?: Point;
}

interface Body {
  root: Node;
  armatureDisplay: Figure;
  hpBarPositionNode: Node;
}

/** Between the head and the bar over it. */
const ABOVE_HEAD = 16;

function body(
  { figure, motions = {}, scale, height, radius = 30, color, aside }: Look,
  type: new () => Character,
): Body {
  const root = new Node('fighter');
  const rootNode = root.attach(new Node('rootNode'));
  Object.assign(rootNode, aside);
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

/** Nothing throws it up; should something try, it shakes. */
export const SOLID_MOTIONS: Motions = { hitAnim: 'hit', gFloatAnim: 'hit', fFloatAnim: 'hit', standUpAnim: 'hit' };

/** Stands where it was put until it is broken. */
export function thing(look: Look, type: new () => Character): Prefab {
  return prefab(() => body(look, type).root);
}

/** How all enemies with legs name their motions; who dies falls over. */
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

/** The hero and whoever looks like her: with a weapon in her hand. */
export function champion(look: Look, type: new () => Character, hpBarPrefab: string): Prefab {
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
