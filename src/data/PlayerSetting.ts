// The player's settings. Frame rate and consent to personalised ads are stored per device and survive clearing the
// save.
import { Define } from '../core/Define';
import { store } from '../core/store';
import { director } from '../engine/director';
import type { Point } from '../engine/node';
import { DataModule } from './DataModule';

/**
 * Initial values of a new player and fallbacks of the getters. The keys also name the saved
 * fields, and their order becomes the save format, so append new settings at the end.
 */
const DEFAULTS = {
  ult_btn_pos: { x: 220, y: 412 } as Point,
  ult_btn_scale: 1,
  hide_joy_stick: 1,
  hide_damage_num: 0,
  attackAI: Define.ATTACK_AI_STRATEGY.NEAREST,
};

const SETTINGS = Object.keys(DEFAULTS) as (keyof typeof DEFAULTS)[];

export class PlayerSetting extends DataModule<typeof DEFAULTS> {
  override moduleEncodeKey = 29;
  /**
   * This and `adsAllowed` are missing from `DEFAULTS` on purpose: they live in their own store
   * entries, not in the module's record.
   */
  private frameRate = Define.GAME_FRAME_RATE.HIGH;
  private adsAllowed = 1;

  override initDataKey(): void {
    super.initDataKey();
    for (const name of SETTINGS) this.addDataKey(name);
  }

  override initData(): void {
    super.initData();
    // Cloned because the button position is an object: a shared one would let a change to the
    // record alter the defaults.
    for (const name of SETTINGS) this.setDataByKey(name, structuredClone(DEFAULTS[name]));
  }

  /**
   * Assigns through the setters, so the loaded values are also passed on to the engine and the
   * platform, and written back in corrected form.
   */
  override onDataLoaded(): void {
    // A missing entry is parsed as an empty text, which gives NaN, and the setter turns that into
    // the high rate.
    this.gameFrameRate = Number.parseInt(store.read('gameFrameRate') ?? '', 10);
    // `||` makes an empty entry count as allowed, like a missing one. A stored refusal survives,
    // because '0' is a text that isn't empty.
    this.personalizedAds = Number.parseInt(store.read('personalizedAds') || '1', 10);
  }

  get ult_btn_pos(): Point {
    return this.getDataByKey('ult_btn_pos', DEFAULTS.ult_btn_pos);
  }

  set ult_btn_pos(point: Point) {
    // Copies the coordinates, so the record doesn't change when the caller goes on moving its
    // point.
    this.setDataByKey('ult_btn_pos', { x: point.x, y: point.y }, true);
  }

  get ult_btn_scale(): number {
    return this.getDataByKey('ult_btn_scale', DEFAULTS.ult_btn_scale);
  }

  set ult_btn_scale(scale: number) {
    this.setDataByKey('ult_btn_scale', scale, true);
  }

  get hide_joy_stick(): number {
    return this.getDataByKey('hide_joy_stick', DEFAULTS.hide_joy_stick);
  }

  set hide_joy_stick(hidden: number) {
    this.setDataByKey('hide_joy_stick', hidden, true);
  }

  get hide_damage_num(): number {
    return this.getDataByKey('hide_damage_num', DEFAULTS.hide_damage_num);
  }

  set hide_damage_num(hidden: number) {
    this.setDataByKey('hide_damage_num', hidden, true);
  }

  /** Target choice of the auto-attack; see `ATTACK_AI_STRATEGY`. */
  get attackAI(): number {
    return this.getDataByKey('attackAI', DEFAULTS.attackAI);
  }

  set attackAI(strategy: number) {
    this.setDataByKey('attackAI', strategy, true);
  }

  get gameFrameRate(): number {
    return this.frameRate;
  }

  set gameFrameRate(rate: number) {
    // `||` replaces NaN and also 0, so the engine never gets a rate of 0 from here.
    this.frameRate = rate || Define.GAME_FRAME_RATE.HIGH;
    store.write('gameFrameRate', String(this.frameRate));
    director.frameRate = this.frameRate;
  }

  /** 1: allowed, 0: refused. */
  get personalizedAds(): number {
    return this.adsAllowed;
  }

  set personalizedAds(allowed: number) {
    // `??` and not `||`, because 0 is a valid choice here: it means refused and must not turn into
    // 1. NaN from an unreadable entry counts as allowed.
    this.adsAllowed = Number.isNaN(allowed) ? 1 : (allowed ?? 1);
    store.write('personalizedAds', String(this.adsAllowed));
    this.PlatformUtils.setPersonalizedAds(this.adsAllowed);
  }
}
