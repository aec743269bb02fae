// Dialog lines. Rooms and stories refer to a dialog by the id of its first line; `next` names the following line.
//
// Plot: dark masks turn their wearers against the forest. The hero breaks them one by one on her way north. The first
// guardian of the tree of life wears the very first mask.
import { later } from '../table';

/**
 * Dialog lines are written as short tuples grouped by conversation, then flattened into one record
 * keyed by line id. A row combines its speaker's name, portrait and side with the text and a link
 * to the following line. The links come from the order inside each group, so moving a line within
 * a group changes the conversation, while the order of the groups doesn't affect any link.
 * Optional fields are left out of a row when they have no value, rather than stored as undefined.
 */
export interface NpcDialogRow {
  /** A single space if nobody speaks. */
  name: string;
  /** Name of the portrait under "avatar/". */
  avatar?: string;
  /** Side of the screen: 1 is the hero's, 2 the other. */
  characterType: 1 | 2;
  /**
   * Absent for a line without text, such as dl_new_stage_17_5_1. Readers must handle a missing
   * value.
   */
  content?: string;
  /**
   * Derived from the line order in `talks`, not written by hand. Absent on the last line of a
   * group, which ends the dialog.
   */
  next?: string;
}

/**
 * The part of a row that stays the same for a speaker's lines; text and link are added per line.
 */
type Speaker = Pick<NpcDialogRow, 'name' | 'avatar' | 'characterType'>;
/**
 * The id becomes the key in the finished record, so it must be unique across all groups: with a
 * duplicate, the later line would replace the earlier one.
 */
type Line = [id: string, speaker: Speaker, content?: string];

/**
 * Speakers on side 2. Spreading an undefined `avatar` adds nothing, so a speaker without a
 * portrait has no `avatar` key at all.
 */
const other = (name: string, avatar?: string): Speaker => ({ name, ...(avatar && { avatar }), characterType: 2 });

const hero: Speaker = { name: '小勇士', avatar: 'hero_1', characterType: 1 };
/**
 * Same name and side as `hero` with another portrait, so switching between the two inside a dialog
 * changes only the picture.
 */
const sternHero: Speaker = { name: '小勇士', avatar: 'hero_1_s', characterType: 1 };
const cat = other('猫猫', 'cat_dialog');
const sentry = other('面具哨兵', 'enemy_2');
const boarKing = other('野猪王', 'boss_1');
const crowKing = other('毒乌鸦王', 'boss_2');
const apeKing = other('白猩猩王', 'boss_3');
const stoneChief = other('石面酋长', 'boss_4');
const slimeQueen = other('黏黏女王', 'boss_5');
/**
 * This name first appears in dl_new_stage_17_e_1; the dialogs before it use `voice`, which keeps
 * the name hidden until then.
 */
const frostShade = other('霜影', 'boss_7');
/**
 * No portrait is given here, nor for the elder, the tree, the unknown voice and the narrator, so
 * their rows lack `avatar`.
 */
const moss = other('苔苔');
const elder = other('苔苔长老');
const tree = other('生命之树');
/**
 * A speaker whose name is withheld. It isn't tied to one character: the line in
 * dl_new_stage_5_15_3 croaks like the crow king, while later ones belong to the northern plot.
 */
const voice = other('？？？');
/**
 * Narration. The name is a space because `name` is required, and the side is still 2 although
 * nobody speaks.
 */
const story = other(' ');

/**
 * Each inner array is one conversation and the unit of linking. Consecutive numbers in the ids
 * don't join lines: dl_new_stage_14_19_2 ends its dialog, and dl_new_stage_14_19_3 starts another.
 * First ids are referenced from elsewhere, for example dl_new_stage_1_5 by the story guide_attack,
 * so renaming one means changing its references too.
 */
const talks = (): Line[][] => [
  [
    ['test1', hero, '测试，测试，听得见吗？'],
    ['test2', moss, '听得见！苔苔收到！'],
  ],

  // First battle.
  [
    ['dl_guide_1', cat, '醒醒，小勇士！森林需要你，喵~'],
    ['dl_guide_1_2', hero, '我的剑呢？……找到了，出发！'],
  ],
  [['dl_guide_2', cat, '看见戴面具的家伙就挥剑，别怕，喵~']],
  [
    ['dl_guide_dodge', cat, '它要冲过来了，快闪开，喵！'],
    ['dl_guide_dodge_2', hero, '好险，差一点就被撞飞了。'],
  ],
  [['dl_guide_3', hero, '又来了一群戴面具的家伙！']],
  [['dl_guide_3_2', moss, '就是现在！放出你的大招！']],

  // Forest.
  [
    ['dl_new_stage_1_5', boarKing, '哼哼！谁敢踩我的蘑菇地？'],
    ['dl_new_stage_1_5_2', hero, '把苔苔们放出来，蘑菇我赔你！'],
    ['dl_new_stage_1_5_3', boarKing, '苔苔是我的，蘑菇也是我的！'],
    ['dl_new_stage_1_5_4', sternHero, '那就只好用剑跟你讲道理了。'],
  ],
  [
    ['dl_new_stage_2_10', sentry, '戴上面具的人，没有名字。'],
    ['dl_new_stage_2_10_2', hero, '没有名字也得吃饭吧？让开！'],
    ['dl_new_stage_2_10_3', moss, '小勇士，笼子的钥匙在他身上！'],
  ],
  [
    ['dl_new_stage_3_10', stoneChief, '我砸过一千块石头，你是下一块。'],
    ['dl_new_stage_3_10_2', hero, '石头可不会还手，我会。'],
    ['dl_new_stage_3_10_3', moss, '他扔完要弯腰去捡，趁那时候上！'],
    ['dl_new_stage_3_10_4', sternHero, '记住了，看我的！'],
  ],
  [
    ['dl_new_stage_4_10', boarKing, '又是你！这回我可吃饱了！'],
    ['dl_new_stage_4_10_2', hero, '吃那么饱，还跑得动吗？'],
    ['dl_new_stage_4_10_3', story, '野猪王的面具裂开了一条缝。'],
    ['dl_new_stage_4_10_4', moss, '他在发抖……面具好像很烫！'],
    ['dl_new_stage_4_10_5', sternHero, '原来是面具在作怪，我来打碎它！'],
  ],

  // Poison pools.
  [
    ['dl_new_stage_5_15', moss, '前面就是毒池，别喝那里的水！'],
    ['dl_new_stage_5_15_2', hero, '绿油油还冒泡，谁会想喝啊。'],
    ['dl_new_stage_5_15_3', voice, '呱——又来了一个不怕死的。'],
  ],
  [
    ['dl_new_stage_6_15', elder, '这片池子，从前开满了荷花。'],
    ['dl_new_stage_6_15_2', hero, '等我赶走乌鸦，它还会再开的。'],
    ['dl_new_stage_6_15_3', elder, '那我先把花种准备好。'],
  ],
  [
    ['dl_new_stage_7_20', crowKing, '呱！好亮的剑，归我了！'],
    ['dl_new_stage_7_20_2', hero, '想要？先接得住再说。'],
    ['dl_new_stage_7_20_3', crowKing, '我有一整池的毒，你有什么？'],
    ['dl_new_stage_7_20_4', sternHero, '我有一村子等我吃晚饭的苔苔。'],
  ],
  [
    ['dl_new_stage_8_20', slimeQueen, '留下来陪我玩嘛，黏住你哦~'],
    ['dl_new_stage_8_20_2', hero, '我的靴子！快松开！'],
    ['dl_new_stage_8_20_3', moss, '别站着不动，她会越缠越紧！'],
  ],
  [
    ['dl_new_stage_9_19', hero, '雾里有翅膀的声音……'],
    ['dl_new_stage_9_19_2', moss, '不止一只！小心头顶！'],
  ],
  [
    ['dl_new_stage_9_20', crowKing, '呱哈哈！这次我带了兄弟！'],
    ['dl_new_stage_9_20_2', hero, '你们长得一样，打起来真省事。'],
    ['dl_new_stage_9_20_3', moss, '左边那只才是真的！……大概吧！'],
    ['dl_new_stage_9_20_4', hero, '大概？'],
    ['dl_new_stage_9_20_5', sternHero, '没关系，两只一起打！'],
  ],
  [['dl_new_stage_9_21', elder, '水变清了……谢谢你，孩子。']],
  [
    ['dl_new_stage_10_20', moss, '池底有个亮晶晶的东西！'],
    ['dl_new_stage_10_20_2', hero, '是面具的碎片，还热着呢。'],
    ['dl_new_stage_10_20_3', voice, '把它……还给我……'],
  ],
  [
    ['dl_new_stage_11_20', voice, '每碎一张面具，我就更冷一分。'],
    ['dl_new_stage_11_20_2', hero, '你是谁？躲着可不算好汉。'],
    ['dl_new_stage_11_20_3', voice, '往北走吧，雪会告诉你。'],
    ['dl_new_stage_11_20_4', sternHero, '好，我正想堆个雪人。'],
  ],
  [
    ['dl_new_stage_12_20', moss, '笼子全打开啦！大家都自由了！'],
    ['dl_new_stage_12_20_2', hero, '你们先回家，树下见。'],
    ['dl_new_stage_12_20_3', tree, '孩子，我又长出了一片新叶。'],
  ],

  // Snow.
  [
    ['dl_new_stage_13_20', apeKing, '雪山是我的，雪球也是我的！'],
    ['dl_new_stage_13_20_2', hero, '那就打一场雪仗，输的让路。'],
    ['dl_new_stage_13_20_3', apeKing, '吼！我的雪球里包着石头！'],
    ['dl_new_stage_13_20_4', sternHero, '耍赖！看剑！'],
  ],
  [
    ['dl_new_stage_14_19', moss, '这个脚印，比我的小木屋还大。'],
    ['dl_new_stage_14_19_2', hero, '顺着它走，准没错。'],
  ],
  [
    ['dl_new_stage_14_19_3', hero, '脚印到悬崖边就没了？'],
    ['dl_new_stage_14_19_4', moss, '他跳过去了……那我们呢？'],
    ['dl_new_stage_14_19_5', hero, '抓紧我的披风，我们也跳！'],
  ],
  [
    ['dl_new_stage_14_20', apeKing, '你竟然追到了这里？'],
    ['dl_new_stage_14_20_2', hero, '你的脚印太好认了。'],
    ['dl_new_stage_14_20_3', story, '白猩猩王害羞地把脚藏了起来。'],
  ],
  [
    ['dl_new_stage_14_20_4', voice, '没用的大个子，让我来帮你。'],
    ['dl_new_stage_14_20_5', sternHero, '他的面具发光了！大家退后！'],
  ],
  [
    ['dl_new_stage_14_20_6', story, '面具碎了，雪地忽然安静下来。'],
    ['dl_new_stage_14_20_7', apeKing, '头好轻……我刚才做了什么？'],
    ['dl_new_stage_14_20_8', hero, '你扔了我一身雪球。'],
    ['dl_new_stage_14_20_9', story, '他红着脸，递来一根冻香蕉。'],
    ['dl_new_stage_14_20_10', hero, '好吃！面具是谁给你的？'],
    ['dl_new_stage_14_20_11', story, '他指了指更北边的冰原。'],
  ],
  [
    ['dl_new_stage_15_20', hero, '越往北，你的叶子越没精神。'],
    ['dl_new_stage_15_20_2', moss, '我没事！我要给你带路！'],
    ['dl_new_stage_15_20_3', hero, '那就钻进我的帽子里吧。'],
    ['dl_new_stage_15_20_4', moss, '哇，里面还有饼干渣！'],
  ],
  [
    ['dl_new_stage_16_20', voice, '回去吧，这里只剩下冬天。'],
    ['dl_new_stage_16_20_2', hero, '冬天过完就是春天，我等得起。'],
    ['dl_new_stage_16_20_3', voice, '我也曾经这样相信过。'],
    ['dl_new_stage_16_20_4', sternHero, '你认识生命之树，对不对？'],
    ['dl_new_stage_16_20_5', voice, '不要提起它！'],
  ],
  [
    ['dl_new_stage_16_21', tree, '那孩子，是我的第一位守护者。'],
    ['dl_new_stage_16_21_2', sternHero, '我会把他带回家的。'],
  ],

  // Ice field and ending.
  [
    ['dl_new_stage_17_1_1', story, '冰原的风里，夹着一首旧童谣。'],
    ['dl_new_stage_17_1_2', hero, '苔苔们也会唱这首歌。'],
  ],
  [
    ['dl_new_stage_17_2_1', moss, '这些冰雕……都是从前的苔苔！'],
    ['dl_new_stage_17_2_2', sternHero, '别怕，我们会让他们醒过来。'],
  ],
  [
    ['dl_new_stage_17_3_1', voice, '他们睡着了，就不会再受伤。'],
    ['dl_new_stage_17_3_2', hero, '可也不会再笑了。'],
    ['dl_new_stage_17_3_3', voice, '安静一点，不好吗？'],
  ],
  [['dl_new_stage_17_4_1', story, '远处的冰塔上，亮起了一盏灯。']],
  [
    ['dl_new_stage_17_4_2', hero, '灯下有人在等我们。'],
    ['dl_new_stage_17_4_3', moss, '会不会是陷阱？'],
    ['dl_new_stage_17_4_4', hero, '会点灯等人的，多半是怕孤单。'],
    ['dl_new_stage_17_4_5', moss, '那我带上一块热乎的蘑菇饼。'],
  ],
  // Dialogs without text. They open, but nobody speaks.
  ...Array.from({ length: 13 }, (_, i): Line[] => [
    [`dl_new_stage_17_${i + 5}_1`, story],
    [`dl_new_stage_17_${i + 5}_2`, story],
  ]),
  [
    ['dl_new_stage_17_t_1', voice, '你终于来了。门没有锁。'],
    ['dl_new_stage_17_t_2', hero, '那我就不客气了，打扰啦。'],
  ],
  [
    ['dl_new_stage_17_e_1', frostShade, '我守了树一百个冬天，没人记得。'],
    ['dl_new_stage_17_e_2', hero, '树记得，是它让我来接你的。'],
    ['dl_new_stage_17_e_3', frostShade, '说谎！它早就忘了我！'],
    ['dl_new_stage_17_e_4', moss, '小勇士，他的面具在掉眼泪！'],
    ['dl_new_stage_17_e_5', hero, '苔苔们还在唱你教的童谣呢。'],
    ['dl_new_stage_17_e_6', frostShade, '他们……还记得那首歌？'],
    ['dl_new_stage_17_e_7', sternHero, '小心！面具又变黑了！'],
  ],
  [
    ['dl_new_stage_17_t2_1', frostShade, '快走……它不让我停下……'],
    ['dl_new_stage_17_t2_2', hero, '我答应过树，要带你回家。'],
    ['dl_new_stage_17_t2_3', moss, '面具裂开了！就差一点点！'],
    ['dl_new_stage_17_t2_4', frostShade, '那就……拜托你了。'],
    ['dl_new_stage_17_t2_5', sternHero, '忍一忍，马上就不冷了。'],
  ],
  [
    ['dl_new_stage_17_e_11', story, '面具碎了，冰原开出第一朵小花。'],
    ['dl_new_stage_17_e_12', tree, '欢迎回家，我的孩子们。'],
    ['dl_new_stage_17_e_13', hero, '我们回来啦！晚饭吃什么？'],
    ['dl_new_stage_17_e_14', moss, '蘑菇汤、蘑菇饼、烤蘑菇！'],
    ['dl_new_stage_17_e_15', hero, '有没有……不是蘑菇的？'],
    ['dl_new_stage_17_e_16', elder, '有！猩猩送来的冻香蕉！'],
    ['dl_new_stage_17_e_17', hero, '那就开饭吧！'],
  ],
];

/**
 * `flatMap` removes the grouping after the links are set, leaving id and row pairs for
 * `Object.fromEntries`.
 */
export const NpcDialogConfig: Record<string, NpcDialogRow> = later(() =>
  Object.fromEntries(
    talks().flatMap((lines) =>
      lines.map(([id, speaker, content], i) => {
        // The id of the following tuple in the same group. For dl_guide_1 this is dl_guide_1_2;
        // for dl_guide_1_2 the index runs past the end, and `?.` yields undefined instead of
        // throwing.
        const next = lines[i + 1]?.[0];
        // The speaker is spread into a new object because many lines share it; adding text to the
        // shared one would leak into other rows.
        return [id, { ...speaker, ...(content && { content }), ...(next && { next }) }];
      }),
    ),
  ),
);
