// Developer panel: gives items, skips progress, resets data. The main scene's button decides who may open it.
import { Define } from '../../core/Define';
import { EquipmentBoxType, ItemId, SceneName, StageType } from '../../core/GameEnum';
import { GlobalEvent } from '../../core/GlobalEvent';
import { Utils } from '../../core/Utils';
import type { Need } from '../../engine/component';
import { tables } from '../../tables';
import { SoundDefine } from '../../tables/common/SoundDefine';
import { AssetMgr } from '../../ui/AssetMgr';
import { AudioMgr } from '../../ui/AudioMgr';
import type { TextButton } from '../../ui/kit';
import { UiComponent } from '../../ui/UiComponent';
import { UiMgr } from '../../ui/UiMgr';
import { withManager } from './managers';

declare module '../../core/events' {
  interface GameEvents {
    /**
     * Carries no state: each touch area keeps its own flag and flips it when this arrives.
     */
    GM_SHOW_INPUT_AREA: [];
  }
}

const MUCH_COIN = 1000000;

const SUPPLIES = [
  { id: ItemId.boxKey, quantity: 100 },
  { id: ItemId.superBoxKey, quantity: 50 },
  { id: ItemId.POPULATION, quantity: 50 },
  { id: 'pickaxe1', quantity: 10 },
  { id: 'pickaxe2', quantity: 10 },
  { id: 'pickaxe3', quantity: 10 },
  { id: 'm_iron_1', quantity: 10 },
  { id: 'm_gold_2', quantity: 10 },
  { id: 'm_stone_red', quantity: 10 },
  { id: 'm_stone_yellow', quantity: 10 },
  { id: 'm_stone_blue', quantity: 10 },
  { id: 'stone_tech', quantity: 10000 },
  { id: ItemId.GEM, quantity: 1000 },
];

/** Items that need parameters or a battle. */
const NOT_GIVEN = ['exp', 'buff', 'summon', 'equipment', 'fomula'];

/**
 * A `unitIndex`, which is a string here; `openMinePanel` passes it on.
 */
const WORKSHOP = '22';

/** Special events: one of each kind that no stage contains, and one that every stage has. */
const OFFERS = ['luckyChose', 'catAngelFree', 'wheelStage2', 'climbTowerPassRoom', 'WeaponTrial_free'];
/**
 * Offered together in one panel, after the last of the `OFFERS` has been dealt with.
 */
const ENEMY_BUFFS = ['enemyBuffAttack', 'enemyBuffShield', 'enemyBuffRecovery'];

/**
 * Managers are reached through `withManager`, so an action whose manager is absent logs a warning
 * and the rest of the method still runs. Actions that lead elsewhere close the panel, while
 * switches and bulk gifts mostly leave it open for the next press.
 */
export class GMPanel extends UiComponent {
  debugButton!: Need<TextButton>;
  helperButton!: Need<TextButton>;

  override onInit(): void {
    // Two above the guide's index, so a running guide doesn't cover the panel. `clearData` goes
    // one higher still for its question.
    this.node.zIndex = Define.UI_GUIDE_INDEX + 2;
    this.updateDebugLabels();
  }

  /**
   * The labels name what the next press will do, not the present state: while a flag is on, its
   * button offers to switch it off. The flags live in `Define` and outlast the panel, so they are
   * read again on opening as well as after each switch.
   */
  private updateDebugLabels(): void {
    this.debugButton.text = Define.SHOW_BATTLE_DEBUG_FUNCTION ? '关闭战斗调试' : '打开战斗调试';
    this.helperButton.text = Define.DEBUG_BATTLE_HELPER ? '关闭战斗数据' : '打开战斗数据';
  }

  // Stages, guide and story

  stage01(): void {
    this.enterBattle(StageType.TEST);
  }

  guideStage(): void {
    this.enterBattle(StageType.GUIDE);
  }

  /** Opens one cat event of every kind in turn, then the panel of enemy buffs. */
  meetCats(): void {
    // Takes the first id and hands the rest on inside the callback, so an event starts only when
    // the one before it has called back. Once the list is empty `next` is undefined, and the buff
    // panel ends the chain: five events, then the panel.
    const meet = ([next, ...others]: readonly string[]): void => {
      if (next) GlobalEvent.emit('START_SPECIAL_EVENT', next, () => meet(others));
      else Utils.fieldMgr('RoomMgr')?.openEnemyBattleBuffPanel(ENEMY_BUFFS);
    };
    this.enterBattle(StageType.TEST, () => meet(OFFERS));
  }

  /**
   * Both events carry stage index 1 and the same type: one goes out before the scene change, the
   * other only when the battle scene has been loaded and can receive it.
   */
  private enterBattle(type: StageType, started?: () => void): void {
    // Returns before anything has been changed, so the panel stays open and the button can be
    // pressed again later.
    if (!AssetMgr.checkBattleReady()) return;
    AudioMgr.getInstance()?.playEffect(SoundDefine.ENTER_BATTLE);
    // Stays up during the scene change and is taken back in the callback below. The two events
    // belong together; without the second the mask would remain.
    GlobalEvent.emit('SHOW_MASK_ALL');
    GlobalEvent.emit('BEFORE_GOTO_BATTLE', 1, type);
    Utils.loadSceneWithTransform(SceneName.BATTLE, 'battle', () => {
      GlobalEvent.emit('HIDE_MASK_ALL');
      // Subscribed before `START_BATTLE` goes out, or a room that starts at once would be missed.
      // `once` keeps later rooms from running the callback again.
      if (started) GlobalEvent.once('BATTLE_START_ROOM', started, started);
      GlobalEvent.emit('START_BATTLE', 1, type);
    });
    this.closePanel();
  }

  passStage(): void {
    withManager('AdventureMgr', (adventure) => {
      // Rounds down first, so a fractional stage also moves to the next whole one: both 3 and 3.5
      // become 4.
      adventure.curr_stage = Math.floor(adventure.curr_stage) + 1;
      adventure.save();
    });
    this.closePanel();
  }

  onEmitEventSuccess(): void {
    withManager('GuideMgr', (guide) => {
      guide.main_step = 'new_guide_equip_weapon_1';
    });
  }

  offGuide(): void {
    withManager('GuideMgr', (guide) => {
      guide.currGuideId = undefined;
    });
    // Sent outside the callback, so the panels are hidden whether or not there is a guide manager.
    GlobalEvent.emit('HIDE_ALL_UI_PANEL');
  }

  playStory(): void {
    // The cartoon is started from the callback of the first story, so that the two don't overlap.
    withManager('StoryMgr', (stories) =>
      stories.playStory('story_1', () => stories.playCartoonStory('CartoonStory_2_end', true)),
    );
    this.closePanel();
  }

  // Items

  addCoin(): void {
    withManager('ItemMgr', (items) => items.addItem(ItemId.COIN, MUCH_COIN));
    this.closePanel();
  }

  addItems(): void {
    withManager('ItemMgr', (items) => items.addItems(SUPPLIES));
    this.closePanel();
  }

  AddAllItem(): void {
    withManager('ItemMgr', (items) => {
      // The ids in `NOT_GIVEN` are left out because this call passes no parameters. `AddUltSkill`
      // shows the form with one.
      for (const id of Object.keys(tables.ItemConfig)) if (!NOT_GIVEN.includes(id)) items.addItem(id, 1);
    });
  }

  AddUltSkill(): void {
    withManager('ItemMgr', (items) => {
      // The item id is the same for every skill; the third argument tells them apart.
      for (const id of Object.keys(tables.UltSkillConfig)) items.addItem('ultSkill', 1, id);
    });
  }

  unlockAllFomula(): void {
    // Each key of the synthesis table becomes the `params` of one recipe item. All of them share
    // an item id and are handed over in a single call.
    const recipes = Object.keys(tables.ItemSynthesisConfig);
    withManager('ItemMgr', (items) =>
      items.addItems(recipes.map((params) => ({ id: ItemId.FOMULA, quantity: 1, params }))),
    );
  }

  addPopulNum(value: string): void {
    // The value arrives as text. Anything that isn't a number gives NaN and an empty text gives 0,
    // and both fall back to 1, as does "0" itself; "5" adds five.
    withManager('ItemMgr', (items) => items.addItem(ItemId.POPULATION, Number(value) || 1));
  }

  AddAllGem(): void {
    withManager('EquipmentGemMgr', (gems) => {
      for (const id of Object.keys(tables.EquipmentGemConfig)) gems.addGem(id);
    });
  }

  AddAllEquipment(): void {
    withManager('EquipmentMgr', (equipment) => {
      for (const id of Object.keys(tables.EquipmentNewConfig)) equipment.addEquipment(id);
    });
  }

  RemoveAllEquipment(): void {
    withManager('HeroMgr', (heroes) => {
      const hero = heroes.curr_hero;
      withManager('EquipmentMgr', (equipment) => {
        // Loops over a copy, since removing a piece may change the list that the manager returned.
        for (const { id } of [...equipment.getEquipmentList(hero)]) equipment.removeEquipment(id);
      });
      // Runs after the removal and names no equipment, so that no slot goes on referring to a
      // piece that is gone.
      for (const slot of Object.values(EquipmentBoxType)) heroes.setHeroEquipment(hero, slot);
    });
  }

  removeAllItems(): void {
    withManager('Economic', (economic) => economic.clearAll());
  }

  onRestEnergy(): void {
    withManager('Energy', (stamina) => {
      stamina.energy = Define.DEFAULT_PLAY_POINT;
    });
    UiMgr.showTip('体力重置成功');
    this.closePanel();
  }

  ClearStageChest(): void {
    withManager('AdventureMgr', (adventure) => adventure.save());
  }

  // Save data

  clearData(): void {
    UiMgr.openDialog({
      content: '确定清除存档？',
      zIndex: this.node.zIndex + 1,
      // Nothing is deleted until the player confirms. The save is cleared before the restart, so
      // that the new game doesn't begin from the old data.
      confirmCallback: () => {
        GlobalEvent.emit('CLEAR_SAVE_DATA');
        GlobalEvent.emit('RESTART_GAME');
      },
    });
    this.closePanel();
  }

  dailyReset(): void {
    GlobalEvent.emit('DAILY_RESET');
  }

  emitAllUnitUnlock(): void {
    GlobalEvent.emit('GM_ALL_UNIT_UNLOCK');
    // Follows the unlocking, so that values worked out on this event already include the new
    // units.
    GlobalEvent.emit('UPDATE_ECONOMIC_VALUE');
  }

  // Debug displays and panels

  onPressedBattleDebug(): void {
    Define.SHOW_BATTLE_DEBUG_FUNCTION = !Define.SHOW_BATTLE_DEBUG_FUNCTION;
    this.updateDebugLabels();
  }

  onPressedBattleHelper(): void {
    Define.DEBUG_BATTLE_HELPER = !Define.DEBUG_BATTLE_HELPER;
    this.updateDebugLabels();
  }

  showInputArea(): void {
    GlobalEvent.emit('GM_SHOW_INPUT_AREA');
  }

  /**
   * Sending the same part again reverses the effect: the first press hides the left side of the
   * HUD and the second brings it back.
   */
  sendHudState(part: string): void {
    GlobalEvent.emit('GM_HUD_SHOW', part);
  }

  openTask(): void {
    UiMgr.openPanel('DailySignInPanel', { zIndex: Define.UI_MAX_ZINDEX });
    this.closePanel();
  }

  openMinePanel(): void {
    UiMgr.openPanel('UnitSmallDetailsKeyPanel', { unitIndex: WORKSHOP });
    this.closePanel();
  }

  openSynthesisPanel(): void {
    UiMgr.openPanel('ItemSynthesisPanel');
    this.closePanel();
  }

  openRecyclePanel(): void {
    UiMgr.openPanel('RecyclePanel');
    this.closePanel();
  }

  openPlayerInfoPanel(): void {
    UiMgr.openPanel('PlayerInfoPanel');
    this.closePanel();
  }

  openBuffShowPanel(): void {
    UiMgr.openPanel('BuffShowPanel', { buffInfo: { id: 'buff', quantity: 1, params: 'tcoSkillCirculation' } });
    this.closePanel();
  }

  openTestPanel(): void {
    UiMgr.openPanel('TestPanel');
    this.closePanel();
  }
}
