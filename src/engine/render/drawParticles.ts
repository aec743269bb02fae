// Moves and draws particles. Their positions exist only here.
import { mix, multiply } from '../colors';
import type { Node } from '../node';
import type { Particles, Range } from '../visuals/Particles';
import type { Pen } from './Pen';
import { multiplyTransforms, newTransform } from './QuadBatch';

interface Particle {
  picture: number;
  age: number;
  life: number;
  x: number;
  y: number;
  speedX: number;
  speedY: number;
  angle: number;
  spin: number;
  startScale: number;
  endScale: number;
}

interface Flock {
  age: number;
  /** Number of particles that are due; the fraction carries over. */
  due: number;
  flying: Particle[];
}

const flocks = new WeakMap<Particles, Flock>();
const own = new Float64Array(6);
const placed = newTransform();

export function drawParticles(particles: Particles, node: Node, pen: Pen): void {
  let flock = flocks.get(particles);
  if (!flock || particles.age < flock.age) {
    flock = { age: 0, due: particles.burst, flying: [] };
    flocks.set(particles, flock);
  }
  move(flock, particles);
  const { quads } = pen;
  quads.light(0, 0, pen.grey);
  for (const one of flock.flying) {
    const picture = particles.pictures[one.picture];
    if (!picture) continue;
    const t = one.age / one.life;
    const scale = one.startScale + (one.endScale - one.startScale) * t;
    const angle = (one.angle * Math.PI) / 180;
    own[0] = Math.cos(angle) * scale;
    own[1] = Math.sin(angle) * scale;
    own[2] = -own[1];
    own[3] = own[0];
    own[4] = one.x;
    own[5] = one.y;
    multiplyTransforms(pen.transform, own, 0, placed);
    const opacity = particles.startOpacity + (particles.endOpacity - particles.startOpacity) * t;
    const color = mix(particles.startColor, particles.endColor, t);
    quads.tint(multiply(node.color, color), (pen.opacity * opacity) / 255, particles.add);
    quads.picture(placed, pen.sheets.region(picture));
  }
}

function move(flock: Flock, particles: Particles): void {
  const dt = particles.age - flock.age;
  flock.age = particles.age;
  const { gravity, duration, playing, rate } = particles;
  for (const one of flock.flying) {
    one.age += dt;
    one.speedX += gravity.x * dt;
    one.speedY += gravity.y * dt;
    one.x += one.speedX * dt;
    one.y += one.speedY * dt;
    one.angle += one.spin * dt;
  }
  flock.flying = flock.flying.filter((one) => one.age < one.life);
  if (!playing) return;
  if (duration === 0 || flock.age <= duration) flock.due += rate * dt;
  for (; flock.due >= 1; flock.due--) flock.flying.push(fresh(particles));
}

function fresh(particles: Particles): Particle {
  const direction = (any(particles.direction) * Math.PI) / 180;
  const speed = any(particles.speed);
  return {
    picture: Math.floor(Math.random() * particles.pictures.length),
    age: 0,
    life: Math.max(any(particles.life), 0.001),
    x: (Math.random() * 2 - 1) * particles.spread.x,
    y: (Math.random() * 2 - 1) * particles.spread.y,
    speedX: Math.cos(direction) * speed,
    speedY: Math.sin(direction) * speed,
    angle: any(particles.startAngle),
    spin: any(particles.spin),
    startScale: any(particles.startScale),
    endScale: any(particles.endScale),
  };
}

function any(range: Range): number {
  return typeof range === 'number' ? range : range[0] + Math.random() * (range[1] - range[0]);
}
