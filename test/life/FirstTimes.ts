// Records everything that a player owns, reaches or meets for the first time.
import { GlobalEvent } from '../../src/core/GlobalEvent';
import { Utils } from '../../src/core/Utils';
import { listAchievements } from './achievements';

/** AI class of chests, cages and statues. */
const THING = 'AIWood';

const config = () => Utils.getRootModel('ConfigMgr')!;

export class FirstTimes {
  private readonly known = new Set<string>();
  private news: string[] = [];

  /** Call after each start of the game. */
  begin(): void {
    GlobalEvent.on('ON_STAGE_START', ({ stageIndex }) => this.write(`saw ${landOf(stageIndex)}`), this);
    GlobalEvent.on('ON_ADD_ENEMY', (_, { templateId = '' }) => this.meet(templateId), this);
    GlobalEvent.on('ON_TCO_ITEM_CHOSEN', (id) => this.write(`took ${config().getTcoConfig(id)?.name}`), this);
    GlobalEvent.on(
      'ON_ACTIVE_SKILL_CHOSEN',
      (id) => this.write(`cast ${config().getActiveSkillConfig(id)?.name}`),
      this,
    );
    GlobalEvent.on('ON_CHOSEN_EXPERIENCE_ITEM', (_, { id }) => this.write(`tried ${nameOfPiece(id)}`), this);
    GlobalEvent.on('ON_EQUIPMENT_ADD', (id) => this.write(`got ${nameOfPiece(id)}`), this);
    GlobalEvent.on('ON_WAREHOUSE_ITEM_ADD', (id) => this.write(`found ${config().getItemConfig(id)?.name}`), this);
  }

  /** Returns what is new since the last call. */
  tell(): string[] {
    for (const one of listAchievements()) this.write(one);
    return this.news.splice(0);
  }

  private meet(kind: string): void {
    const { name, aiInfo } = config().getCharacterConfig(kind) ?? {};
    if (aiInfo !== THING) this.write(`met ${name}`);
  }

  private write(event: string): void {
    if (this.known.has(event)) return;
    this.known.add(event);
    this.news.push(event);
  }
}

const nameOfPiece = (id: string) => config().getEquipmentConfig(id)?.name;
/** Land of a stage: the first part of a name such as "森林-3". */
const landOf = (stage: number) => config().getStageName(stage)?.split('-')[0];
