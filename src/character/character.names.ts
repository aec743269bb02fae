// Roles and their behaviours, which tables, prefabs and managers name by text.
import { type Instances, named } from '../engine/names';
import { ExecuteEffectComponent } from './attack/ExecuteEffectComponent';
import { SkillComponent } from './attack/SkillComponent';
import { AltitudeComponent } from './components/AltitudeComponent';
import { AnimationComponent } from './components/AnimationComponent';
import { MoveComponent } from './components/MoveComponent';
import { SpriteFramsAnimation } from './components/SpriteFramsAnimation';
import { StateComponent } from './components/StateComponent';
import { Hero } from './hero/Hero';
import { HeroCtrlComponent } from './hero/HeroCtrlComponent';
import { HeroSlideComponent } from './hero/HeroSlideComponent';
import { Character } from './role/Character';
import { CharacterAnimEvent } from './role/CharacterAnimEvent';
import { Role } from './role/Role';
import { BattleEffect } from './visuals/BattleEffect';

export const classesOfCharacter = named({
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
  HeroSlideComponent,
  SkillComponent,
  ExecuteEffectComponent,
  BattleEffect,
});

declare module '../engine/names' {
  interface Classes extends Instances<typeof classesOfCharacter> {}
}
