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

interface EmitterState {
  age: number;
  /** Number of particles that are due; the fraction carries over. */
  due: number;
  flying: Particle[];
}

/**
 * Weak keys, so that the flying particles are dropped together with the Particles they belong to.
 */
const emitters = new WeakMap<Particles, EmitterState>();
const own = new Float64Array(6);
const placed = newTransform();

export function drawParticles(particles: Particles, node: Node, pen: Pen): void {
  let emitter = emitters.get(particles);
  // An age that runs backwards means a restart: the old particles vanish and the burst is due
  // again.
  if (!emitter || particles.age < emitter.age) {
    // Starts at age 0 and not at the current one, so the first move covers all the time so far.
    // With burst 3, rate 10 and age 0.5, 3 + 5 = 8 particles are created at once.
    emitter = { age: 0, due: particles.burst, flying: [] };
    emitters.set(particles, emitter);
  }
  move(emitter, particles);
  const { quads } = pen;
  quads.light(0, 0, pen.grey);
  for (const one of emitter.flying) {
    const picture = particles.pictures[one.picture];
    // With an empty list of pictures, createParticle picks index 0, which finds nothing here.
    if (!picture) continue;
    // Stays from 0 to below 1: createParticle keeps `life` at 0.001 or more, and move has removed
    // each particle whose age reached it.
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
    // Particle opacities run from 0 to 255, pen opacity from 0 to 1.
    quads.tint(multiply(node.color, color), (pen.opacity * opacity) / 255, particles.add);
    quads.picture(placed, pen.sheets.region(picture));
  }
}

function move(emitter: EmitterState, particles: Particles): void {
  const dt = particles.age - emitter.age;
  emitter.age = particles.age;
  const { gravity, duration, playing, rate } = particles;
  for (const one of emitter.flying) {
    one.age += dt;
    one.speedX += gravity.x * dt;
    one.speedY += gravity.y * dt;
    one.x += one.speedX * dt;
    one.y += one.speedY * dt;
    one.angle += one.spin * dt;
  }
  // Runs before new particles are added, so that those start at age 0 and are drawn once where
  // they were created.
  emitter.flying = emitter.flying.filter((one) => one.age < one.life);
  // Stopping ends only the supply; particles in the air fly on until their life is over.
  if (!playing) return;
  // A duration of 0 means without end.
  if (duration === 0 || emitter.age <= duration) emitter.due += rate * dt;
  // With 2.6 due, two particles are created and 0.6 waits for the next frame.
  for (; emitter.due >= 1; emitter.due--) emitter.flying.push(createParticle(particles));
}

function createParticle(particles: Particles): Particle {
  const direction = (randomIn(particles.direction) * Math.PI) / 180;
  const speed = randomIn(particles.speed);
  return {
    picture: Math.floor(Math.random() * particles.pictures.length),
    age: 0,
    life: Math.max(randomIn(particles.life), 0.001),
    x: (Math.random() * 2 - 1) * particles.spread.x,
    y: (Math.random() * 2 - 1) * particles.spread.y,
    speedX: Math.cos(direction) * speed,
    speedY: Math.sin(direction) * speed,
    angle: randomIn(particles.startAngle),
    spin: randomIn(particles.spin),
    startScale: randomIn(particles.startScale),
    endScale: randomIn(particles.endScale),
  };
}

function randomIn(range: Range): number {
  return typeof range === 'number' ? range : range[0] + Math.random() * (range[1] - range[0]);
}
