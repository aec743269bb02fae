// Roles and their behaviours, which tables, prefabs and managers name by text.
import { type Instances, named } from '../engine/names';
import { AIBase } from './ai/AIBase';
import { AIWood } from './ai/AIWood';
import { AIBoss } from './ai/enemy/AIBoss';
import { AIChargeAttackEnemy } from './ai/enemy/AIChargeAttackEnemy';
import { AIEnemyNearAttack } from './ai/enemy/AIEnemyNearAttack';
import { AIGuideEnemy } from './ai/enemy/AIGuideEnemy';
import { AIHealRobot } from './ai/enemy/AIHealRobot';
import { AIJumpAttackEnemy } from './ai/enemy/AIJumpAttackEnemy';
import { AITest } from './ai/enemy/AITest';
import { AIThrowEnemy } from './ai/enemy/AIThrowEnemy';
import { AIWeedEnemy } from './ai/enemy/AIWeedEnemy';
import { Boss1 } from './ai/enemy/Boss1';
import { HeroAi } from './ai/hero/HeroAi';
import { HeroSummonAi } from './ai/hero/HeroSummonAi';
import { AICommander } from './ai/teams/AICommander';
import { ExecuteEffectComponent } from './attack/ExecuteEffectComponent';
import { SkillComponent } from './attack/SkillComponent';
import { BattleBarrier } from './barriers/BattleBarrier';
import { BuffComponent } from './buffs/BuffComponent';
import { AltitudeComponent } from './components/AltitudeComponent';
import { AnimationComponent } from './components/AnimationComponent';
import { MaterialComponent } from './components/MaterialComponent';
import { MoveComponent } from './components/MoveComponent';
import { SkinComponent } from './components/SkinComponent';
import { SpriteFramsAnimation } from './components/SpriteFramsAnimation';
import { SpriteSkinComponent } from './components/SpriteSkinComponent';
import { SpriteWeaponComponent } from './components/SpriteWeaponComponent';
import { StateComponent } from './components/StateComponent';
import { WeaponChangeComponent } from './components/WeaponChangeComponent';
import { BattleBox } from './enemy/BattleBox';
import { Enemy } from './enemy/Enemy';
import { Prisoner } from './enemy/Prisoner';
import { SpecialEventCat } from './enemy/SpecialEventCat';
import { StoryNpc } from './enemy/StoryNpc';
import { Hero } from './hero/Hero';
import { HeroCtrlComponent } from './hero/HeroCtrlComponent';
import { HeroGlimpse } from './hero/HeroGlimpse';
import { HeroSlideComponent } from './hero/HeroSlideComponent';
import { HeroSummon } from './hero/HeroSummon';
import { BossHpBar } from './hpBar/BossHpBar';
import { HeroHpBarComponent } from './hpBar/HeroHpBarComponent';
import { HpBar } from './hpBar/HpBar';
import { HpBarComponent } from './hpBar/HpBarComponent';
import { Character } from './role/Character';
import { CharacterAnimEvent } from './role/CharacterAnimEvent';
import { Role } from './role/Role';
import { Trigger } from './triggers/Trigger';
import { UltSkill01 } from './ults/UltSkill01';
import { UltSkill02 } from './ults/UltSkill02';
import { UltSkill03 } from './ults/UltSkill03';
import { UltSkill04 } from './ults/UltSkill04';
import { UltSkill05 } from './ults/UltSkill05';
import { UltSkill07 } from './ults/UltSkill07';
import { UltSkill08 } from './ults/UltSkill08';
import { UltSkill15 } from './ults/UltSkill15';
import { Bullet } from './units/Bullet';
import { FireUnit } from './units/FireUnit';
import { MagicTornado } from './units/MagicTornado';
import { MagicUnit } from './units/MagicUnit';
import { MagicUnitAnimComp } from './units/MagicUnitAnimComp';
import { TriggerUnit } from './units/TriggerUnit';
import { BattleEffect } from './visuals/BattleEffect';
import { Ghost } from './visuals/Ghost';
import { RangeTip } from './visuals/RangeTip';

/**
 * The keys are written in shorthand, so each class is entered under its own identifier, and that
 * text is what others look up. Renaming a class here therefore changes the name that tables and
 * prefabs must use; odd spellings such as `SpriteFramsAnimation` belong to it too.
 * `Character.initAiComponent`, for example, turns 'AIBoss|200|300' into the name 'AIBoss' and asks
 * for a component of that name, and falls back to 'AIBase' when the text is empty. A new behaviour
 * needs both its import and an entry in this list.
 */
export const classesOfCharacter = named({
  AIBase,
  AIBoss,
  AIChargeAttackEnemy,
  AICommander,
  AIEnemyNearAttack,
  AIGuideEnemy,
  AIHealRobot,
  AIJumpAttackEnemy,
  AITest,
  AIThrowEnemy,
  AIWeedEnemy,
  AIWood,
  Boss1,
  HeroAi,
  HeroSummonAi,
  Role,
  Character,
  CharacterAnimEvent,
  AnimationComponent,
  SpriteFramsAnimation,
  StateComponent,
  MoveComponent,
  AltitudeComponent,
  Hero,
  HeroCtrlComponent,
  HeroGlimpse,
  HeroSlideComponent,
  SkillComponent,
  ExecuteEffectComponent,
  BuffComponent,
  BattleEffect,
  HeroSummon,
  Enemy,
  BattleBox,
  Prisoner,
  StoryNpc,
  SpecialEventCat,
  HpBar,
  BossHpBar,
  HpBarComponent,
  HeroHpBarComponent,
  MaterialComponent,
  SkinComponent,
  WeaponChangeComponent,
  SpriteWeaponComponent,
  SpriteSkinComponent,
  Trigger,
  RangeTip,
  UltSkill01,
  UltSkill02,
  UltSkill03,
  UltSkill04,
  UltSkill05,
  UltSkill07,
  UltSkill08,
  UltSkill15,
  BattleBarrier,
  Bullet,
  MagicUnit,
  FireUnit,
  TriggerUnit,
  MagicTornado,
  MagicUnitAnimComp,
  Ghost,
});

/**
 * Adds to the `Classes` interface of the names module by declaration merging. This exists for the
 * type checker only and leaves nothing at run time; the entry in the object above is what counts
 * there. Other folders can extend the same interface in the same way, but one name must not stand
 * for two different types, or the merged interface no longer compiles.
 */
declare module '../engine/names' {
  // The members come from the object above, so a class added there is known here by name without a
  // second list to maintain. The body can stay empty, because `extends` brings them all.
  interface Classes extends Instances<typeof classesOfCharacter> {}
}
