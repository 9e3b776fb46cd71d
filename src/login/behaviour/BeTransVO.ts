import type { Node } from '#engine/Node';
import { ObjPool } from '#frame/util/ObjPool';
import { ObjPoolVO } from '#frame/util/PoolVO';

/** Carries an operation to whatever it leads to: by its id, or by the number of the control that was clicked. */
export class BeTransVO extends ObjPoolVO {
  gId: number | null = null;
  operationId: string | null = null;

  static create(node: Node): BeTransVO {
    return Object.assign(ObjPool.it.getObj(BeTransVO), { gId: node.uid });
  }

  static createById(operationId: string): BeTransVO {
    return Object.assign(ObjPool.it.getObj(BeTransVO), { operationId });
  }

  onRecycle() {
    this.gId = this.operationId = null;
  }
}
