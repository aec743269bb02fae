// What the developer panel does with the managers of other folders.
import type { EquipmentBoxType } from '../../core/GameEnum';
import type { ItemRecord } from '../../core/helpers/lists';
import { director } from '../../engine/director';
import { log } from '../../engine/log';

interface Managers {
  ItemMgr: {
    addItem(id: string, quantity: number, params?: string): unknown;
    addItems(items: readonly ItemRecord[]): unknown;
  };
  AdventureMgr: { curr_stage: number; save(): void };
  Economic: { clearAll(): void };
  Energy: { energy: number };
  StoryMgr: { playStory(id: string): void };
  GuideMgr: { main_step: string; currGuideId: string | undefined };
  HeroMgr: {
    curr_hero: string;
    setHeroEquipment(hero: string, slot: EquipmentBoxType, key?: string): void;
  };
  EquipmentMgr: {
    addEquipment(id: string): unknown;
    getEquipmentList(hero: string): readonly { id: string }[];
    removeEquipment(key: string): void;
  };
  EquipmentGemMgr: { addGem(id: string): unknown };
}

/** Does nothing where the manager is missing, and says so. */
export function withManager<K extends keyof Managers>(name: K, use: (manager: Managers[K]) => void): void {
  const manager = director.root.find(name)?.get(name) as Managers[K] | undefined;
  if (manager) use(manager);
  else log.warn('There is no manager', name);
}
