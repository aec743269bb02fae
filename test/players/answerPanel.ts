// Answers of a simulated player to the panels of a fight.
import { director } from '../../src/engine/director';
import type { Node } from '../../src/engine/node';
import { ChoiceCard } from '../../src/fight/panels/ChoiceCard';
import type { Play } from '../driver/Play';

/** Preferred upgrades, in order. */
const PREFERRED = ['噬魂', '治愈之术', '体质', '攻击抵抗', '躲闪', '物理攻击', '施法治愈', '技能点', '暴击概率'];
const HEALS = '治疗';
const HURT = 0.6;

export interface Situation {
  /** The hero's health, 0 to 1. */
  health: number;
  /** Watches videos for rewards. */
  videos?: boolean;
  /** Watches the video for more coins at the end. */
  coins?: boolean;
  /** Pays gems for a revival if there is no video. */
  gems?: boolean;
  /** Accepts a weapon from a cat. False while he has one that may last longer. */
  wantsWeapon: boolean;
}

const close = (panel: string) => () => director.root.find(panel)?.findDeep('BtnClose');

/** Answers by panel, top panels first. Undefined means to wait. */
const ANSWERS: Record<string, (situation: Situation, play: Play) => string | Node | undefined> = {
  VideoWait: (_, play) => play.find('点一下继续'),
  ItemInfoPanel: close('ItemInfoPanel'),
  BattleTcoListPanel: close('BattleTcoListPanel'),
  BattleHurtStatisticsPanel: close('BattleHurtStatisticsPanel'),
  EnemyBattleBuffPanel: close('EnemyBattleBuffPanel'),
  CommonDialogTip: () => '确定',
  CommonRewardPanel: () => '确定',
  BattleSettleExtraReward: ({ coins }) => (coins ? '收 下' : '放 弃'),
  BattleSettlePanel: () => '结束',
  BattlePausePanel: () => '继续游戏',
  ChapterDialogPanel: () => '点击跳过',
  BattleTcoPanel: (situation) => card(situation),
  SkillTcoPanel: (situation) => card(situation),
  SpecialEventsExperience: ({ wantsWeapon }, play) => (!wantsWeapon && play.find('放弃') ? '放弃' : '试 用'),
  SpecialEventsBuff: ({ videos }, play) => (!videos && play.find('放弃') ? '放弃' : '接受'),
  SpecialEventsDialog: ({ videos }, play) => (!play.find('看视频') ? 'gift' : videos ? '看视频' : 'BtnClose'),
  SpecialEventsClimbTowerPassRoom: () => '不需要',
  TurntablePanel: (_, play) => (play.find('BtnClose') ? 'BtnClose' : '开 始'),
  BattleRevivePanel: ({ videos, gems }) => (videos ? '免费复活' : gems ? '50' : undefined),
};

/** Returns true while a panel is open. */
export async function answerPanel(play: Play, situation: Situation): Promise<boolean> {
  const name = Object.keys(ANSWERS).find((panel) => director.root.find(panel)?.running);
  if (!name) return false;
  await play.seconds(0.3);
  // After the message that there is no video, he chooses an answer without one.
  const now = play.sees('暂无视频') ? { ...situation, videos: false, coins: false, wantsWeapon: false } : situation;
  const answer = ANSWERS[name]!(now, play);
  // The panel may still be opening or closing.
  if (answer && play.find(answer)) await play.tap(answer).catch(() => {});
  return true;
}

function card({ health, videos }: Situation): Node | undefined {
  const cards = director.root.getAllBelow(ChoiceCard).filter(({ node }) => node.running);
  const free = cards.filter(({ needsVideo }) => videos || !needsVideo);
  const worth = ({ nameLabel: { text } }: ChoiceCard) => {
    if (text === HEALS) return health < HURT ? -1 : PREFERRED.length + 1;
    const place = PREFERRED.indexOf(text);
    return place < 0 ? PREFERRED.length : place;
  };
  return free.sort((a, b) => worth(a) - worth(b))[0]?.node;
}
