// Changes properties of particle systems below this node by their path, for clips and scripts.
import { Component } from '../../engine/component';
import { log } from '../../engine/log';
import { Particles } from '../../engine/visuals/Particles';

export class ParticleController extends Component {
  getParticle(path: string): Particles | undefined {
    const node = this.node.find(path);
    if (!node) log.error('Set particle value error: no path', path, this.node.name);
    return node?.get(Particles);
  }

  setValue(path: string, property: string, value: unknown): void {
    const particles = this.getParticle(path);
    if (particles) Object.assign(particles, { [property]: value });
  }

  setVec2Value(path: string, property: string, x: number, y: number): void {
    this.setValue(path, property, { x, y });
  }

  setVec3Value(path: string, property: string, x: number, y: number, z: number): void {
    this.setValue(path, property, { x, y, z });
  }

  /** A colour, each part from 0 to 255; `startColor` sets `startOpacity` too. */
  setVec4Value(path: string, property: string, r: number, g: number, b: number, a: number): void {
    const particles = this.getParticle(path);
    if (!particles) return;
    Object.assign(particles, { [property]: (r << 16) | (g << 8) | b, [property.replace('Color', 'Opacity')]: a });
  }
}
