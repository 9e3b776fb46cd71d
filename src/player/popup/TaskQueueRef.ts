/** A dialog that may come up by itself. One without a row never does. */
export interface TaskQueueRef {
  refId: number;
  /** The dialog's `NAME`. */
  name: string;
  /** Smaller ones come first. */
  priority: number;
}

declare module '#frame/tables/TableRows' {
  interface TableRows {
    TaskQueueRef: TaskQueueRef;
  }
}
