import { RefLoader } from '#frame/tables/RefLoader';
import { single } from '#mvc/instances';
import type { TaskQueueRef } from './TaskQueueRef';

/** Which dialogs may come up by themselves, and which of them first. */
export class TaskQueueRefMgr {
  private readonly refs = RefLoader.it.gainDict('TaskQueueRef');
  private readonly byName = new Map(this.refs.values.map(ref => [ref.name, ref]));

  static get it(): TaskQueueRefMgr {
    return single(TaskQueueRefMgr);
  }

  getQueueRef(refId: number): TaskQueueRef | null {
    return this.refs.get(refId);
  }

  getQueueNameRef(name: string): TaskQueueRef | null {
    return this.byName.get(name) ?? null;
  }
}
