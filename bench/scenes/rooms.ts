// A room of the battle with fighters at the edges of its floor: ?room=room_stage2&x=300 (how far the camera has gone).

import { Scenery } from '../../src/content/battleScene/rooms/Scenery';
import { getAsset, loadBundle, registerBundle } from '../../src/engine/bundles';
import type { Node } from '../../src/engine/node';
import { Figure } from '../../src/engine/visuals/Figure';

const SPEED = { farground: 0.25, midground: 0.5, foreground: 1.25 };

export default async function rooms(): Promise<Node[]> {
  const search = new URLSearchParams(location.search);
  const camera = Number(search.get('x') ?? 0);
  registerBundle('battleScene', () => import('../../src/content/battleScene'));
  await new Promise<void>((done) => loadBundle('battleScene', () => done()));
  const room = getAsset('battleScene', `prefabs/room/${search.get('room') ?? 'room_stage1'}`, 'prefab')!();
  for (const [name, speed] of Object.entries(SPEED)) room.find(name)!.x = (1 - speed) * camera;
  room.x = -camera;
  void [Figure, Scenery];
  return [room];
}
