// What a person sees of a fight, looked up in the game. He cannot change anything here.
import { GuideMaskPanel } from '../../src/activities/guide/GuideMaskPanel';
import { ActiveSkill } from '../../src/battle/hud/ActiveSkill';
import { GoTip } from '../../src/battle/hud/GoTip';
import type { BattleMgr } from '../../src/battle/run/BattleMgr';
import type { RoomMgr } from '../../src/battle/run/RoomMgr';
import { Enemy } from '../../src/character/enemy/Enemy';
import type { Hero } from '../../src/character/hero/Hero';
import { Trigger } from '../../src/character/triggers/Trigger';
import { RangeTip } from '../../src/character/visuals/RangeTip';
import { Utils } from '../../src/core/Utils';
import { director } from '../../src/engine/director';
import type { Node, Point } from '../../src/engine/node';
import { Label } from '../../src/engine/visuals/Label';

/** Half of a body on the ground: whoever stands so far outside of a mark is safe. */
const BODY = { x: 40, y: 20 };

export class FightView {
  get manager(): BattleMgr | undefined {
    return Utils.getRootModel('BattleField', 'BattleMgr');
  }

  get rooms(): RoomMgr | undefined {
    return Utils.getRootModel('BattleField', 'RoomMgr');
  }

  get hero(): Hero | undefined {
    return this.rooms?.hero as Hero | undefined;
  }

  /** Chests and cages too. The nearest first; a step across the field is as long as two along it. */
  foes(): Enemy[] {
    const { hero, rooms } = this;
    if (!hero || !rooms?.currRoom) return [];
    const away = ({ node }: Enemy) => Math.hypot(node.x - hero.node.x, 2 * (node.y - hero.node.y));
    return rooms.currRoom.node
      .getAllBelow(Enemy)
      .filter((one) => one.node.running && !one.isDead())
      .sort((a, b) => away(a) - away(b));
  }

  /** The way out of a mark on the floor in which the hero stands. */
  wayOutOfMark(): Point | undefined {
    const { hero, rooms } = this;
    const marks = hero ? (rooms?.currRoom?.node.getAllBelow(RangeTip) ?? []) : [];
    for (const { node, spriteNode } of marks) {
      if (!node.running) continue;
      const at = spriteNode.fromWorld(hero!.node.toWorld());
      const left = {
        x: spriteNode.width / 2 + BODY.x - Math.abs(at.x),
        y: spriteNode.height / 2 + BODY.y - Math.abs(at.y),
      };
      if (left.x <= 0 || left.y <= 0) continue;
      const out = left.x < left.y ? { x: Math.sign(at.x) || 1, y: 0 } : { x: 0, y: Math.sign(at.y) || 1 };
      const from = spriteNode.toWorld();
      const to = spriteNode.toWorld(out);
      return { x: to.x - from.x, y: to.y - from.y };
    }
    return undefined;
  }

  /** Where the arrow sends the hero: aside, or to what it stands over. */
  wayOfArrow(): Point | undefined {
    const { hero } = this;
    const arrow = director.root.getAllBelow(GoTip)[0];
    if (!hero || !arrow) return undefined;
    if (arrow.aside.running) return { x: arrow.aside.scaleX, y: 0 };
    if (!arrow.down.running) return undefined;
    const tip = arrow.down.toScreen();
    const off = ({ node }: Trigger) => Math.abs(node.toScreen().x - tip.x);
    const below = director.root.getAllBelow(Trigger).filter(({ conditionList }) => conditionList.length > 0);
    const goal = below.sort((a, b) => off(a) - off(b))[0];
    return goal && { x: goal.node.x - hero.node.x, y: goal.node.y - hero.node.y };
  }

  /** Their buttons; those that can be cast shine. */
  skills(): ActiveSkill[] {
    return director.root.getAllBelow(ActiveSkill);
  }

  /** Where the guide's finger points. */
  finger(): Point | undefined {
    const shown = director.root.getAllBelow(GuideMaskPanel).find(({ fingerNode }) => fingerNode.running);
    return shown?.mask.toScreen();
  }

  // For whoever has to find out why nothing goes on

  /** Changes whenever the fight has come a little further. */
  progress(): string {
    const { rooms } = this;
    if (!rooms) return director.scene;
    const foes = rooms.currRoom?.node.getAllBelow(Enemy).map(({ hp }) => hp) ?? [];
    const waits = director.root.getAllBelow(Trigger).map(({ isTriggerOver }) => isTriggerOver);
    const panels = director.root.children.map(({ name }) => name);
    return [rooms.currRoomId, rooms.state, foes, waits, panels].join();
  }

  /** What everybody waits for. */
  describe(): string {
    const { manager, rooms, hero } = this;
    if (!manager || !rooms) return `scene ${director.scene}, no battle`;
    const place = ({ x, y }: Node) => `${Math.round(x)},${Math.round(y)}`;
    const foes = rooms.currRoom?.node.getAllBelow(Enemy) ?? [];
    const triggers = director.root.getAllBelow(Trigger);
    const labels = director.root.getAllBelow(Label).filter(({ node, text }) => node.running && text !== '');
    return [
      `stage ${rooms.stageIndex}, room ${rooms.currRoomId}, ${rooms.state}; paused ${manager.isPause}, over ${manager.isOver}`,
      `hero ${hero?.state} ${hero?.hp} hp at ${hero && place(hero.node)}`,
      `control ${director.root.find('CtrlPanel')?.get('CtrlPanel')?.canCtrl}, arrow ${JSON.stringify(this.wayOfArrow())}`,
      `foes ${foes.map(({ templateId, hp, state, node }) => `${templateId} ${hp} ${state} ${place(node)}`).join('; ')}`,
      `triggers ${triggers.map(({ triggerId, isTriggerOver, node }) => `${triggerId || 'script'} ${isTriggerOver} ${place(node)}`).join('; ')}`,
      `waves over ${Utils.getRootModel('EnemyWaveMgr')?.isAllWaveOver()}, script over ${manager.node.get('RoomEventExecutor')?.isExeOver()}`,
      `foes clear ${manager.node.get('EnemyMgr')?.isEnemyClear()}, triggered ${manager.node.get('TriggerMgr')?.isAllTriggered()}`,
      `chests opened ${Utils.getRootModel('BattleBoxMgr')?.isAllOpened()}, folk freed ${Utils.getRootModel('BattleRescueMgr')?.isAllRescued()}`,
      `open ${director.root.children.map(({ name }) => name).join(' ')}`,
      `reads ${labels.map(({ text }) => text).join(' | ')}`,
    ].join('\n');
  }
}
