// Whoever fights: a figure with a class that decides what it is, and the behaviours that all of them have.
import { ExecuteEffectComponent } from '../../../character/attack/ExecuteEffectComponent';
import { SkillComponent } from '../../../character/attack/SkillComponent';
import { AnimationComponent } from '../../../character/components/AnimationComponent';
import { MoveComponent } from '../../../character/components/MoveComponent';
import { StateComponent } from '../../../character/components/StateComponent';
import { Character } from '../../../character/role/Character';
import { CharacterAnimEvent } from '../../../character/role/CharacterAnimEvent';
import { type Prefab, prefab } from '../../../engine/bundles';
import type { FigureData } from '../../../engine/figure/FigureData';
import { Node } from '../../../engine/node';
import { Figure } from '../../../engine/visuals/Figure';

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

export interface FighterLook {
  figure: FigureData;
  /** Names of its motions by what it does. */
  motions: Motions;
  /** The scale that its usual table row has: in that it is drawn. */
  scale: number;
  /** As drawn. */
  height: number;
  /** On the field, before the scale. */
  radius?: number;
  type?: new () => Character;
}

/** How all enemies with legs name their motions; who dies falls over. */
export const FOE_MOTIONS: Motions = {
  runAnim: 'walk',
  hitAnim: 'hit',
  deadAnim: 'float',
  standUpAnim: 'stand',
  gFloatAnim: 'float',
  fFloatAnim: 'float',
};

export function fighter({ figure, motions, scale, height, radius = 30, type = Character }: FighterLook): Prefab {
  return prefab(() => {
    const root = new Node('fighter');
    const rootNode = root.attach(new Node('rootNode'));
    const spriteNode = rootNode.attach(new Node('spriteNode'));
    const shown = spriteNode.add(Figure, { data: figure });
    root.add(type, { rootNode, spriteNode, figureScale: scale, bodyHeight: height, bodyRadius: radius, ...motions });
    root.add(AnimationComponent, { armatureDisplay: shown, animationEvent: root.add(CharacterAnimEvent) });
    // In this order they act in each frame; whoever decides for the fighter comes last, when it is initialised.
    root.add(StateComponent, {});
    root.add(MoveComponent, {});
    root.add(SkillComponent, {});
    root.add(ExecuteEffectComponent, {});
    shown.play(motions.idleAnim ?? 'idle');
    return root;
  });
}
