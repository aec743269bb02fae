// The field of a battle: the first room, and the hero in it.
import { BaseModule } from '../../../core/BaseModule';
import { getAsset, load } from '../../../engine/bundles';
import { Node } from '../../../engine/node';
import { screenBox } from '../../../engine/screen';
import { Figure } from '../../../engine/visuals/Figure';
import { Scenery } from '../rooms/Scenery';

const ROOM = 'prefabs/room/room_stage1';
const HERO = { figure: 'figures/test_hero_1', motion: 'idle', x: 260, y: 640 };

class BattleField extends BaseModule {
  override onLoad(): void {
    load(this, 'battleScene', ROOM, 'prefab', (_, make) => {
      if (!make) return;
      const room = make();
      this.node.attach(room);
      this.placeHero(room.find('charaterLayer')!);
      room.need(Scenery).whenReady(() => this.emit('BATTLE_ROOM_INITED'));
    });
  }

  private placeHero(layer: Node): void {
    const hero = layer.attach(new Node('hero', { x: HERO.x, y: HERO.y }));
    const figure = hero.add(Figure, { data: getAsset('character', HERO.figure, 'figure') });
    figure.player?.attach('weapon1', getAsset('character', 'figures/weapons', 'figure'), 'weapon1');
    figure.play(HERO.motion);
  }
}

export default () => {
  const canvas = screenBox('Canvas');
  const field = new Node('field');
  field.add(BattleField);
  return [canvas, field];
};
