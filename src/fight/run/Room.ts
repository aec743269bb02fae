// A room of a stage: layers, bounds and parallax scrolling. Objects are added to it by events on the bus.
import { BaseModule } from '../../core/BaseModule';
import { Define } from '../../core/Define';
import { Utils } from '../../core/Utils';
import type { Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import type { ClipPlayer } from '../../engine/widgets/ClipPlayer';
import type { RoomRow } from '../../tables/stage/RoomConfig';
import type { Role } from '../fighters/Role';
import { loadFieldPrefab } from '../pools/fieldPrefabs';
import type { Trigger } from '../script/Trigger';
import type { UltEffectPanel } from '../skills/UltEffectPanel';
import type { RoomObject } from '../types';

const { CHARACTER, TOP_EFFECT } = Define.STAGE_ROOM_ZINDEX;
/** Cats, chests, cages, drops, and everything that skills throw. */
const HIDDEN_IN_ULTS = ['Trigger', 'BattleBox', 'Prisoner', 'DropItem', 'MagicUnit', 'Bullet'] as const;

export class Room extends BaseModule {
  /** Background of the fight: all layers except the foreground. */
  backdrop: Node | undefined;
  farground: Node | undefined;
  midground: Node | undefined;
  foreground: Node | undefined;
  groundLayer!: Need<Node>;
  charaterLayer!: Need<Node>;
  hpBarLayer!: Need<Node>;
  topEffectLayer!: Need<Node>;
  /** Scroll speed of each layer relative to the ground. */
  fargroundSpeed = 0.1;
  midgroundSpeed = 0.3;
  foregroundSpeed = 3;
  characterMinX = 0;
  characterMaxX = 1340;
  characterMinY = 1000;
  characterMaxY = 1600;
  cameraMinX = 0;
  cameraMaxX = 1440;
  /** Door of some rooms, opened and closed by scripts. */
  doorAnim: ClipPlayer | undefined;
  openAnim = '';
  closeAnim = '';
  /** The scenery, which may still be drawn while the room is set up. */
  land: { whenReady(call: () => void): void } | undefined;
  musicMood = 'forest';
  utlEffectPanel: UltEffectPanel | undefined;
  private readonly placedTriggers: Trigger[] = [];
  private hiddenObjects: Node[] = [];

  override onLoad(): void {
    this.on('ADD_ROLE_TO_ROOM', this.addRoleToRoom);
    this.on('ADD_GROUND_EFFECT_TO_ROOM', (object) => this.put(object, this.groundLayer));
    this.on('ADD_TOP_EFFECT_TO_ROOM', (object) => this.put(object, this.topEffectLayer));
    this.on('ADD_HP_BAR_TO_ROOM', ({ node }) => this.hpBarLayer.attach(node));
    this.on('BATTLE_CAMERA_MOVED', this.onCameraMoved);
    this.on('SHOW_ULT_EFFECT_PANEL', this.showUltEffectPanel);
    this.on('HIDE_ULT_EFFECT_PANEL', this.hideUltEffectPanel);
    this.on('OPEN_ROOM_DOOR', () => this.moveDoor(this.openAnim));
    this.on('CLOSE_ROOM_DOOR', () => this.moveDoor(this.closeAnim));
  }

  get triggers(): Trigger[] {
    return this.placedTriggers.filter(({ node }) => node.valid);
  }

  /** Stops adding objects to this room, because the next one replaces it. */
  close(): void {
    this.offAll();
  }

  whenReady(call: () => void): void {
    if (this.land) this.land.whenReady(call);
    else call();
  }

  addRoleToRoom(role: RoomObject | Role): void {
    this.put(role, this.charaterLayer);
  }

  private put(object: RoomObject, layer: Node): void {
    layer.attach(object.node);
    object.onAddToRoom();
    const trigger = object.node.get('Trigger');
    if (trigger) this.placedTriggers.push(trigger);
  }

  private onCameraMoved(x: number): void {
    if (this.farground) this.farground.x = (1 - this.fargroundSpeed) * x;
    if (this.midground) this.midground.x = (1 - this.midgroundSpeed) * x;
    if (this.foreground) this.foreground.x = (1 - this.foregroundSpeed) * x;
  }

  private moveDoor(clip: string): void {
    if (clip) this.doorAnim?.play(clip);
  }

  /** `barrier;x;y`, joined by "|". "#name" draws a member of a group, the same one for the whole room. */
  initBarrier(barriers: string | undefined, roomConfig: RoomRow, seed: number): void {
    for (const entry of (barriers ?? '').split('|')) {
      const [id = '', x, y] = entry.split(';');
      if (!id) continue;
      const group = id.startsWith('#') ? Utils.getRootModel('ConfigMgr')?.getChildListFromTag(id.slice(1)) : undefined;
      const templateId = group?.[Utils.randomBySeed(seed, 0, group.length - 1)] ?? id;
      const position = { x: Number(x) || 0, y: Number(y) || 0 };
      this.emit('NEW_BATTLE_BARRIER', { templateId, position, roomConfig });
    }
  }

  // The backdrop of an ult hides the scenery; only fighters are in front of it

  initUltEffectPanel(name: string): void {
    loadFieldPrefab(this, 'ult', name, (make) => {
      if (!make) return;
      const panel = make();
      panel.zIndex = TOP_EFFECT - 2;
      panel.active = false;
      this.node.attach(panel);
      this.utlEffectPanel = panel.get('UltEffectPanel');
    });
  }

  private showUltEffectPanel(x: number, facing: number): void {
    this.hiddenObjects = this.charaterLayer.children.filter((node) => HIDDEN_IN_ULTS.some((name) => node.get(name)));
    for (const node of this.hiddenObjects) node.opacity = 0;
    this.charaterLayer.zIndex = TOP_EFFECT - 1;
    this.utlEffectPanel?.show(x, facing);
  }

  private hideUltEffectPanel(): void {
    for (const node of this.hiddenObjects) node.opacity = 255;
    this.hiddenObjects = [];
    this.charaterLayer.zIndex = CHARACTER;
    this.utlEffectPanel?.hide();
  }
}
