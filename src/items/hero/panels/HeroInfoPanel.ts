// Hero panel: fight power, properties, worn and unworn equipment, and buttons for levels and skills.
import type { EquipmentBoxType } from '../../../core/GameEnum';
import { GlobalEvent } from '../../../core/GlobalEvent';
import { Utils } from '../../../core/Utils';
import type { Need } from '../../../engine/component';
import type { Node } from '../../../engine/node';
import type { Label } from '../../../engine/visuals/Label';
import { strengthOf } from '../../../fight/fighters/hero/strengthOf';
import type { ScrollList } from '../../../ui/kit';
import { openAbove } from '../../../ui/openAbove';
import { UiComponent } from '../../../ui/UiComponent';
import type { ChangeNumLabel } from '../../../ui/widgets/ChangeNumLabel';
import type { PieceTile } from '../../equipment/panels/PieceTile';
import type { HeroProperties } from '../../types';

/**
 * Shows the current hero's strength, level and unworn equipment, and redraws them on global
 * events. A level-up repeats only the figures through showHero, while an equipment change runs
 * refresh, which also refills the list and sets the empty mark. A third event opens the choice
 * overlay and keeps the piece as pending until a box is picked or the overlay is closed. Each
 * redraw of the figures closes that overlay as well, so a pending piece doesn't outlive a level-up
 * or an equipment change.
 */
const SHORT_FROM = 100_000;

export class HeroInfoPanel extends UiComponent {
  fightPoint!: Need<ChangeNumLabel>;
  attack!: Need<Label>;
  defence!: Need<Label>;
  maxHp!: Need<Label>;
  level!: Need<Label>;
  /** Unworn equipment. */
  list!: Need<ScrollList>;
  emptyMark!: Need<Node>;
  /** Overlay for choosing which ornament to replace. */
  choice!: Need<Node>;
  choiceButtons!: Need<Node>;
  /** The new ornament. */
  choiceTile!: Need<PieceTile>;
  private heroData: HeroProperties | undefined;
  private pending: string | undefined;

  override onLoad(): void {
    this.fightPoint.format = (power) => `战力: ${Utils.getNumStrWithUnit(power, 1, SHORT_FROM)}`;
    GlobalEvent.on('HERO_LEVEL_UP', this.showHero, this);
    GlobalEvent.on('UPDATE_HERO_EQUIPMENT', this.refresh, this);
    GlobalEvent.on('EQUIPMENT_SET_POSITION', this.onSetPosition, this);
  }

  override onDestroy(): void {
    // Removes the three listeners at once, since each was registered with this panel as its owner.
    GlobalEvent.offOwner(this);
  }

  override onInit(): void {
    // Shows the first value at once; later changes are animated.
    this.fightPoint.reset();
    this.refresh();
  }

  /** Scrolls down and back, to show that the list continues. */
  override onOpened(): void {
    this.list.scroll.scrollToBottom(0.05);
    // The way back starts after the same 0.05 seconds that the scroll down takes.
    this.scheduleOnce(this.scrollBack, 0.05);
  }

  private scrollBack(): void {
    this.list.scroll.scrollToTop(0.1);
  }

  override onClosed(): void {
    this.fillList([]);
  }

  private refresh(): void {
    this.showHero();
    const heroes = Utils.getRootModel('HeroMgr')!;
    const pieces = Utils.getRootModel('EquipmentMgr')!.getEquipmentList(heroes.curr_hero);
    this.fillList(pieces);
    this.emptyMark.active = pieces.length === 0;
  }

  private showHero(): void {
    const heroData = Utils.getRootModel('HeroMgr')!.getCurrHeroProperties();
    const { fightPoint, attack, defence, maxHp } = strengthOf(heroData);
    // Kept so that the description panel receives the same object from which the figures were
    // computed.
    this.heroData = heroData;
    this.fightPoint.setTargetNum(Math.floor(fightPoint));
    // Fractions are cut off, not rounded: 12.9 is shown as 12.
    this.attack.text = String(Math.floor(attack));
    this.defence.text = String(Math.floor(defence));
    this.maxHp.text = String(Math.floor(maxHp));
    this.level.text = `等级: ${Math.floor(heroData.level)}`;
    this.onCloseSetEquipment();
  }

  private fillList(pieces: readonly object[]): void {
    const { adapter, view, scroll } = this.list;
    // Read before the data changes, so that a refresh puts the player back at the same height in
    // the list instead of wherever the new data leaves it.
    const { y } = scroll.offset;
    adapter.setDataSet(pieces);
    view.setAdapter(adapter);
    scroll.scrollTo({ y });
  }

  onClickHeroDescPanel(): void {
    openAbove(this.node, 'HeroDescPanel', { heroData: this.heroData });
  }

  onClickUpgradePanel(): void {
    openAbove(this.node, 'HeroUpgradePanel');
  }

  onClickSkillPanel(): void {
    openAbove(this.node, 'HeroSkillPanel');
  }

  /**
   * Opens the overlay for a piece. The buttons for choosing a box appear only for the type
   * 'ornament'. If the manager has no data for the piece, the tile gets no id and a blank level.
   */
  private onSetPosition(piece: string, type: string): void {
    const data = Utils.getRootModel('EquipmentMgr')!.getEquipmentData(piece);
    this.pending = piece;
    this.choice.active = true;
    this.choiceButtons.active = type === 'ornament';
    this.choiceTile.show(data?.equipmentId, data ? `Lv ${data.level}` : '');
  }

  onSetEquipment(box: EquipmentBoxType): void {
    const heroes = Utils.getRootModel('HeroMgr')!;
    // The pending piece has to be used before the next call clears it. Without one, the press only
    // closes the overlay.
    if (this.pending) heroes.setHeroEquipment(heroes.curr_hero, box, this.pending);
    this.onCloseSetEquipment();
  }

  onCloseSetEquipment(): void {
    this.pending = undefined;
    this.choice.active = false;
  }
}
