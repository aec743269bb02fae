// What the cats of a fight offer in the gallery.
const trial = {
  content: '屠龙宝刀！点击就用！喵~',
  weaponInfo: { id: 'sword_EXDragonkiIler_1', level: 3 },
  effectCount: 3,
};

export const offers = {
  'prefabs/SpecialEventsExperience': { ...trial, needWatchVideo: 1 },
  'prefabs/SpecialEventsExperience?free': trial,
};
