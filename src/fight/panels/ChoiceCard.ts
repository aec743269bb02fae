// Base class of the cards in a choice: opening, picking, videos and closing. Subclasses fill in the contents.
import { Define } from '../../core/Define';
import { Utils } from '../../core/Utils';
import { picture } from '../../engine/bundles';
import { Component, type Need } from '../../engine/component';
import type { Node, Point } from '../../engine/node';
import { quadIn, tween } from '../../engine/tween';
import type { Label } from '../../engine/visuals/Label';
import type { Sprite } from '../../engine/visuals/Sprite';
import type { Button } from '../../engine/widgets/Button';
import type { ClipPlayer } from '../../engine/widgets/ClipPlayer';
import { SoundDefine } from '../../tables/common/SoundDefine';
import { showIcon } from '../../ui/itemPicture';
import { playEffect } from '../../ui/playEffect';
import { watchVideo } from '../../ui/rewards/watchVideo';

declare module '../../engine/node' {
  interface NodeEvents {
    /** A card was picked; the detail is its id. */
    ON_CHOOSE_ITEM: string;
  }
}

/** `level` is the level after picking. */
interface CardText {
  name: string;
  desc: string;
  level: number;
  maxLevel: number;
}

const APART = 0.1;
/** Seconds for which the picked card is held up, and for which it flies. */
const SHOWN = 0.26;
const FLIGHT = 0.29;

/** True if the guide is about to point at the cards; then no card needs a video. */
export const isGuideNear = (): boolean => Utils.getRootModel('GuideMgr')?.waitsFor('BATTLE_TCO_PANEL_OPENED') ?? false;

export abstract class ChoiceCard extends Component {
  button!: Need<Button>;
  infoPanel!: Need<Node>;
  iconSprite!: Need<Sprite>;
  bgSprite!: Need<Sprite>;
  nameLabel!: Need<Label>;
  descLabel!: Need<Label>;
  animation!: Need<ClipPlayer>;
  levelNode!: Need<Node>;
  oldLevel!: Need<Label>;
  newLevel!: Need<Label>;
  tagListPanel!: Need<Node>;
  /** Creates the icon for one more kind of damage. */
  tagTempNode!: Need<(parent: Node) => Sprite>;
  videoNode!: Need<Node>;
  iconBox = 140;
  /** How far the description moves down if there is no level below it. */
  freeSpace = 18;
  inAnimName = 'BattleTcoPanel_skillcard_in';
  outAnimName = 'BattleTcoPanel_skillcard_close';
  clickAnimName = 'BattleTcoPanel_skillcard_click';

  index = 0;
  /** The panel has accepted the pick. */
  isChosen = false;
  /** The guide has waived the video. */
  isGuide = false;
  private id = '';
  /** A new object for each content, so that a late video can be recognised. */
  private offer = {};
  private isVideo = false;

  override onLoad(): void {
    this.button.press = () => this.onClickItem();
  }

  /** Resets everything that belongs to the last offer. */
  protected reset(id: string, index: number): void {
    this.id = id;
    this.offer = {};
    this.index = index;
    this.isChosen = false;
    this.isGuide = false;
    this.isVideo = false;
    this.unschedule(this.comeIn);
    this.animation.stop();
    Object.assign(this.node, { active: true, opacity: 0, scale: 1, angle: 0 });
    this.infoPanel.active = true;
    this.button.interactable = false;
  }

  protected showTags(tags = ''): void {
    for (const mark of [...this.tagListPanel.children]) mark.destroy();
    for (const tag of tags.split('|').filter(Boolean)) {
      const icon = Define.TCO_TAG_ICON[tag];
      showIcon(this.tagTempNode(this.tagListPanel), 42, icon && `skill/${icon}`);
    }
  }

  protected showText({ name, desc, level, maxLevel }: CardText, isHeld = false): void {
    this.nameLabel.text = name;
    this.descLabel.text = desc;
    const hadLevel = this.levelNode.active;
    this.levelNode.active = !isHeld && level > 1;
    this.descLabel.node.y += this.freeSpace * (Number(this.levelNode.active) - Number(hadLevel));
    this.oldLevel.text = `等级${level - 1}`;
    const isLast = level >= maxLevel;
    this.newLevel.text = isLast ? '满级' : `等级${level}`;
    this.newLevel.node.color = isLast ? 0xd2691f : 0x3f8a35;
  }

  protected showPictures(icon: string, background: string): void {
    showIcon(this.iconSprite, this.iconBox, icon);
    this.bgSprite.picture = picture('ui', background);
  }

  protected showVideo(isVideo: boolean): void {
    this.isVideo = isVideo;
    this.checkOpenPanel(false);
  }

  /** Waives the card's video for the guide. No mark says so, because the other cards would look expensive beside it. */
  checkOpenPanel(isGuide: boolean): void {
    this.isGuide = isGuide;
    this.videoNode.active = this.needsVideo;
    this.button.isGuarded = this.needsVideo;
  }

  get needsVideo(): boolean {
    return this.isVideo && !this.isGuide;
  }

  /** The cards appear one after the other, each with a sound. */
  protected comeInLater(): void {
    this.scheduleOnce(this.comeIn, APART * this.index);
  }

  private comeIn(): void {
    this.node.opacity = 255;
    this.button.interactable = true;
    this.animation.play(this.inAnimName);
    playEffect(SoundDefine.TCO_APPEAR);
  }

  onClickItem(): void {
    const { id, offer } = this;
    const choose = () => {
      // A late video must not pick the card's next content.
      if (offer === this.offer) this.node.dispatch('ON_CHOOSE_ITEM', id);
    };
    if (this.needsVideo) watchVideo(Define.EXTRA_REWARD_SCENE.REFRESH_SKILL_TCO, choose);
    else choose();
  }

  /** Closes the card. The picked one flies to `place`, if there is one. */
  onOver(place?: Point): void {
    const { node } = this;
    if (!node.active) return;
    this.unschedule(this.comeIn);
    this.button.interactable = false;
    this.animation.play(this.isChosen ? this.clickAnimName : this.outAnimName);
    if (!this.isChosen || !place) return;
    const { x, y } = node.parent!.fromScreen(place);
    tween(node).delay(SHOWN).to(FLIGHT, { x, y }, quadIn).start();
  }
}
