import type { LogVO } from './LogVO';

/** Records that wait to be sent, the oldest first. */
export class LogQueue {
  private records: LogVO[] = [];

  enqueue(record: LogVO) {
    this.records.push(record);
  }

  dequeue(): LogVO | undefined {
    return this.records.shift();
  }

  size(): number {
    return this.records.length;
  }
}
