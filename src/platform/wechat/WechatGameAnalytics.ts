// Reports player progress, fights, upgrade choices and video offers to the chat app.
import type { HeroInfo } from '../../adventure/types';
import { StageType } from '../../core/GameEnum';
import { Utils } from '../../core/Utils';
import type { ConfigMgr } from '../../data/ConfigMgr';
import type { PlatformUtils } from '../../data/PlatformUtils';
import type { TimeMgr } from '../../data/TimeMgr';
import { log } from '../../engine/log';
import type { HeroMgr } from '../../items/hero/HeroMgr';
import type { ItemMgr } from '../../items/ItemMgr';
import { GameAnalytics } from '../game/GameAnalytics';
import { AD_POSITION_INFO, BATTLE_RESULT_TEXT, FUNCTION_BTN_INFO } from './places';
import type { VideoResult } from './runtime';
import { isWatched } from './WechatAds';

/**
 * Turns events of the game into named reports for the chat app. `onLoad` registers the listeners
 * in groups for progress, fights and offers, and the reports leave through `reportEvent`.
 * `PlatformUtils`, which sends them, is looked up only in `start`, so nothing may be reported
 * before that. Names come from the config tables and from `places`; guide steps, choices, offers
 * and buttons without an entry there are left out.
 */
const PLAY = { play_type: '探索关卡' };

/** Events of the first minutes and their rows in the guide table, which hold the names for the report. */
const FUNNEL = {
  PLAYER_DATA_LOADED: 'load_game',
  LOGIN_GAME_LOADED: 'load_over',
  START_GAME: 'click_start_game',
  ON_ENTER_GAME: 'enter_game',
} as const;

export class WechatGameAnalytics extends GameAnalytics {
  HeroMgr!: HeroMgr;
  TimeMgr!: TimeMgr;
  ItemMgr!: ItemMgr;
  ConfigMgr!: ConfigMgr;
  PlatformUtils!: PlatformUtils;

  override onLoad(): void {
    super.onLoad();
    this.HeroMgr = Utils.getRootModel('HeroMgr')!;
    this.TimeMgr = Utils.getRootModel('TimeMgr')!;
    this.ItemMgr = Utils.getRootModel('ItemMgr')!;
    this.ConfigMgr = Utils.getRootModel('ConfigMgr')!;
    for (const [event, step] of Object.entries(FUNNEL)) {
      // `once`, because these steps trace the way into the game: entering it a second time must
      // not add to the count.
      this.once(event as keyof typeof FUNNEL, () => this.onGuideFinished(step));
    }
    this.listenToProgress();
    this.listenToFights();
    this.listenToOffers();
  }

  override start(): void {
    this.PlatformUtils = Utils.getRootModel('PlatformUtils')!;
  }

  override reportEvent(name: string, parameters: Record<string, unknown>): void {
    this.PlatformUtils.reportEvent(name, parameters);
  }

  /**
   * Serves both the steps of `FUNNEL` and guides finished in play. A step without a row, or whose
   * row has no analytics id, is not reported.
   */
  onGuideFinished(step: string): void {
    const { analyticsGuideId, analyticsGuideName } = this.ConfigMgr.getGuideConfig(step) ?? {};
    if (analyticsGuideId) this.reportGuide(analyticsGuideId, analyticsGuideName);
  }

  private reportGuide(guide_id: number, guide_name: string | undefined): void {
    this.reportEvent('gt_guide', { guide_id, guide_name });
  }

  private listenToProgress(): void {
    this.on('ON_GUIDE_FINISHED', this.onGuideFinished);
    // One claim can send two reports: a guide step if the row has both an analytics id and a name,
    // and in either case the completed target.
    this.on('GROW_AIM_REWARD_CLAIMED', (target_id, { title, analyticsGuideId, analyticsGuideName }) => {
      if (analyticsGuideId && analyticsGuideName) this.reportGuide(analyticsGuideId, analyticsGuideName);
      this.reportEvent('gt_target_complete', { target_id, target_name: title, ...this.days });
    });
    this.on('HERO_LEVEL_UP', (role_id, aflev) => this.reportEvent('gt_levelup', { role_id, aflev, ...this.days }));
    // Only the first item of the list describes the synthesis. With an empty list the report is
    // still sent, but its item id and name are undefined.
    this.on('ON_ITEM_SYNTHESIS_SUCCESS', ([first], synthesis_id) => {
      const item_name = first && this.ItemMgr.getItemName(first.id, first.params);
      this.reportEvent('gt_synthesis', { synthesis_id, item_id: first?.id, item_name });
    });
    this.on('UPDATE_BUILD_LEVEL', (index, id, building_level, { name }) => {
      // The unit id joins the two values as text and doesn't add them: index 1 and id 2 give '12'.
      const building = { unit_id: `${index}${id}`, building_name: name };
      // Level 1 means that the building is new. It gets its own event without a level; from level
      // 2 on it is an upgrade.
      if (building_level === 1) this.reportEvent('gt_build_building', { ...building, ...this.days });
      else this.reportEvent('gt_upgrade_build', { ...building, building_level, ...this.days });
    });
    this.on('UPGRADE_TECHNOLOGY_OVER', (tech_id, _unitClass, tech_level, { name }) =>
      this.reportEvent('gt_tech_upgrade', { tech_id, tech_name: name, tech_level, ...this.days }),
    );
    this.on('START_MINING', (tool_id) => this.reportEvent('gt_mine', { tool_id }));
    this.on('WORK_SHOP_START_MAKE', (tool_id) => this.reportEvent('gt_make', { tool_id }));
  }

  /**
   * A getter, so each report reads the day count when its event happens, not when the listeners
   * are registered.
   */
  private get days() {
    return { playdays: this.TimeMgr.getPlayDayCount() };
  }

  private listenToFights(): void {
    // What is left after the named fields goes to `describe`, which picks the hero's id and fight
    // points and ignores the rest.
    this.on('ON_STAGE_START', ({ stageIndex, stageRecord, isContinue, ...hero }) =>
      this.reportEvent('gt_start_play', {
        ...PLAY,
        stage_id: stageIndex,
        room_id: stageRecord,
        is_continue: isContinue,
        ...this.describe(hero),
      }),
    );
    // Has the same stage and hero fields as the start report, plus the outcome. The duration is
    // rounded, so 92.6 is sent as 93.
    this.on('ON_STAGE_END', ({ stageIndex, stageRecord, result, totalTime, skillTimes, ...hero }) =>
      this.reportEvent('gt_end_play', {
        ...PLAY,
        stage_id: stageIndex,
        room_id: stageRecord,
        ...this.describe(hero),
        battle_result: BATTLE_RESULT_TEXT[result],
        duration: Math.round(totalTime),
        skill_times: skillTimes,
      }),
    );
    this.on('ON_BATTLE_REVIVE', ({ method, stageIndex, stageRecord }) =>
      this.reportEvent('gt_revive', { ...PLAY, stage_id: stageIndex, room_id: stageRecord, method }),
    );
    this.on('ON_STAGE_FIRST_PASS', (type, stage_id, _params, hero) => {
      // First passes of other stage types are not reported.
      if (type !== StageType.MAIN) return;
      this.reportEvent('gt_stage_pass', { ...PLAY, stage_id, ...this.describe(hero), ...this.days });
    });
    this.on('ON_TCO_ITEM_CHOSEN', (id) => this.reportChoice('特性选择', id, this.ConfigMgr.getTcoConfig(id)));
    this.on('ON_ACTIVE_SKILL_CHOSEN', (id) =>
      this.reportChoice('技能选择', id, this.ConfigMgr.getActiveSkillConfig(id)),
    );
  }

  /**
   * Gives the start, end and first pass reports the same hero fields. The level is looked up at
   * the time of the report; without a hero id there is no lookup and the fields stay undefined.
   */
  private describe({ heroId, heroFightPoint }: Partial<HeroInfo>) {
    const role_lev = heroId && this.HeroMgr.getHeroLevel(heroId);
    return { role_id: heroId, role_lev, role_fightpoint: heroFightPoint };
  }

  /**
   * Traits and skills share this event and differ in `select_type`. An id without a config row is
   * dropped, since it has no name to report.
   */
  private reportChoice(select_type: string, select_id: string, row: { name: string } | undefined): void {
    if (row) this.reportEvent('gt_item_select', { select_type, select_id, select_name: row.name });
  }

  private listenToOffers(): void {
    this.on('ON_VIDEO_BTN_SHOW', (scene) => this.reportVideo('gt_ad_button_show', scene));
    this.on('VIDEO_AD_START', (scene) => this.reportVideo('gt_ad_show', scene));
    // Uses the same rule as the reward: a close without a result counts as 'success'. A video that
    // couldn't be shown arrives with `isEnded: false` and counts as 'fail'.
    this.on('VIDEO_AD_CLOSE', (scene, result) =>
      this.reportVideo('gt_ad_show_end', scene, { result: isWatched(result as VideoResult) ? 'success' : 'fail' }),
    );
    this.on('FUNCTION_BTN_SHOW', (key) => this.reportButton('gt_all_button_show', key));
    this.on('FUNCTION_BTN_CLICK', (key) => this.reportButton('gt_all_button_click', key));
  }

  /**
   * Covers the offer, the start and the end of a video; only the end passes a `result`, and
   * spreading undefined adds no field. A missing scene becomes '', and a scene without an entry is
   * logged instead of reported. `FREE_ENERGY`, for example, is sent as position 'free_energy' with
   * type '兑换体力'.
   */
  private reportVideo(name: string, scene = '', result?: { result: string }): void {
    const place = AD_POSITION_INFO[scene];
    if (!place) {
      log.info('Not Found AD Info', scene);
      return;
    }
    const [ad_position, ad_position_type] = place;
    this.reportEvent(name, { ad_position, ad_position_type, ...result });
  }

  /**
   * Splits the entry into its report fields: 'SignClaim' gives page 2, button 1 and '签到领取'. Keys
   * without an entry are skipped silently.
   */
  private reportButton(name: string, key: string): void {
    const button = FUNCTION_BTN_INFO[key];
    if (!button) return;
    const [page_id, button_id, button_name] = button;
    this.reportEvent(name, { page_id, button_id, button_name });
  }
}
