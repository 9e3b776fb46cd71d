import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';

/** Activities that the server delivers. */
export class DActivityProxy extends BaseProxy {
  static readonly NAME = 'DActivityProxy';

  static get re(): DActivityProxy {
    return proxyOf(this);
  }

  /** The server delivers an activity that this function shows. */
  fnIsOpen(_fnId: number): boolean {
    return false;
  }

  clear() {}
}
