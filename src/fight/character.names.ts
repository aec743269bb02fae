// Roles and their behaviours, which tables, prefabs and managers name by text.
import { type Instances, named } from '../engine/names';
import { ExecuteEffectComponent } from './blows/ExecuteEffectComponent';
import { SkillComponent } from './blows/SkillComponent';
import { BuffComponent } from './buffs/BuffComponent';
import { BattleEffect } from './effects/BattleEffect';
import { Ghost } from './effects/Ghost';
import { RangeTip } from './effects/RangeTip';
import { AltitudeComponent } from './fighters/body/AltitudeComponent';
import { AnimationComponent } from './fighters/body/AnimationComponent';
import { MaterialComponent } from './fighters/body/MaterialComponent';
import { MoveComponent } from './fighters/body/MoveComponent';
import { SkinComponent } from './fighters/body/SkinComponent';
import { SpriteFramsAnimation } from './fighters/body/SpriteFramsAnimation';
import { SpriteSkinComponent } from './fighters/body/SpriteSkinComponent';
import { SpriteWeaponComponent } from './fighters/body/SpriteWeaponComponent';
import { StateComponent } from './fighters/body/StateComponent';
import { WeaponChangeComponent } from './fighters/body/WeaponChangeComponent';
import { Character } from './fighters/Character';
import { CharacterAnimEvent } from './fighters/CharacterAnimEvent';
import { Enemy } from './fighters/foes/Enemy';
import { Hero } from './fighters/hero/Hero';
import { HeroCtrlComponent } from './fighters/hero/HeroCtrlComponent';
import { HeroGlimpse } from './fighters/hero/HeroGlimpse';
import { HeroSlideComponent } from './fighters/hero/HeroSlideComponent';
import { HeroSummon } from './fighters/hero/HeroSummon';
import { Role } from './fighters/Role';
import { BossHpBar } from './hud/BossHpBar';
import { HeroHpBarComponent } from './hud/HeroHpBarComponent';
import { HpBar } from './hud/HpBar';
import { HpBarComponent } from './hud/HpBarComponent';
import { Bullet } from './magic/Bullet';
import { FireUnit } from './magic/FireUnit';
import { MagicTornado } from './magic/MagicTornado';
import { MagicUnit } from './magic/MagicUnit';
import { MagicUnitAnimComp } from './magic/MagicUnitAnimComp';
import { TriggerUnit } from './magic/TriggerUnit';
import { AIBase } from './minds/AIBase';
import { AIWood } from './minds/AIWood';
import { AIBoss } from './minds/enemy/AIBoss';
import { AIChargeAttackEnemy } from './minds/enemy/AIChargeAttackEnemy';
import { AIEnemyNearAttack } from './minds/enemy/AIEnemyNearAttack';
import { AIGuideEnemy } from './minds/enemy/AIGuideEnemy';
import { AIHealRobot } from './minds/enemy/AIHealRobot';
import { AIJumpAttackEnemy } from './minds/enemy/AIJumpAttackEnemy';
import { AITest } from './minds/enemy/AITest';
import { AIThrowEnemy } from './minds/enemy/AIThrowEnemy';
import { AIWeedEnemy } from './minds/enemy/AIWeedEnemy';
import { Boss1 } from './minds/enemy/Boss1';
import { HeroAi } from './minds/hero/HeroAi';
import { HeroSummonAi } from './minds/hero/HeroSummonAi';
import { AICommander } from './minds/teams/AICommander';
import { Trigger } from './script/Trigger';
import { UltSkill01 } from './skills/UltSkill01';
import { UltSkill02 } from './skills/UltSkill02';
import { UltSkill03 } from './skills/UltSkill03';
import { UltSkill04 } from './skills/UltSkill04';
import { UltSkill05 } from './skills/UltSkill05';
import { UltSkill07 } from './skills/UltSkill07';
import { UltSkill08 } from './skills/UltSkill08';
import { UltSkill15 } from './skills/UltSkill15';
import { BattleBarrier } from './things/BattleBarrier';
import { BattleBox } from './things/BattleBox';
import { Prisoner } from './things/Prisoner';
import { SpecialEventCat } from './things/SpecialEventCat';
import { StoryNpc } from './things/StoryNpc';

/**
 * The keys come from shorthand properties, so each is exactly the name under which the class is
 * imported here. Renaming a class together with its import changes the key, and a table, prefab or
 * manager that still uses the old text no longer matches. To keep the old text, write the entry as
 * key and value, such as Hero: NewHero. The classes are read while this module loads, so if an
 * import cycle reaches this line before one of them is defined, loading fails. Importing a class
 * above isn't enough: without a line here it has no name.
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
 * Merges the names into the Classes interface of the engine module, so that its types can know
 * these classes without the engine having to import them. This works only because the file has
 * imports and so is a module itself; in a plain script the block would declare a new module
 * instead. The path has to lead to the same file as the import of named. The block consists of
 * types and leaves nothing at run time, where only the object above counts.
 */
declare module '../engine/names' {
  // The body stays empty because the members come through extends. They are derived from the
  // object above, so a class added there appears here too, and there is no second list to keep in
  // step. If another declaration of Classes inherits the same name with a conflicting type, the
  // compiler reports it.
  interface Classes extends Instances<typeof classesOfCharacter> {}
}
