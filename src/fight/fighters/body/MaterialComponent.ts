// Glow and outline of a fighter's figure: golden with super armour, red before an attack, and a flash when hit. The
// red warns players in a crowd, which hides the telegraphs on the ground.
import { Define } from '../../../core/Define';
import type { Need } from '../../../engine/component';
import type { Figure } from '../../../engine/visuals/Figure';
import type { AttackParams } from '../../types';
import type { Character } from '../Character';
import type { Role } from '../Role';
import { RoleComponent } from '../RoleComponent';

const ENEMY = { glow: 0xfff4d6, glowStrength: 0 };
/** Same red as the numbers of her damage. */
const HERO = { glow: 0xff5a3c, glowStrength: 0 };
const SUPER_ARMOR = { glow: 0xffc440, glowStrength: 0.35 };
const BEFORE_ATTACK = { glow: 0xff3a20, glowStrength: 0.35 };
/** Outline during the flash, which makes the figure's own outline too pale. */
const FLASH_OUTLINE = { color: 0x3a2a35, width: 3 };
const WARNING = { color: 0xff2a1a, width: 6 };
/** Strength of the flash, and its seconds at full strength and while fading. More than `shared` targets flash less. */
const HIT_FLASH = { light: 0.48, stays: 0.025, fades: 0.05, shared: 3 };

export class MaterialComponent extends RoleComponent<Character> {
  armatureDisplay!: Need<Figure>;
  private light = 0;
  private lightLeft = 0;

  protected override onInitRole(): void {
    this.lightLeft = 0;
  }

  protected override registMessage(): void {
    this.onMessage('ON_BE_HIT', this.onBeHit);
    this.onMessage('SUPER_ARMOR_TIME_CHANGED', this.checkMaterial);
    this.onMessage('ON_SUPER_ARMOR_CHANGED', this.checkMaterial);
    this.onMessage('ON_RANGE_TIP_CHANGED', this.checkMaterial);
    this.onMessage('ON_ADD_TO_ROOM', this.checkMaterial);
  }

  private onBeHit(_attacker: Role, { targetList }: AttackParams): void {
    this.light = HIT_FLASH.light * Math.sqrt(Math.min(1, HIT_FLASH.shared / targetList.length));
    this.lightLeft = HIT_FLASH.stays + HIT_FLASH.fades;
    this.checkMaterial();
  }

  /** Also ends the flash while the fight is paused. */
  override update(dt: number): void {
    if (this.lightLeft <= 0) return;
    this.lightLeft -= dt;
    this.checkMaterial();
  }

  private getLook(): { glow: number; glowStrength: number } {
    const { role } = this;
    if (role.hasRangeTip) return BEFORE_ATTACK;
    if (role.isSuperArmorEffect()) return SUPER_ARMOR;
    return role.group === Define.ROLE_GROUP.HERO ? HERO : ENEMY;
  }

  private checkMaterial(): void {
    const { role } = this;
    const look = this.getLook();
    const figure = Object.assign(this.armatureDisplay, look);
    const light = this.light * Math.min(1, this.lightLeft / HIT_FLASH.fades);
    figure.glowStrength = Math.max(look.glowStrength, light);
    if (role.hasRangeTip) figure.rim = WARNING;
    else if (light > 0.2 && role.group !== Define.ROLE_GROUP.HERO) figure.rim = FLASH_OUTLINE;
    else if (figure.rim === WARNING || figure.rim === FLASH_OUTLINE) figure.rim = undefined;
  }
}
