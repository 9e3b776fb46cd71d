import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';

/** The world boss. */
export class WorldBossProxy extends BaseProxy {
  static readonly NAME = 'WorldBossProxy';

  static get re(): WorldBossProxy {
    return proxyOf(this);
  }

  private killer = '';

  /** Who has felled the last of the crew in an instance; whoever reads it takes it away. */
  get killMeTarget(): string {
    const name = this.killer;
    this.killer = '';
    return name;
  }

  set killMeTarget(name: string) {
    this.killer = name;
  }

  /** The boss is fought by several servers together. */
  get remoteServer(): boolean {
    return false;
  }

  clear() {
    this.killer = '';
  }
}
