// The player's options. Frame rate and consent to personalised adverts belong to the device: they stay when the saved
// game is cleared.
import { Define } from '../core/Define';
import { store } from '../core/store';
import { director } from '../engine/director';
import type { Point } from '../engine/node';
import { DataModule } from './DataModule';

const DEFAULTS = {
  ult_btn_pos: { x: 220, y: 412 } as Point,
  ult_btn_scale: 1,
  hide_joy_stick: 1,
  hide_damage_num: 0,
  attackAI: Define.ATTACK_AI_STRATEGY.NEAREST,
};

type Setting = keyof typeof DEFAULTS;

export class PlayerSetting extends DataModule {
  private frameRate = Define.GAME_FRAME_RATE.HIGH;
  private adsAllowed = 1;

  override initDataKey(): void {
    super.initDataKey();
    for (const name of Object.keys(DEFAULTS)) this.addDataKey(name);
  }

  override initData(): void {
    super.initData();
    for (const [name, value] of Object.entries(DEFAULTS)) this.setDataByKey(name, structuredClone(value));
  }

  override onDataLoaded(): void {
    this.gameFrameRate = Number.parseInt(store.read('gameFrameRate') ?? '', 10);
    this.personalizedAds = Number.parseInt(store.read('personalizedAds') || '1', 10);
  }

  get ult_btn_pos(): Point {
    return this.read('ult_btn_pos');
  }

  set ult_btn_pos(point: Point) {
    this.setDataByKey('ult_btn_pos', { x: point.x, y: point.y }, true);
  }

  get ult_btn_scale(): number {
    return this.read('ult_btn_scale');
  }

  set ult_btn_scale(scale: number) {
    this.setDataByKey('ult_btn_scale', scale, true);
  }

  get hide_joy_stick(): number {
    return this.read('hide_joy_stick');
  }

  set hide_joy_stick(hidden: number) {
    this.setDataByKey('hide_joy_stick', hidden, true);
  }

  /** Not 0: no numbers fly up from hits and heals. */
  get hide_damage_num(): number {
    return this.read('hide_damage_num');
  }

  set hide_damage_num(hidden: number) {
    this.setDataByKey('hide_damage_num', hidden, true);
  }

  /** Whom the hero goes for by himself; see `ATTACK_AI_STRATEGY`. */
  get attackAI(): number {
    return this.read('attackAI');
  }

  set attackAI(strategy: number) {
    this.setDataByKey('attackAI', strategy, true);
  }

  get gameFrameRate(): number {
    return this.frameRate;
  }

  set gameFrameRate(rate: number) {
    this.frameRate = rate || Define.GAME_FRAME_RATE.HIGH;
    store.write('gameFrameRate', String(this.frameRate));
    director.frameRate = this.frameRate;
  }

  /** 1 allows them, 0 refuses them. */
  get personalizedAds(): number {
    return this.adsAllowed;
  }

  set personalizedAds(allowed: number) {
    this.adsAllowed = Number.isNaN(allowed) ? 1 : (allowed ?? 1);
    store.write('personalizedAds', String(this.adsAllowed));
    this.PlatformUtils.setPersonalizedAds(this.adsAllowed);
  }

  private read<S extends Setting>(name: S): (typeof DEFAULTS)[S] {
    return this.getDataByKey(name, DEFAULTS[name]);
  }
}
