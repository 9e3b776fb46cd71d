import { throwErr } from '../log/loggers';
import { noEnum, ObjPool, type Pooled } from './ObjPool';

let lastId = 0;

/** A new number from the client's one counter of objects. */
export const nextId = () => ++lastId;

/** A record that can be recycled. Its number stays through every reuse. */
export class ObjPoolVO implements Pooled {
  readonly GID = nextId();
  isReuse = false;
  isRecycled = false;

  constructor() {
    noEnum(this, 'isReuse');
    noEnum(this, 'isRecycled');
  }

  getID(): number {
    return this.GID;
  }

  recycleSelf() {
    ObjPool.it.recycleObj(this);
  }
}

/** Made by `create`, from the pool of the class on which it is called. Subclasses say how they are reset. */
export class PoolVO extends ObjPoolVO {
  static create<T extends PoolVO>(this: new () => T): T {
    return ObjPool.it.getObj(this);
  }

  onRecycle() {
    throwErr('必须实现！！');
  }
}
