// Skill buttons around the attack button: one for each learned skill, on two arcs, and the ult above.
import { BaseModule } from '../../core/BaseModule';
import { Utils } from '../../core/Utils';
import type { Prefab } from '../../engine/bundles';
import type { Need } from '../../engine/component';
import type { Node, Point } from '../../engine/node';
import { ActiveSkill, type SkillButtonRow } from './ActiveSkill';

/** Angles in degrees around the attack button, from its left side upwards. */
const ARCS = [
  { radius: 170, places: 3, from: 184, step: -39 },
  { radius: 290, places: 4, from: 180, step: -23 },
];

export class ActiveSkillList extends BaseModule {
  skillBtnPrefab!: Need<Prefab>;
  ultBtnPrefab!: Need<Prefab>;
  /** Positions of the attack button and the ult button. */
  middle: Point = { x: 0, y: 0 };
  ultPlace: Point = { x: 0, y: 0 };
  private readonly buttons = new Map<string, Node>();
  private ultBtn: Node | undefined;

  override onLoad(): void {
    this.on('ACTIVE_SKILL_ADDED', (id, level) => {
      const row = Utils.getRootModel('ConfigMgr')?.getActiveSkillConfig(id);
      if (row) this.buttons.set(id, this.addButton(this.skillBtnPrefab, this.nextPlace, id, level, row));
    });
    this.on('ON_SET_ULT_SKILL', (id, level) => {
      const row = Utils.getRootModel('ConfigMgr')?.getUltSkillConfig(id);
      if (!row) return;
      this.ultBtn?.destroy();
      this.ultBtn = this.addButton(this.ultBtnPrefab, this.ultPlace, id, level, row);
    });
  }

  /** Screen position of a skill's button, even before the skill is learned. */
  getPlace(skillId: string): Point {
    return this.node.toScreen(this.buttons.get(skillId) ?? this.nextPlace);
  }

  private addButton(make: Prefab, place: Point, id: string, level: number, row: SkillButtonRow): Node {
    const button = make();
    Object.assign(button, place);
    // Lower buttons are in front, so that their level labels stay visible.
    button.zIndex = -Math.round(place.y);
    this.node.attach(button);
    button.need(ActiveSkill).init(id, level, row);
    return button;
  }

  private get nextPlace(): Point {
    let place = this.buttons.size;
    const arc = place < ARCS[0]!.places ? ARCS[0]! : ARCS[1]!;
    if (arc === ARCS[1]) place -= ARCS[0]!.places;
    const angle = Utils.getRadianByAngle(arc.from + (place % arc.places) * arc.step);
    return { x: this.middle.x + arc.radius * Math.cos(angle), y: this.middle.y + arc.radius * Math.sin(angle) };
  }
}
