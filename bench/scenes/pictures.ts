// Pictures of a bundle whose names begin alike: ?bundle=battleScene&names=avatar/
import { allAssets } from '../../src/engine/bundles';
import { Node } from '../../src/engine/node';
import { screen } from '../../src/engine/screen';
import { Fill } from '../../src/engine/visuals/Shape';
import { Sprite } from '../../src/engine/visuals/Sprite';
import { loadBattle } from '../battleContent';

/**
 * Lays the pictures of one bundle out in a grid of three columns over a plain ground. Without a
 * bundle in the query nothing matches, so only the ground is returned.
 */
export default async function pictures(): Promise<Node[]> {
  const search = new URLSearchParams(location.search);
  await loadBattle();
  const ground = new Node('ground', { x: 360, y: 780, width: 720, height: 1600 });
  ground.add(Fill);
  ground.color = 0xbfe0c8;
  const shown = allAssets('picture').filter(
    ({ bundle, path }) => bundle === search.get('bundle') && path.startsWith(search.get('names') ?? ''),
  );
  return [
    ground,
    ...shown.map(({ asset }, i) => {
      // Columns stand at x 120, 360 and 600: i = 4 gives x 360 and y screen.height - 370.
      const node = new Node(asset.name, { x: 120 + (i % 3) * 240, y: screen.height - 130 - Math.floor(i / 3) * 240 });
      node.add(Sprite, { picture: asset }).fit(210, 210);
      return node;
    }),
  ];
}
