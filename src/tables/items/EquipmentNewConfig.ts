// All types of equipment. An entry only lists what is special about the type. Levels, glow and sort order follow from
// family and quality and are added below.
import { later } from '../table';
import { maxLevel } from './equipmentLevels';
import type { Quality } from './quality';

/**
 * One row of the table, filled by equipment() from a short Kind tuple plus its family and quality.
 * The id is not part of the row. It is the key under which EquipmentNewConfig stores it, so code
 * that holds just a row cannot tell which type it came from.
 */
export interface EquipmentRow {
  name: string;
  /**
   * Set to 1 for every row built here, because equipment() writes it as a constant.
   */
  valid: number;
  desc: string;
  /**
   * The value 'shild' is stored as spelt here, while picture paths and level tables say 'armor'.
   * familyWord translates between the two, so a path must not be built from this field directly.
   */
  type: 'weapon' | 'shild' | 'ornament';
  /**
   * Start weight of the quality plus the rank within it, for example 200 + 4 = 204 for the ice
   * sword. Two rows may carry the same weight, so it cannot serve as a unique key.
   */
  sortWeight: number;
  icon: string;
  /** Looping glow behind the icon of rare equipment. */
  effectPath?: string;
  /**
   * Filled for weapons alone, and with the same effect for each of them.
   */
  bladeEffect?: string;
  /** Picture of the weapon in the hero's hand. */
  boneName?: string;
  /**
   * Like bladeEffect, a weapon field with one fixed value. What differs between weapons in the
   * hand is boneName.
   */
  spriteFrame?: string;
  /**
   * Buff ids joined by "|", in the order in which the Kind lists them. The field is left out when
   * a type has no buffs, so readers must cope with undefined.
   */
  buffList?: string;
  quality: Quality;
  maxLevel: number;
  /**
   * Derived from family and quality, so types that share both also share a level table. The folder
   * is 'weapon/' for the other families as well: a blue ornament gets
   * 'weapon/ornament_common_blue' and a green armour 'weapon/armor_common_green'.
   */
  levelConfigName: string;
  GemLimit?: string;
  LimitNum?: number;
}

// No enemy attacks with an element and none is a dragon, so no equipment here protects against elements or hunts
// dragons.
type Kind = [id: string, name: string, buffList: string, desc: string, picture?: string];
/**
 * The block in which a Kind stands decides its quality, and with it the weight, glow, maximum
 * level and level table. Moving a line to another block changes all of these. A family may leave
 * out a quality, as finerArmour does with grey.
 */
type Kinds = Partial<Record<Quality, Kind[]>>;
/**
 * Id and row as a pair, the shape that Object.fromEntries takes, so single entries and whole
 * families can be spread into one list.
 */
type Entry = [id: string, row: EquipmentRow];

/**
 * Each sword names its picture in the fifth column, because the second part of its id would not
 * do. SWoRd_firE_1 and SWoRd_fiRe_maSteR_1 would both yield 'fire' and share an icon. The same
 * name also becomes boneName. The orange list takes the weights 400 to 402. The trial swords sit
 * at 403 and weApOn_rEd_gHOst at 404, so a fourth orange sword added here would share the weight
 * of the trial swords.
 */
const weapons = (): Kinds => ({
  grey: [['swoRD_IROn_1', '铁剑', 'Wbuff_Damage_2', '使用黑铁与红色原石打造而成，结实耐用', 'tiejian']],
  green: [
    ['swOrD_SOLdiER_1', '士兵长剑', 'Wbuff_Damage_4', '士兵们最信赖的伙伴，挥起来十分顺手', 'shibingchangjian'],
    ['SWORd_stEEl_1', '钢剑', 'Wbuff_Damage_5', '反复锻打的钢剑，比铁剑更加锋利', 'gangjian'],
    ['sWorD_rED_1', '赤石剑', 'Wbuff_Damage_3|Wbuff_FireDamage_3', '镶嵌着红色原石的剑，剑身微微发热', 'chishijian'],
    ['sWORD_magIC_1', '魔法剑', 'Wbuff_MgcDamage_5', '蓝色原石让剑身充满魔力，是打造元素之剑的基础', 'mofajian'],
    ['SwoRD_bLACkSTOnE_1', '黑石剑', 'Wbuff_Damage_3|Wbuff_Crit_4', '用神秘石磨成的黑色剑刃，总能找到敌人的破绽', 'heishijian'],
  ],
  blue: [
    ['SWORD_PlATinUM_1', '白金剑', 'Wbuff_Damage_8|Wbuff_Crit_4', '白金打造的长剑，永远光亮如新', 'baijinjian'],
    ['SWoRD_gOLd_1', '黄金剑', 'Wbuff_Damage_8|Wbuff_CritDamage_8', '沉甸甸的黄金剑，砸下去比砍下去更疼', 'huangjinjian'],
    ['SWorD_DragoN_1', '龙骨剑', 'Wbuff_Damage_6|Wbuff_Crit_6', '剑骨取自巨龙，出鞘时隐隐传来龙吟', 'longgujian'],
    ['SWoRd_firE_1', '火之剑', 'Wbuff_AtkWithFire|Wbuff_AtkWithFire_Damage|Wbuff_FireDamage_10', '被赋予了火焰之力的魔法剑，可以强化火焰系技能', 'huozhijian'],
    ['sWOrD_icE_1', '冰之剑', 'Wbuff_AtkWithIce|Wbuff_AtkWithIce_Damage|Wbuff_IceDamage_10', '被赋予了寒冰之力的魔法剑，可以强化冰霜系技能', 'bingzhijian'],
    ['SwOrD_wind_1', '风之剑', 'Wbuff_AtkWithWind|Wbuff_AtkWithWind_Damage|Wbuff_WindDamage_10', '被赋予了飓风之力的魔法剑，可以强化风系技能', 'fengzhijian'],
    ['SWOrD_elEc_1', '雷之剑', 'Wbuff_AtkWithElec|Wbuff_AtkWithElec_Damage|Wbuff_ElecDamage_10', '被赋予了雷电之力的魔法剑，可以强化雷电系技能', 'leizhijian'],
    ['SWoRd_FoRBIDdeN_1', '禁忌之剑', 'Wbuff_Damage_50|Wbuff_Forbidden', '被封印的禁忌之剑，以持有者的生命换取惊人的力量', 'jinjizhijian'],
    ['sWOrD_hElL_1', '地狱之剑', 'Wbuff_Hell|Wbuff_Damage_6|Wbuff_FireDamage_5', '从地狱深处带回的剑，剑刃上的火焰从不熄灭', 'diyuzhijian'],
    ['SWord_MOoN_1', '月光剑', 'Wbuff_Moon|Wbuff_Energy_5', '剑身映着清冷的月光，夜里尤其锋利', 'yueguangjian'],
    ['sWoRd_STAr_1', '星辰剑', 'Wbuff_MgcDamage_10|Wbuff_Energy_5', '由星尘凝聚而成，每次挥动都会洒下点点星光', 'xingchenjian'],
    ['swOrd_LOrd_1', '领主之剑', 'Wbuff_Damage_8|Wbuff_MaxHp_8', '历代领主的佩剑，握住它就多了一份底气', 'lingzhuzhijian'],
    ['SwOrd_KnIGhT_1', '骑士之剑', 'Wbuff_Damage_6|Wbuff_Defense_10', '骑士的荣耀之剑，能攻也能守', 'qishizhijian'],
    ['sword_WarrIoR_1', '勇士之剑', 'Wbuff_Warrior|Wbuff_Crit_5', '只有冲在最前面的勇士才配得上它', 'yongshizhijian'],
  ],
  purple: [
    ['sword_sUperMeTaL_1', '超合金剑', 'Wbuff_Damage_15|Wbuff_Crit_8|Wbuff_CritDamage_8', '白金与黄金熔成的超合金，世上少有它斩不断的东西', 'chaohejinjian'],
    ['swoRd_MirAcLe_1', '奇迹之剑', 'Wbuff_Miracle|Wbuff_MaxHp_10', '每一次命中都会带来小小的奇迹，为持有者恢复生命', 'qijizhijian'],
    ['sWOrd_DRAGOnkILler_1', '斩龙剑', 'Wbuff_Damage_20|Wbuff_CritDamage_10', '为屠龙而生的剑，一击就能劈开最硬的鳞甲', 'zhanlongjian'],
    ['SWoRd_fiRe_maSteR_1', '火焰主宰', 'Wbuff_AtkWithFire|Wbuff_AtkWithFire_Damage|Wbuff_FireDamage_25', '火焰在剑中臣服，可以大幅强化火焰系技能', 'huoyanzhuzai'],
    ['SWOrD_icE_mastER_1', '寒冰主宰', 'Wbuff_AtkWithIce|Wbuff_AtkWithIce_Damage|Wbuff_IceDamage_25', '寒冰在剑中臣服，可以大幅强化冰霜系技能', 'hanbingzhuzai'],
    ['SWorD_WinD_MASTEr_1', '飓风主宰', 'Wbuff_AtkWithWind|Wbuff_AtkWithWind_Damage|Wbuff_WindDamage_25', '飓风在剑中臣服，可以大幅强化风系技能', 'jufengzhuzai'],
    ['sWOrD_ELEC_masTEr_1', '雷电主宰', 'Wbuff_AtkWithElec|Wbuff_AtkWithElec_Damage|Wbuff_ElecDamage_25', '雷电在剑中臣服，可以大幅强化雷电系技能', 'leidianzhuzai'],
    ['SwoRD_dISAstER_1', '灾厄之剑', 'Wbuff_Damage_40|Wbuff_Crit_20|Wbuff_Disaster', '给敌人带来灾厄，也让持有者更容易受伤', 'zaiezhijian'],
    ['sworD_PhaNTOM_1', '幻影之剑', 'Wbuff_Phantom|Wbuff_Damage_10', '剑影重重，命中敌人时有概率召唤幻影一同作战', 'huanyingzhijian'],
    ['SworD_kiNG_1', '王者之剑', 'Wbuff_Damage_15|Wbuff_MaxHp_20', '王者的象征，在首领面前也绝不低头', 'wangzhezhijian'],
    ['sWORd_VIctorY_1', '胜利之剑', 'Wbuff_Victory|Wbuff_Damage_8|Wbuff_Crit_10', '据说带着它出征的人从未输过', 'shenglizhijian'],
    ['SworD_voW_1', '誓约之剑', 'Wbuff_Damage_10|Wbuff_Defense_20|Wbuff_CureUp_10', '立下守护的誓言，剑便会守护你', 'shiyuezhijian'],
    ['swoRd_mEtEoR_1', '陨星剑', 'Wbuff_Damage_10|Wbuff_MgcDamage_20|Wbuff_Energy_10', '用坠落的星辰锻造，挥剑时仿佛流星划过', 'yunxingjian'],
  ],
  orange: [
    ['SWoRd_hEll_DRAgON_1', '炼狱魔龙剑', 'Wbuff_Hell|Wbuff_AtkWithFire|Wbuff_AtkWithFire_Damage|Wbuff_FireDamage_40|Wbuff_Crit_10', '炼狱魔龙的怒火封印其中，所到之处化为火海', 'lianyumolongjian'],
    ['SWORd_SupER_UniveRsE_1', '超级宇宙剑', 'Wbuff_Damage_20|Wbuff_MgcDamage_20|Wbuff_Crit_10|Wbuff_CritDamage_10|Wbuff_Energy_20', '握在手中的是一整个宇宙', 'chaojiyuzhoujian'],
    ['SworD_univerSe_PhAntoM_1', '宇宙幻影剑', 'Wbuff_UniversePhantom|Wbuff_Damage_20|Wbuff_Crit_20', '幻影来自另一个宇宙的你，命中敌人时更容易现身', 'yuzhouhuanyingjian'],
  ],
});

/**
 * The pictures come from the ids: aRmor_mAopIyIfU_1 gives 'equipment/armor/maopiyifu'. Renaming an
 * id therefore also needs a renamed picture. The green ranks run from 0 to 6. The blue ones also
 * end at 6, although there are eight entries, since the storm robe shares rank 3 with the
 * lightning robe. The start ranks passed for finerArmour depend on these ends.
 */
const armour = (): Kinds => ({
  grey: [
    ['aRmor_mAopIyIfU_1', '毛皮衣服', '', '动物毛皮做成的衣服，可以到保暖作用'],
    ['aRmor_JIANyIKaiJIa_1', '简易铠甲', 'Wbuff_Defense_5p', '用骨头和兽角拼成的铠甲，总比没有强'],
  ],
  green: [
    ['ArMOr_YuanGUchAnGpao_1', '远古长袍', 'Wbuff_Yuanguchangpao', '远古流传下来的长袍，技能点不足时会加快恢复'],
    ['Armor_FAsHIchAnGpaO_1', '法师长袍', 'Wbuff_MgcDamage_5|Wbuff_Energy_5', '法师学徒的长袍，可以缝上各种元素饰品'],
    ['aRmor_zHaNdOUFU_1', '战斗服', 'Wbuff_Damage_3|Wbuff_MaxHp_5', '轻便结实的战斗服，行动毫无阻碍'],
    ['aRMOr_zhAnDOUKaIJIA_1', '战斗铠甲', 'Wbuff_Defense_10', '铁片加固的铠甲，战场上的老朋友'],
    ['ARmor_Linjia_1', '鳞甲', 'Wbuff_Defense_5|Wbuff_MaxHp_4', '怪物鳞片串成的护甲，又轻又结实'],
    ['aRMor_ChaNGjIaokAijIa_1', '长角铠甲', 'Wbuff_Defense_5|Wbuff_Changjiaokaijia', '布满长角的铠甲，攻击它的敌人也会受伤'],
    ['armoR_MofAKAIjIA_1', '魔法铠甲', 'Wbuff_Defense_5|Wbuff_MgcDamage_5', '原石让铠甲拥有了魔力，是许多名铠的雏形'],
  ],
  blue: [
    ['ArmOR_sHENmiCHAngpaO_1', '神秘长袍', 'Wbuff_MgcDamage_10|Wbuff_Shenmichangpao', '没人知道是谁缝制的，技能点不足时会加快恢复'],
    ['ArmOr_huoyANchANGpAo_1', '火焰长袍', 'Wbuff_FireDamage_20|Wbuff_MaxHp_5', '火焰在衣角跳动，却不会烫伤穿着它的人'],
    ['ArmoR_HaNbINgchAngpaO_1', '寒冰长袍', 'Wbuff_IceDamage_20|Wbuff_MaxHp_5', '穿上它，夏天再也不怕热了'],
    ['ARmoR_leIdiAncHANGpAO_1', '雷电长袍', 'Wbuff_ElecDamage_20|Wbuff_MaxHp_5', '噼啪作响的长袍，脱下时要小心静电'],
    ['ArMOR_JUfeNgcHANGpAO_1', '飓风长袍', 'Wbuff_WindDamage_20|Wbuff_MaxHp_5', '无风时也会轻轻飘起的长袍'],
    ['arMor_YOnGSHiZHiyI_1', '勇士之衣', 'Wbuff_Damage_6|Wbuff_MaxHp_10', '勇士的披挂，越战越勇'],
    ['armOR_wUzHezhiYI_1', '武者之衣', 'Wbuff_Damage_6|Wbuff_Crit_6', '武者修行时的衣服，出手更快更准'],
    ['armor_ZhiyuKAIjIa_1', '治愈铠甲', 'Wbuff_Defense_20|Wbuff_Zhiyukaijia', '治愈系铠甲，穿着者受到伤害时有概率触发对其进行治疗'],
  ],
});

/**
 * Joins the same family as armour() but goes through family() in a call of its own, so its ranks
 * would start again at 0 without the start ranks given there. Purple and orange occur just in this
 * list and do start at 0, which gives weights from 300 and from 400.
 */
const finerArmour = (): Kinds => ({
  green: [
    // Players wear it from the second day on. With the defence of a higher quality, early enemies could not hurt them.
    ['aRmoR_jIngLiNgWangzHikaI_1', '精灵王之铠', 'Wbuff_Jinglingwangzhikai|Wbuff_Speed_10|Wbuff_Jinglingwangzhikai_addbuff', '精灵王的宝铠，有概率完全抵挡一次伤害，随后更加坚固'],
  ],
  blue: [
    ['ArMoR_zhONgzhuANgKAijiA_1', '重装铠甲', 'Wbuff_Defense_40|Wbuff_SpeedDown_10', '厚重的玄铁铠甲，走得慢一点，但站得更稳'],
    ['ARmoR_loNgliNjIA_1', '龙鳞甲', 'Wbuff_Defense_20|Wbuff_MaxHp_10', '层层龙鳞，刀剑也砍不穿'],
    ['aRmoR_cijIA_1', '刺甲', 'Wbuff_Defense_15|Wbuff_Cijia', '长满尖刺的护甲，谁碰谁疼'],
    ['ARmOR_jINGLINgKAIJiA_1', '精灵铠甲', 'Wbuff_Defense_15|Wbuff_Speed_10|Wbuff_CastSpeed_2', '轻如羽毛的精灵铠甲，释放技能后会跑得更快'],
    ['ArMOr_sheNShENGKaijIA_1', '神圣铠甲', 'Wbuff_Defense_20|Wbuff_CastInvincible_1', '圣光庇护的铠甲，释放技能后短暂无敌'],
    ['ARMOr_HUaNYiNgJIa_1', '幻影甲', 'Wbuff_Defense_15|Wbuff_Huanyingjia', '受到伤害时，有概率召唤幻影还击'],
  ],
  purple: [
    ['arMor_aoSHUzHIYI_1', '奥术之衣', 'Wbuff_MgcDamage_20|Wbuff_MaxHp_8|Wbuff_Aoshuzhiyi', '写满奥术符文的法衣，技能点不足时会加快恢复'],
    ['ArmOr_SHENghuOzHiyI_1', '圣火之衣', 'Wbuff_FireDamage_30|Wbuff_MgcDamage_10|Wbuff_MaxHp_10', '圣火织成的法衣，温暖而强大'],
    ['ARmoR_nuLeizHIYi_1', '怒雷之衣', 'Wbuff_ElecDamage_30|Wbuff_MgcDamage_10|Wbuff_MaxHp_10', '雷云缝在衣里，怒吼时会有雷声回应'],
    ['Armor_binGSHuAnGZHIYI_1', '冰霜之衣', 'Wbuff_IceDamage_30|Wbuff_MgcDamage_10|Wbuff_MaxHp_10', '永不融化的冰霜织成的法衣'],
    ['ArmoR_jUFeNgZhiyi_1', '飓风之衣', 'Wbuff_WindDamage_30|Wbuff_MgcDamage_10|Wbuff_MaxHp_10', '把飓风披在身上，脚步也轻快起来'],
    ['armOr_daqiuzHANgZhiyI_1', '大酋长之衣', 'Wbuff_Damage_10|Wbuff_MaxHp_20|Wbuff_CureUp_10', '部落大酋长的战衣，凝聚着族人的祝福'],
    ['Armor_LoNgzHIzHaNpaO_1', '龙之战袍', 'Wbuff_Damage_15|Wbuff_Crit_8|Wbuff_CritDamage_8', '披上龙之战袍，便有了龙的气势'],
    ['ARMOR_HuaNmOjiA_1', '幻魔甲', 'Wbuff_Defense_30|Wbuff_Huanmojia', '铠甲中的幻魔每隔一段时间就会现身助战'],
    ['ArMoR_guAnGHUiKaIjiA_1', '光辉铠甲', 'Wbuff_Defense_30|Wbuff_CastInvincible_2', '散发光辉的铠甲，释放技能后短暂无敌'],
    ['aRmoR_chaOheJinKaIJia_1', '超合金铠甲', 'Wbuff_Defense_50|Wbuff_CastDmgReduction90_2', '超合金铸成的铠甲，释放技能后几乎不会受伤'],
    ['ArmOR_qijikaiJIA_1', '奇迹铠甲', 'Wbuff_Defense_30|Wbuff_Qijikaijia_a|Wbuff_Qijikaijia_b', '受到攻击时有概率恢复生命，越危险越容易出现奇迹'],
    ['aRMOR_renZHIkAijia_1', '刃之铠甲', 'Wbuff_Defense_30|Wbuff_Renzhikaijia', '由利刃拼成的铠甲，攻击它就是攻击自己'],
    ['ArmOr_LonGshEnJiA_1', '龙神甲', 'Wbuff_Defense_40|Wbuff_MaxHp_20|Wbuff_DmgReduction_5', '龙神蜕下的鳞甲，刀剑见了也会绕路'],
  ],
  orange: [
    ['ArMoR_ChuAnshimishUfAYi_1', '传世秘术法衣', 'Wbuff_MgcDamage_20|Wbuff_MaxHp_20|Wbuff_FocusSkillEnergy_20|Wbuff_Aoshuzhiyi|Wbuff_CastRecover_5', '代代相传的秘术都绣在这件法衣上，技能来得更快，释放后还会恢复生命'],
    ['ArMOR_YONGHEnGJIngUangsHEnGkAi_1', '永恒金光圣铠', 'Wbuff_Defense_50|Wbuff_MaxHp_30|Wbuff_CastInvincible_3|Wbuff_Resurrection', '金光永不消散的圣铠，倒下的英雄会再次站起'],
  ],
});

/**
 * A strengthened ornament repeats the middle part of the id of its basic form and ends in _2.
 * Letter case may differ between the two, as word() lowers it: both prayer rings end up with
 * 'equipment/ornament/qidaojiezhi'. Blue is the longest list with 16 entries, weights 200 to 215,
 * well below the stones, which start at 250 in that quality.
 */
const ornaments = (): Kinds => ({
  grey: [
    ['oRNamENt_tIejiezHi_1', '铁戒指', 'Wbuff_Damage_1', '朴素的铁戒指，可以镶上原石'],
    ['ORNaMenT_TiEXIaNGLIAN_1', '铁项链', 'Wbuff_MaxHp_2', '朴素的铁项链，可以镶上原石'],
  ],
  green: [
    ['orNAMENT_huoyanjiezHi_1', '火焰戒指', 'Wbuff_FireDamage_5|Wbuff_MaxHp_2', '戒面上跳动着一朵小火苗'],
    ['ORnaMeNt_hanBIngjIezhI_1', '寒冰戒指', 'Wbuff_IceDamage_5|Wbuff_MaxHp_2', '戴久了指尖会凉凉的'],
    ['oRNamEnt_juFENGJIezHI_1', '飓风戒指', 'Wbuff_WindDamage_5|Wbuff_MaxHp_2', '贴近耳边能听到风声'],
    ['ORNamenT_LeidiANjieZHi_1', '雷电戒指', 'Wbuff_ElecDamage_5|Wbuff_MaxHp_2', '握拳时会冒出电火花'],
    ['oRNAmENt_hUOYaNxIANGlIAN_1', '火焰项链', 'Wbuff_FireDamage_3|Wbuff_MaxHp_4', '暖暖的项链，贴着心口很安心'],
    ['OrnamEnt_hanBInGXiAnGLIaN_1', '寒冰项链', 'Wbuff_IceDamage_3|Wbuff_MaxHp_4', '凉凉的项链，让人时刻保持冷静'],
    ['orNaMenT_jufeNgxIaNgliaN_1', '飓风项链', 'Wbuff_WindDamage_3|Wbuff_MaxHp_4', '轻轻的项链，总想随风飘起来'],
    ['OrnAmEnT_LeIDianXIanGLIAn_1', '雷电项链', 'Wbuff_ElecDamage_3|Wbuff_MaxHp_4', '麻麻的项链，戴上它就不会犯困'],
    ['oRNAmEnT_zHaNShihuizhaNg_1', '战士徽章', 'Wbuff_Damage_4', '颁给勇敢战士的徽章'],
  ],
  blue: [
    ['orNAMENT_huoyanjiezHi_2', '强化火焰戒指', 'Wbuff_FireDamage_20', '戒面上的火苗烧得更旺了'],
    ['ORnaMeNt_hanBIngjIezhI_2', '强化寒冰戒指', 'Wbuff_IceDamage_20', '戒指周围总飘着细小的雪花'],
    ['oRNamEnt_juFENGJIezHI_2', '强化飓风戒指', 'Wbuff_WindDamage_20', '一挥手就能卷起旋风'],
    ['ORNamenT_LeidiANjieZHi_2', '强化雷电戒指', 'Wbuff_ElecDamage_20', '雷声从戒指里隐隐传来'],
    ['oRNAmENt_hUOYaNxIANGlIAN_2', '强化火焰项链', 'Wbuff_FireDamage_10|Wbuff_MaxHp_8', '烈火也只能让它更加温暖'],
    ['OrnamEnt_hanBInGXiAnGLIaN_2', '强化寒冰项链', 'Wbuff_IceDamage_10|Wbuff_MaxHp_8', '再冷的寒风也吹不进来'],
    ['orNaMenT_jufeNgxIaNgliaN_2', '强化飓风项链', 'Wbuff_WindDamage_10|Wbuff_MaxHp_8', '狂风到了身边就变成微风'],
    ['OrnAmEnT_LeIDianXIanGLIAn_2', '强化雷电项链', 'Wbuff_ElecDamage_10|Wbuff_MaxHp_8', '雷电都乖乖绕到它里面去了'],
    ['ORNAmEnt_tOnGliNgHUIZhaNG_1', '统领徽章', 'Wbuff_Damage_8|Wbuff_MaxHp_5', '统领千军的人才能佩戴的徽章'],
    ['ornAmENt_qIdAOJiEzhi_1', '祈祷戒指', 'Wbuff_Qidaojiezhi', '虔诚的祈祷会得到回应，持续恢复生命'],
    ['oRNaMEnt_XingGuANgerhUaN_1', '星光耳环', 'Wbuff_Energy_10|Wbuff_MgcDamage_5', '像两颗小星星，技能点积攒得更快'],
    ['ORNAMeNT_hUangjINjiEZHi_1', '黄金戒指', 'Wbuff_Damage_5|Wbuff_MaxHp_5', '又贵重又实用的戒指'],
    ['ORNamEnT_DOushihuWAN_1', '斗士护腕', 'Wbuff_Crit_6|Wbuff_CritDamage_4', '斗士的护腕，出拳更有力'],
    ['oRnaMENT_qiSHishoutaO_1', '骑士手套', 'Wbuff_Damage_4|Wbuff_Defense_10', '骑士的铁手套，握剑挡箭两不误'],
    ['OrNAmeNt_NuHUOhUIzhanG_1', '怒火徽章', 'Wbuff_Damage_8|Wbuff_Crit_3', '燃烧着怒火的徽章，戴上它很难保持冷静'],
    ['OrNaMeNT_jIfeNgjIEzHi_1', '疾风戒指', 'Wbuff_Speed_10|Wbuff_Damage_2', '戴上它，脚步像风一样轻快'],
  ],
  purple: [
    ['OrNament_qiDaOJiezhI_2', '强化祈祷戒指', 'Wbuff_HealLife_2', '祈祷的力量更加强大，持续恢复更多生命'],
    ['ornaMent_xingGUANgerHUAN_2', '强化星光耳环', 'Wbuff_Energy_20|Wbuff_MgcDamage_10', '星光更加耀眼，技能点积攒得更快'],
    ['oRNAMeNt_HUAngJiNJiEzhI_2', '强化黄金戒指', 'Wbuff_Damage_10|Wbuff_MaxHp_10', '足金打造，闪得敌人睁不开眼'],
    ['oRnAMeNT_DoUshIHuwAN_2', '强化斗士护腕', 'Wbuff_Crit_10|Wbuff_CritDamage_10', '久经沙场的护腕，每一拳都直击要害'],
    ['ORnAMENt_QIShisHoUTao_2', '强化骑士手套', 'Wbuff_Damage_8|Wbuff_Defense_20', '受过祝福的铁手套，再重的剑也握得稳'],
    ['ornamENT_NUhUOhUizhaNg_2', '强化怒火徽章', 'Wbuff_Damage_15|Wbuff_Crit_5', '怒火越烧越旺，谁也别想拦住你'],
    ['OrnAMent_JIfeNGjIEZHi_2', '强化疾风戒指', 'Wbuff_Speed_20|Wbuff_Dodge_5', '快到连影子都追不上'],
    ['ornaMent_bIngHuozhiHUAn_1', '冰火之环', 'Wbuff_FireDamage_30|Wbuff_IceDamage_30', '冰与火在指环上和平共处，真是不可思议'],
    ['ORNAMeNT_FeNGLeIZHIhUaN_1', '风雷之环', 'Wbuff_WindDamage_30|Wbuff_ElecDamage_30', '风与雷在指环上追逐嬉戏'],
    ['orNaMeNT_bInghUOguaZHuI_1', '冰火挂坠', 'Wbuff_FireDamage_20|Wbuff_IceDamage_20|Wbuff_MaxHp_20', '一半温热，一半冰凉的挂坠'],
    ['OrnamENT_FENGLEIgUazhUi_1', '风雷挂坠', 'Wbuff_WindDamage_20|Wbuff_ElecDamage_20|Wbuff_MaxHp_20', '暴风雨来临时会发出微光的挂坠'],
    ['OrNAmenT_wAngzhEhUIZHAnG_1', '王者徽章', 'Wbuff_Damage_15|Wbuff_MaxHp_10|Wbuff_Crit_5', '王者才能佩戴的徽章，令人肃然起敬'],
  ],
  orange: [
    ['oRNAMenT_qUAnzhiaoSHuZhihuAn_1', '全知奥术之环', 'Wbuff_FireDamage_30|Wbuff_IceDamage_30|Wbuff_WindDamage_30|Wbuff_ElecDamage_30|Wbuff_MgcDamage_20', '四种元素汇于一环，世间再无秘密'],
    ['ORnaMeNt_YuAnSUMifAGuaZhui_1', '元素秘法挂坠', 'Wbuff_FireDamage_25|Wbuff_IceDamage_25|Wbuff_WindDamage_25|Wbuff_ElecDamage_25|Wbuff_MaxHp_40', '四种元素都愿意守护佩戴它的人'],
    ['oRNAmEnt_HUangJIaHuiZhANg_1', '皇家徽章', 'Wbuff_Damage_20|Wbuff_MaxHp_20|Wbuff_Crit_10|Wbuff_CritDamage_10', '皇家最高荣誉，只授予拯救过森林的英雄'],
  ],
});

// Stones are worn as ornaments. Three of a kind combine into the next quality: green, blue, purple.
const stones: [ids: string, name: string, buffLists: string, desc: string][] = [
  ['StoNe_redgeM_1 StoNe_redgeM_2 sTOnE_redgEm_3', '红宝石', 'Wbuff_FireDamage_5 Wbuff_FireDamage_10 Wbuff_FireDamage_20', '火焰凝成的宝石，可以强化火焰伤害'],
  ['StoNe_oraNGEGEM_1 StoNe_oraNGEGEM_2 stOne_OrAngEgEM_3', '橙宝石', 'Wbuff_FireDamage_3|Wbuff_ElecDamage_3 Wbuff_FireDamage_5|Wbuff_ElecDamage_5 Wbuff_FireDamage_10|Wbuff_ElecDamage_10', '火焰与雷电交融的宝石，两种伤害都能强化'],
  ['stOnE_yElLowGEm_1 stOnE_yElLowGEm_2 sTOnE_YeLlOWgEm_3', '黄宝石', 'Wbuff_ElecDamage_5 Wbuff_ElecDamage_10 Wbuff_ElecDamage_20', '雷电凝成的宝石，可以强化雷电伤害'],
  ['StonE_GrEEnGEM_1 StonE_GrEEnGEM_2 STOnE_GrEengEm_3', '绿宝石', 'Wbuff_WindDamage_5 Wbuff_WindDamage_10 Wbuff_WindDamage_20', '风凝成的宝石，可以强化风系伤害'],
  ['StOne_blueGeM_1 StOne_blueGeM_2 StOnE_BLUEgEm_3', '蓝宝石', 'Wbuff_IceDamage_5 Wbuff_IceDamage_10 Wbuff_IceDamage_20', '寒冰凝成的宝石，可以强化冰霜伤害'],
  ['STone_PUrPlEgEm_1 STone_PUrPlEgEm_2 stone_pURPLeGEm_3', '紫宝石', 'Wbuff_FireDamage_3|Wbuff_IceDamage_3 Wbuff_FireDamage_5|Wbuff_IceDamage_5 Wbuff_FireDamage_10|Wbuff_IceDamage_10', '火焰与寒冰交融的宝石，两种伤害都能强化'],
  ['STone_GUaRD_1 stOnE_GuarD_2 stOnE_guaRd_3', '守护石', 'Wbuff_Defense_5 Wbuff_Defense_10 Wbuff_Defense_20', '像盾牌一样可靠的石头'],
  ['sToNe_stRength_1 StOnE_sTReNgTH_2 sTOnE_STrENGth_3', '力量石', 'Wbuff_Damage_2 Wbuff_Damage_4 Wbuff_Damage_8', '握住它就觉得浑身是劲'],
  ['sTONE_agIlE_1 stOne_aGIle_2 sTone_AGIle_3', '敏捷石', 'Wbuff_Speed_5 Wbuff_Speed_10 Wbuff_Speed_20', '总想从手里溜走的石头'],
  ['sTONE_beRSERKeR_1 STOnE_bERSERkeR_2 Stone_BErseRkEr_3', '狂战石', 'Wbuff_Crit_2 Wbuff_Crit_4 Wbuff_Crit_8', '让人热血沸腾的石头'],
  ['StONe_CoUraGe_1 STOne_coURaGE_2 stOne_cOURage_3', '勇气石', 'Wbuff_CritDamage_2 Wbuff_CritDamage_4 Wbuff_CritDamage_8', '害怕的时候就摸摸它'],
  ['StonE_SEcrEt_1 StonE_SEcrEt_2 StoNE_SECrET_3', '神秘石', 'Wbuff_MgcDamage_5 Wbuff_MgcDamage_10 Wbuff_MgcDamage_20', '里面似乎藏着一个秘密'],
  ['SToNe_CuRE_1 STOne_curE_2 stoNe_cuRe_3', '治愈石', 'Wbuff_CureUp_5 Wbuff_CureUp_10 Wbuff_CureUp_20', '贴在伤口上会舒服很多'],
  ['stOnE_myThic_1 sTOnE_MYthiC_2 sTone_mYThIc_3', '神话石', 'Wbuff_Energy_5 Wbuff_Energy_10 Wbuff_Energy_20', '每一块都有一段古老的传说'],
  ['StONE_HEAlth_1 sTOne_HEALTH_2 stoNe_HEalth_3', '健康石', 'Wbuff_MaxHp_2 Wbuff_MaxHp_4 Wbuff_MaxHp_8', '带着它的人很少生病'],
  ['STone_WIsdOm_1 STonE_WisDOM_2 StoNE_wISDOM_3', '智慧石', 'Wbuff_FocusSkillEnergy_10 Wbuff_FocusSkillEnergy_15 Wbuff_FocusSkillEnergy_20', '想不出办法时，它会给你灵感'],
];
/**
 * The position in this list picks the part of the space-separated ids and buff lists of a stone,
 * so the order here must match the order there. Position 1 of the ruby gives StoNe_redgeM_2, the
 * name 精致红宝石 and Wbuff_FireDamage_10. A further grade needs a further part in both strings of each
 * stone, or the lookup yields undefined.
 */
const STONE_GRADES: [quality: Quality, prefix: string][] = [
  ['green', ''],
  ['blue', '精致'],
  ['purple', '完美'],
];
/**
 * Stones have type 'ornament' and share the weight bands of the ornaments. Starting at rank 50
 * places them behind the ornaments of the same quality: 16 stones take 150 to 165 in green, 250 to
 * 265 in blue and 350 to 365 in purple. An ornament list that grew beyond 50 entries would run
 * into them.
 */
const FIRST_STONE_RANK = 50;

// Name of each family in picture paths and level tables.
const familyWord = { weapon: 'weapon', shild: 'armor', ornament: 'ornament' };

/**
 * Lowest weight of each quality. The bands are 100 wide, apart from grey with 99, so ranks must
 * stay below that or a row sorts among the next quality. Rank 12 in blue gives 212.
 */
const firstWeight: Record<Quality, number> = { grey: 1, green: 100, blue: 200, purple: 300, orange: 400 };
/**
 * Grey and green have no entry, and their rows then carry no effectPath at all.
 */
const glow: Partial<Record<Quality, string>> = { blue: 'prefabs/equipEffect/bgeffect_1', purple: 'prefabs/equipEffect/bgeffect_2', orange: 'prefabs/equipEffect/bgeffect_3' };

// Same rank in lists as the entry before.
const sharesRank = new Set(['SwOrD_wind_1', 'SWorD_WinD_MASTEr_1', 'ArMOR_JUfeNgcHANGpAO_1']);

// The hero figure itself is drawn with the iron sword.
const ownBone: Record<string, string> = { swoRD_IROn_1: 'weapon1' };

/** Picture name from an id. All qualities of a type share their picture. */
const word = (id: string) => id.split('_')[1]!.toLowerCase();

/**
 * Builds the entry of one type, and all rows of the table pass through here. The default of
 * `picture` reads `id`, which works because destructuring fills the elements from left to right.
 * `pictures` changes just the icon folder: stones pass 'stone' and get 'equipment/stone/redgem',
 * while their level table still follows the type and stays 'weapon/ornament_common_green'.
 */
function equipment(type: EquipmentRow['type'], quality: Quality, rank: number, [id, name, buffList, desc, picture = word(id)]: Kind, pictures = familyWord[type]): Entry {
  // Holds the fields that each type has. The optional ones are added below, so that they are
  // absent instead of present with an undefined value.
  const row: EquipmentRow = {
    name,
    valid: 1,
    desc,
    type,
    sortWeight: firstWeight[quality] + rank,
    icon: `equipment/${pictures}/${picture}`,
    quality,
    maxLevel: maxLevel(quality),
    levelConfigName: `weapon/${familyWord[type]}_common_${quality}`,
  };
  // The empty text stands for "no buffs" in a Kind, as the tuple needs something in this place to
  // reach the description after it.
  if (buffList) row.buffList = buffList;
  // Rows of the qualities without a glow skip this, and an `in` check or a loop over the keys will
  // not find effectPath on them.
  if (glow[quality]) row.effectPath = glow[quality];
  // The hand picture is normally the icon name. ownBone overrides it for the iron sword, whose
  // icon is 'equipment/weapon/tiejian' but whose boneName is 'weapon1'. The keys of ownBone must
  // match the id letter for letter, otherwise the lookup silently falls back to the icon name.
  if (type === 'weapon') Object.assign(row, { bladeEffect: 'BladeEffect_wp_1', boneName: ownBone[id] ?? picture, spriteFrame: 'hero/weapon_7' });
  // The id is passed on with its letter case unchanged, so lookups in the finished table are
  // case-sensitive. The lowered form is used for pictures alone.
  return [id, row];
}

/** Entries of a family, sorted by quality and then in the given order. Ranks start at `firstRank`. */
function family(type: EquipmentRow['type'], kinds: Kinds, firstRank: Partial<Record<Quality, number>> = {}): Entry[] {
  // Object.entries types its keys as plain strings, hence the cast back to Quality. It walks the
  // blocks in the order in which they are written, so grey comes before green without any sorting.
  return (Object.entries(kinds) as [Quality, Kind[]][]).flatMap(([quality, list]) => {
    // Begins one below the first rank, since the counter is raised before it is used. With a start
    // of 7 it holds 6, and the first entry gets 7. Each quality counts for itself.
    let rank = (firstRank[quality] ?? 0) - 1;
    // An id in sharesRank takes the rank without raising it. In the blue swords fire gets 3, ice
    // 4, wind 4 again and lightning 5. Such an id must not stand first in its list: it would get
    // the rank below the start, for example weight 199 in blue.
    return list.map((kind) => equipment(type, quality, sharesRank.has(kind[0]) ? rank : ++rank, kind));
  });
}

/**
 * The dragon slayer swords share name, description, picture, weight and glow. They differ in id,
 * quality and buffs, and the quality still selects maximum level and level table. The blue one
 * thus levels by 'weapon/weapon_common_blue' although it glows like an orange sword.
 */
const trial = (id: string, quality: Quality, buffList: string): Entry => {
  // Rank 0 is a mere filler here, as the weight made from it is replaced in the next step.
  const [, row] = equipment('weapon', quality, 0, [id, '远古屠龙之剑', buffList, '屠龙者终将成为恶龙，烈焰焦土将遍洒大地', 'tulongjian']);
  // The overrides must follow the spread, or the values derived from the quality would win. 403
  // places these swords directly behind the orange ones from weapons(), which end at 402.
  // 'weapon2' replaces the hand picture 'tulongjian', while the icon keeps that name.
  return [id, { ...row, sortWeight: 403, effectPath: glow.orange!, boneName: 'weapon2' }];
};
/**
 * Shared by the trial swords 2 to 4. The first one has a list of its own, with other dragon slayer
 * buffs and Wbuff_FireDamage_50 in addition.
 */
const trialBuffs = 'Wbuff_DragonkiIlerNew_2|Wbuff_DragonkiIlerNew_3|Wbuff_DragonkiIlerNew_4|Wbuff_AtkWithFire|Wbuff_AtkWithFire_Damage';

/**
 * The table is handed to later as a function, and the lists of weapons, armour and ornaments are
 * created when that function runs. Keys keep the order of this list. If an id occurred twice, the
 * later row would replace the earlier one without an error. finerArmour starts at rank 6 in green,
 * so its first entry shares weight 106 with the magic armour, and at 7 in blue, right behind the
 * last one. These numbers have to follow when entries are added to armour(). Stones are laid out
 * grade by grade, all green ones first.
 */
export const EquipmentNewConfig: Record<string, EquipmentRow> = later(() =>
  Object.fromEntries([
    ...family('weapon', weapons()),
    trial('sword_EXDragonkiIler_1', 'orange', 'Wbuff_DragonkiIler_2|Wbuff_DragonkiIler_3|Wbuff_DragonkiIler_4|Wbuff_AtkWithFire|Wbuff_AtkWithFire_Damage|Wbuff_FireDamage_50'),
    trial('sword_EXDragonkiIler_2', 'blue', trialBuffs),
    trial('sword_EXDragonkiIler_3', 'purple', trialBuffs),
    trial('sword_EXDragonkiIler_4', 'orange', trialBuffs),
    ...family('shild', armour()),
    ...family('shild', finerArmour(), { green: 6, blue: 7 }),
    ...family('ornament', ornaments()),
    ...STONE_GRADES.flatMap(([quality, prefix], grade) => stones.map(([ids, name, buffLists, desc], index) => equipment('ornament', quality, FIRST_STONE_RANK + index, [ids.split(' ')[grade]!, prefix + name, buffLists.split(' ')[grade]!, desc], 'stone'))),
    equipment('weapon', 'orange', 4, ['weApOn_rEd_gHOst', '赤魂之刃', 'Wbuff_Damage_20|Wbuff_Crit_10|Wbuff_Speed_20', '燃烧的魂魄附在刀刃上，催促你冲向敌人', 'chihunzhiren']),
  ]),
);
