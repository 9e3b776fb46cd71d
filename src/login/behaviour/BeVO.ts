import { clock } from '#engine/clock';
import type { Node } from '#engine/Node';
import { extraParametersOf } from '#frame/ui/extraParameters';
import { PoolVO } from '#frame/util/PoolVO';
import { newUuid } from '#frame/util/uuid';

/** The last click on one control. */
export class BeVO extends PoolVO {
  operationId: string | null = null;
  varName: string | null = null;
  viewName: string | null = null;
  /** The control's own number. */
  viewId = 0;
  /** The request that the click has led to. */
  cmdCode: string | null = null;
  eventType = 'click';
  controlType = 'Button';
  /** Device time in ms. */
  opTime: number | null = null;
  f1: unknown = null;
  f2: unknown = null;

  get fromType(): string {
    return `${this.viewName}_${this.varName}`;
  }

  /** A new click, and with it a new operation. */
  fill(control: Node, viewName: string) {
    const { f1 = null, f2 = null } = extraParametersOf(control);
    this.varName = control.varName || control.name;
    this.viewName = viewName;
    this.viewId = control.uid;
    this.operationId = newUuid();
    this.controlType = control.varClass || this.controlType;
    this.opTime = clock.date();
    this.f1 = f1;
    this.f2 = f2;
  }

  override onRecycle() {
    this.operationId = this.varName = this.viewName = this.cmdCode = null;
    this.opTime = null;
    this.f1 = this.f2 = null;
    this.eventType = 'click';
    this.controlType = 'Button';
  }
}
