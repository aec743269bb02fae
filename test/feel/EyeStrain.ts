// Measures strain on the eyes: screen shake, camera drift, flashes and the number of damage numbers.
import { director } from '../../src/engine/director';
import type { BattleCamera } from '../../src/fight/camera/BattleCamera';
import { BattleNumTip } from '../../src/fight/effects/BattleNumTip';
import { Measure, type Measured, mostInASecond } from './Measure';

const STRONG = 10;
/** Increase of a full-screen light's opacity (0 to 255) that counts as a flash. */
const BRIGHTER = 60;

export class EyeStrain extends Measure {
  private readonly shakes: number[] = [];
  private readonly ultShakes: number[] = [];
  private readonly flashes: number[] = [];
  private isUlt = false;
  private numbers = 0;
  private drift = 0;
  /** Lowest opacity of the light since the last flash. */
  private darkest = 0;

  override onLoad(): void {
    this.on('SHAKE_SCREEN', (strength) => {
      if (Math.abs(strength) >= STRONG) (this.isUlt ? this.ultShakes : this.shakes).push(this.now);
    });
    this.on('ON_CAST_ULT_SKILL', () => {
      this.isUlt = true;
    });
    this.on('ULT_SKILL_END', () => {
      this.isUlt = false;
    });
  }

  override animate(): void {
    const field = director.root.find('BattleField');
    if (!field) return;
    const numbers = field.getAllBelow(BattleNumTip).filter(({ isSeen }) => isSeen).length;
    this.numbers = Math.max(this.numbers, numbers);
    this.watchCamera();
    this.watchLight();
  }

  /** Measures how far the camera has drifted from the hero, except at the ends of the room. */
  private watchCamera(): void {
    const camera = director.root.find('BattleCamera')?.get('BattleCamera') as BattleCamera | undefined;
    const { hero } = this;
    if (!camera?.canFollow || hero?.state !== 'idle' || this.now - (this.shakes.at(-1) ?? 0) < 2) return;
    const { cameraFollowRange: range, cameraMinX, cameraMaxX } = camera;
    const kept = hero.node.x - camera.followOffset;
    const least = Math.min(Math.max(kept - range, cameraMinX), cameraMaxX);
    const most = Math.max(Math.min(kept + range, cameraMaxX), cameraMinX);
    // The last value counts, because a weak shake may still be moving the camera.
    this.drift = Math.max(least - camera.node.x, camera.node.x - most, 0);
  }

  private watchLight(): void {
    const red = director.root.find('RedHud/flash');
    const light = red?.running ? red.opacity : 0;
    if (light > this.darkest + BRIGHTER) {
      this.flashes.push(this.now);
      this.darkest = light;
    } else this.darkest = Math.min(this.darkest, light);
  }

  results(): Measured[] {
    return [
      { what: 'strong shakes in the worst second', value: mostInASecond(this.shakes), unit: '', limit: 6 },
      { what: 'strong shakes in an ultimate skill', value: mostInASecond(this.ultShakes), unit: '', limit: 8 },
      { what: 'camera drift after shakes', value: this.drift, unit: '', limit: 0 },
      { what: 'simultaneous damage numbers', value: this.numbers, unit: '', limit: 20 },
      { what: 'screen flashes in the worst second', value: mostInASecond(this.flashes), unit: '', limit: 3 },
    ];
  }
}
