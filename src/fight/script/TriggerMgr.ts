// Places the triggers of the current room, and counts those that keep it from ending.
import { Utils } from '../../core/Utils';
import { log } from '../../engine/log';
import { ObjPool } from '../pools/ObjPool';
import type { TriggerRequest } from '../types';
import type { Trigger } from './Trigger';

type Done = (trigger?: Trigger) => void;

export class TriggerMgr extends ObjPool {
  protected override readonly kind = 'trigger';
  /** Not reset between rooms, so that ids stay unique. */
  nextTriggerIndex = 1;
  blockTriggerCount = 0;

  override onLoad(): void {
    this.on('NEW_TRIGGER', this.addTrigger);
    this.on('EXECUTE_TRIGGER', this.executeTrigger);
    this.on('DEFAULT_TRIGGER', this.defaultTrigger);
    this.on('TRIGGER_OVER', this.removeTrigger);
    this.on('ON_TRIGGER_FINISHED', this.onTriggerFinished);
    this.on('START_INIT_ROOM', this.resetData);
  }

  resetData(): void {
    this.blockTriggerCount = 0;
  }

  /** `butFor`: number of triggers that may still be open. */
  isAllTriggered(butFor = 0): boolean {
    return this.blockTriggerCount <= butFor;
  }

  private addTrigger(request: TriggerRequest, done?: Done): void {
    this.placeByRow(request, done);
  }

  private executeTrigger(request: TriggerRequest, done?: Done): void {
    this.placeByRow(request, (trigger) => {
      trigger?.onTriggered();
      done?.(trigger);
    });
  }

  private placeByRow(request: TriggerRequest, done?: Done): void {
    const config = Utils.getRootModel('ConfigMgr')?.getTriggerConfig(request.triggerId ?? '');
    if (!config) {
      log.error('No Trigger', request.triggerId);
      return;
    }
    this.place({ ...request, config }, !config.notBlockRoom, !!config.isGround, done);
  }

  /** The room's own script. It has no table row, and its entries at second 0 run before `done` is called. */
  private defaultTrigger(request: TriggerRequest, done?: Done): void {
    this.place(request, true, true, (trigger) => {
      trigger?.onTriggered();
      done?.(trigger);
    });
  }

  private place(request: TriggerRequest, blocks: boolean, onGround: boolean, done?: Done): void {
    if (blocks) this.blockTriggerCount++;
    const prefab = request.config?.prefab ?? '';
    const whole = { ...request, prefab, dynamicId: this.nextTriggerIndex++ };
    this.getObj(
      prefab,
      (node) => {
        const trigger = node.get('Trigger')!;
        this.emit(onGround ? 'ADD_GROUND_EFFECT_TO_ROOM' : 'ADD_ROLE_TO_ROOM', trigger);
        trigger.init(whole);
        done?.(trigger);
      },
      () => {
        // The room continues without it.
        done?.();
        if (blocks) this.onTriggerFinished();
      },
    );
  }

  private removeTrigger({ prefab, node }: Trigger): void {
    this.removeObj(prefab, node);
  }

  private onTriggerFinished(): void {
    this.blockTriggerCount--;
    if (this.isAllTriggered()) this.emit('ON_TRIGGER_CLEAR');
  }
}
