// Groups of ids. "#group" in a cell of another table stands for any member of that group.

export interface TagGroupRow {
  groupId: string;
  childId: string;
  weight: number;
}

const groups = {
  shop_material_white: 'm_skin_1 m_scale_1 m_horn_1 m_bone_1 m_iron_1 m_stone_red m_stone_yellow m_stone_blue',
  shop_material_green: 'm_skin_2 m_scale_2 m_horn_2 m_bone_2 m_iron_2 m_platinum_2 m_gold_2 m_star_2',
  shop_material_blue: 'm_iron_3 m_platinum_3 m_gold_3 m_star_3 m_skin_3 m_scale_3 m_horn_3 m_bone_3',
  shop_material_purple: 'm_iron_4 m_platinum_4 m_gold_4 m_star_4 m_yuanguxiujian m_jvshouhexin m_chilongzhigu',
};

export const TagGroupConfig: TagGroupRow[] = Object.entries(groups).flatMap(([groupId, members]) => members.split(' ').map((childId) => ({ groupId, childId, weight: 1 })));
