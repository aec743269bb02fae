// Registers the battle classes that are looked up by name: managers, fighters, components, room objects.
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
import { AttackMgr } from './attacks/AttackMgr';
import { ExecuteEffectComponent } from './attacks/ExecuteEffectComponent';
import { SkillComponent } from './attacks/SkillComponent';
import { BuffComponent } from './buffs/BuffComponent';
import { BattleCamera } from './camera/BattleCamera';
import { CtrlPanel } from './controls/CtrlPanel';
import { BattleEffect } from './effects/BattleEffect';
import { BattleEffectMgr } from './effects/BattleEffectMgr';
import { Ghost } from './effects/Ghost';
import { GhostMgr } from './effects/GhostMgr';
import { RangeTip } from './effects/RangeTip';
import { RangeTipMgr } from './effects/RangeTipMgr';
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
import { CampMgr } from './fighters/enemies/CampMgr';
import { Enemy } from './fighters/enemies/Enemy';
import { EnemyBuffMgr } from './fighters/enemies/EnemyBuffMgr';
import { EnemyMgr } from './fighters/enemies/EnemyMgr';
import { RoleDataHelper } from './fighters/enemies/RoleDataHelper';
import { Hero } from './fighters/hero/Hero';
import { HeroCtrlComponent } from './fighters/hero/HeroCtrlComponent';
import { HeroOverlay } from './fighters/hero/HeroOverlay';
import { HeroRing } from './fighters/hero/HeroRing';
import { HeroSlideComponent } from './fighters/hero/HeroSlideComponent';
import { HeroSummon } from './fighters/hero/HeroSummon';
import { Role } from './fighters/Role';
import { ActiveSkillList } from './hud/ActiveSkillList';
import { BattleHelper } from './hud/BattleHelper';
import { BattleTcoList } from './hud/BattleTcoList';
import { BoosHpBarMgr } from './hud/BoosHpBarMgr';
import { BossHpBar } from './hud/BossHpBar';
import { HeroHpBarComponent } from './hud/HeroHpBarComponent';
import { HpBar } from './hud/HpBar';
import { HpBarComponent } from './hud/HpBarComponent';
import { DropItem } from './loot/DropItem';
import { DropItemMgr } from './loot/DropItemMgr';
import { ItemDropMgr } from './loot/ItemDropMgr';
import { Bullet } from './magic/Bullet';
import { BulletMgr } from './magic/BulletMgr';
import { FireUnit } from './magic/FireUnit';
import { MagicTornado } from './magic/MagicTornado';
import { MagicUnit } from './magic/MagicUnit';
import { MagicUnitAnimComp } from './magic/MagicUnitAnimComp';
import { MagicUnitMgr } from './magic/MagicUnitMgr';
import { TriggerUnit } from './magic/TriggerUnit';
import { BattleBarrier } from './objects/BattleBarrier';
import { BattleBarrierMgr } from './objects/BattleBarrierMgr';
import { BattleBox } from './objects/BattleBox';
import { BattleBoxMgr } from './objects/BattleBoxMgr';
import { BattleRescueMgr } from './objects/BattleRescueMgr';
import { Prisoner } from './objects/Prisoner';
import { SpecialEventCat } from './objects/SpecialEventCat';
import { StoryNpc } from './objects/StoryNpc';
import { BattleMgr } from './run/BattleMgr';
import { BattleStatistics } from './run/BattleStatistics';
import { BattleStoryHelper } from './run/BattleStoryHelper';
import { BattleTimer } from './run/BattleTimer';
import { Room } from './run/Room';
import { RoomMgr } from './run/RoomMgr';
import { RoomMgrGuide } from './run/RoomMgrGuide';
import { EnemyWaveMgr } from './script/EnemyWaveMgr';
import { RoomEventExecutor } from './script/RoomEventExecutor';
import { SpecialEventMgr } from './script/SpecialEventMgr';
import { Trigger } from './script/Trigger';
import { TriggerMgr } from './script/TriggerMgr';
import { ActiveSkillMgr } from './skills/ActiveSkillMgr';
import { UltEffect } from './skills/UltEffect';
import { UltEffectPanel } from './skills/UltEffectPanel';
import { UltSkill01 } from './skills/UltSkill01';
import { UltSkill02 } from './skills/UltSkill02';
import { UltSkill03 } from './skills/UltSkill03';
import { UltSkill04 } from './skills/UltSkill04';
import { UltSkill05 } from './skills/UltSkill05';
import { UltSkill07 } from './skills/UltSkill07';
import { UltSkill08 } from './skills/UltSkill08';
import { UltSkill15 } from './skills/UltSkill15';

/**
 * The shorthand makes each key the name of the import, so renaming a class here also renames what
 * it is looked up by. Spelling counts: `BoosHpBarMgr` and `BossHpBar` are separate keys. An entry
 * stands for its own class alone; that of `RangeTip` doesn't bring in `RectRangeTip`. A new class
 * needs both its import and its line here, and a key given twice doesn't compile. The classes are
 * read while this module runs, so each must be defined by then: in a circle of imports, one that
 * isn't yet would throw a `ReferenceError` here.
 */
const table = named({
  AttackMgr,
  ExecuteEffectComponent,
  SkillComponent,
  BuffComponent,
  BattleCamera,
  CtrlPanel,
  DropItem,
  DropItemMgr,
  ItemDropMgr,
  BattleEffect,
  BattleEffectMgr,
  Ghost,
  GhostMgr,
  RangeTip,
  RangeTipMgr,
  AltitudeComponent,
  AnimationComponent,
  MaterialComponent,
  MoveComponent,
  SkinComponent,
  SpriteFramsAnimation,
  SpriteSkinComponent,
  SpriteWeaponComponent,
  StateComponent,
  WeaponChangeComponent,
  Character,
  CharacterAnimEvent,
  CampMgr,
  Enemy,
  EnemyBuffMgr,
  EnemyMgr,
  RoleDataHelper,
  Hero,
  HeroCtrlComponent,
  HeroOverlay,
  HeroRing,
  HeroSlideComponent,
  HeroSummon,
  Role,
  ActiveSkillList,
  BattleHelper,
  BattleTcoList,
  BoosHpBarMgr,
  BossHpBar,
  HeroHpBarComponent,
  HpBar,
  HpBarComponent,
  Bullet,
  BulletMgr,
  FireUnit,
  MagicTornado,
  MagicUnit,
  MagicUnitAnimComp,
  MagicUnitMgr,
  TriggerUnit,
  AIBase,
  AIWood,
  AIBoss,
  AIChargeAttackEnemy,
  AIEnemyNearAttack,
  AIGuideEnemy,
  AIHealRobot,
  AIJumpAttackEnemy,
  AITest,
  AIThrowEnemy,
  AIWeedEnemy,
  Boss1,
  HeroAi,
  HeroSummonAi,
  AICommander,
  BattleMgr,
  BattleStatistics,
  BattleStoryHelper,
  BattleTimer,
  Room,
  RoomMgr,
  RoomMgrGuide,
  EnemyWaveMgr,
  RoomEventExecutor,
  SpecialEventMgr,
  Trigger,
  TriggerMgr,
  ActiveSkillMgr,
  UltEffect,
  UltEffectPanel,
  UltSkill01,
  UltSkill02,
  UltSkill03,
  UltSkill04,
  UltSkill05,
  UltSkill07,
  UltSkill08,
  UltSkill15,
  BattleBarrier,
  BattleBarrierMgr,
  BattleBox,
  BattleBoxMgr,
  BattleRescueMgr,
  Prisoner,
  SpecialEventCat,
  StoryNpc,
});

/**
 * Adds to the types of the names module and leaves nothing behind at run time. The path has to
 * lead to the same module as the import at the top, or the members end up elsewhere or the
 * compiler refuses them. The two halves also reach differently far: these types hold in the whole
 * program as soon as this file is compiled with it, while the call above takes effect only once
 * something has imported this module. Code that uses one of the names can therefore pass the type
 * check and still run too early, before the table has been built.
 */
declare module '../engine/names' {
  // Derived from the table, so the list is kept in one place: a class added or removed above
  // changes the types with it, and no second list can fall behind. `typeof table` is the type of
  // what `named` returns, not of the literal passed to it, so a change to that return type reaches
  // every name here. It has to stay an interface, though its body is empty: declarations of an
  // interface merge, so other files can add tables of their own, while a type alias of the same
  // name would clash. If two tables give one name different types, the compiler reports it.
  interface Classes extends Instances<typeof table> {}
}
