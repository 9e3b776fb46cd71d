import { single } from '#mvc/instances';

/** The queue of dialogs that come up by themselves. */
export class TaskRun {
  static getInstance(): TaskRun {
    return single(TaskRun);
  }
}
