// Dialogue panel: types out each line; a tap goes to the next one.
import { BundleName } from '../../core/GameEnum';
import { Utils } from '../../core/Utils';
import type { OpenParams } from '../../core/ui';
import type { Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import { quadOut, stopTweens, tween } from '../../engine/tween';
import type { Label } from '../../engine/visuals/Label';
import type { Sprite } from '../../engine/visuals/Sprite';
import type { ClipPlayer } from '../../engine/widgets/ClipPlayer';
import type { NpcDialogRow } from '../../tables/activities/NpcDialogConfig';
import { SoundDefine } from '../../tables/common/SoundDefine';
import { AssetMgr } from '../../ui/AssetMgr';
import { playEffect } from '../../ui/playEffect';
import { UiComponent } from '../../ui/UiComponent';

/** A new speaker's portrait slides in from its side. */
const STEP_IN = { way: 60, seconds: 0.2 };

/**
 * One speaker's place on the panel. Rows with `characterType` 1 use `hero`, all others use
 * `other`, and the unused side is hidden.
 */
export interface Side {
  portrait: Sprite;
  /** Its parent is the name plate, which is shown and hidden with it. */
  name: Label;
  /** Side from which the portrait slides in: -1 left, 1 right. */
  from: -1 | 1;
}

/**
 * The end of the opening animation starts the first line through `begin`. From there the rows form
 * a chain: each names its follower in `next`, and a tap moves on to it even while the current line
 * is still being typed. A row without `next`, or an id with no row, closes the panel.
 */
export class ChapterDialogPanel extends UiComponent {
  /** Seconds between two characters. */
  dialogAnimSpeed = 0.1;
  hero!: Need<Side>;
  other!: Need<Side>;
  contentLabel!: Need<Label>;
  dialogPanel!: Need<Node>;
  /** Its first clip is the opening animation. */
  animation!: Need<ClipPlayer>;
  private dialogId = '';
  private content = '';
  private next: string | undefined;
  /**
   * Position of the next character to type, which is also the number already shown.
   */
  private index = 0;
  private isOver = false;
  /**
   * Key of the speaker shown last, made of character type and avatar, or name if there is no
   * avatar. While it stays the same, the portrait is neither loaded nor moved again.
   */
  private speaker = '';

  override onLoad(): void {
    this.animation.events.on('END', () => this.begin(), this);
  }

  override onInit({ dialogId }: OpenParams): void {
    this.dialogId = String(dialogId);
    this.next = undefined;
    this.isOver = false;
    this.speaker = '';
    this.dialogPanel.active = false;
  }

  override onOpened(): void {
    this.animation.play();
  }

  override onClosed(): void {
    // Otherwise typing would go on after the panel has closed.
    this.unschedule(this.playDialogAnim);
  }

  private begin(): void {
    this.dialogPanel.active = true;
    this.startDialog(this.dialogId);
  }

  startDialog(id: string): void {
    this.isOver = false;
    // Resets the position before the new text is set. If it stayed at 12 from the last line, the
    // new one would begin at its 13th character.
    this.clearDialogContent();
    const row = Utils.getRootModel('ConfigMgr')?.getNpcDialogConfig(id);
    if (!row) {
      this.onDialogOver();
      return;
    }
    this.next = row.next;
    this.content = row.content ?? '';
    this.showSpeaker(row);
    playEffect(SoundDefine.CHAPTER_DIALOG);
    this.schedule(this.playDialogAnim, this.dialogAnimSpeed);
  }

  private showSpeaker({ characterType, name, avatar }: NpcDialogRow): void {
    const [shown, hidden] = characterType === 1 ? [this.hero, this.other] : [this.other, this.hero];
    hidden.portrait.node.active = false;
    hidden.name.node.parent!.active = false;
    shown.name.text = name;
    // Lines without a speaker's name have no plate.
    shown.name.node.parent!.active = name.trim() !== '';
    const { node } = shown.portrait;
    node.active = true;
    const speaker = `${characterType}${avatar ?? name}`;
    if (speaker === this.speaker) return;
    this.speaker = speaker;
    // The old picture goes at once, so the new speaker isn't seen with the previous face while
    // loading.
    shown.portrait.picture = undefined;
    if (!avatar) return;
    AssetMgr.loadSpriteFrame(BundleName.BATTLE_SCENE, `avatar/${avatar}`, (_, picture) => {
      // The picture can arrive late, when the panel is gone or somebody else speaks. Without this
      // check it would replace the newer portrait.
      if (!this.valid || speaker !== this.speaker || !picture) return;
      shown.portrait.picture = picture;
      // A slide still running would also move `x`. The new one starts at -60 on the left or 60 on
      // the right and ends at 0.
      stopTweens(node);
      node.x = shown.from * STEP_IN.way;
      tween(node).to(STEP_IN.seconds, { x: 0 }, quadOut).start();
    });
  }

  /**
   * Types one character per call. A text of three characters takes three calls, and the fourth
   * stops the schedule.
   */
  playDialogAnim(): void {
    if (this.index < this.content.length) this.addText(this.content[this.index++]!);
    else this.unschedule(this.playDialogAnim);
  }

  addText(letter: string): void {
    this.contentLabel.text += letter;
  }

  clearDialogContent(): void {
    this.unschedule(this.playDialogAnim);
    this.index = 0;
    this.contentLabel.text = '';
  }

  onPressedPassBtn(): void {
    Utils.getRootModel('AudioMgr')?.stopEffect(SoundDefine.CHAPTER_DIALOG);
    if (this.isOver) {
      this.closePanel();
      return;
    }
    this.unschedule(this.playDialogAnim);
    // Stays visible only after the last line, while the panel closes; otherwise `startDialog`
    // clears it straight away.
    this.contentLabel.text = this.content;
    this.checkNextDialog();
  }

  checkNextDialog(): void {
    if (this.next) this.startDialog(this.next);
    else this.onDialogOver();
  }

  onDialogOver(): void {
    this.isOver = true;
    this.closePanel();
  }
}
