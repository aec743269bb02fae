// Bundles and folders of all prefabs on the battlefield. No other code names them.
import { Define } from '../../core/Define';
import { BundleName } from '../../core/GameEnum';
import { load, type Prefab } from '../../engine/bundles';

const { CHARACTER, BATTLE_SCENE } = BundleName;

const PLACES = {
  character: [CHARACTER, Define.CHARACTER_PREFAB_PATH],
  room: [BATTLE_SCENE, Define.ROOM_PREFAB_PATH],
  trigger: [BATTLE_SCENE, Define.TRIGGER_PREFAB_PATH],
  barrier: [BATTLE_SCENE, Define.BATTLE_BARRIER_PREFAB_PATH],
  effect: [BATTLE_SCENE, Define.EFFECT_PREFAB_PATH],
  bullet: [BATTLE_SCENE, Define.BULLET_PREFAB_PATH],
  magicUnit: [BATTLE_SCENE, Define.MAGIC_UNIT_PREFAB_PATH],
  rangeTip: [BATTLE_SCENE, Define.RANGE_TIP_PREFAB_PATH],
  ult: [BATTLE_SCENE, Define.ULT_SKILL_PREFAB_PATH],
  hpBar: [BATTLE_SCENE, 'prefabs/hpBar/'],
} as const;

export type FieldPrefab = keyof typeof PLACES;

/** Calls `done` in a later frame, without a prefab if there is none. Doesn't call it if `owner` has been destroyed. */
export function loadFieldPrefab(owner: object, kind: FieldPrefab, name: string, done: (make?: Prefab) => void): void {
  const [bundle, folder] = PLACES[kind];
  load(owner, bundle, folder + name, 'prefab', (_, make) => done(make));
}
