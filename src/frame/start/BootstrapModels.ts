import { SimpleCommand } from '#mvc/Command';
import { AppFacade } from '../AppFacade';
import { BaseProxy } from '../BaseProxy';
import { throwErr } from '../log/loggers';
import { proxyOrder } from './proxyOrder';
import { proxyClass, proxyNames } from './registry';

/** Keeps the place of a proxy whose feature is still to come. */
class EmptyProxy extends BaseProxy {
  clear() {}
}

/** Makes and registers the proxies of all features. Nothing starts when one has no name, or no place in the order. */
export class BootstrapModels extends SimpleCommand {
  override execute() {
    for (const name of proxyNames()) {
      if (!name) throwErr('务必设置NAME属性');
      if (!(proxyOrder as readonly string[]).includes(name)) throwErr(`proxyOrder lacks ${name}`);
    }
    for (const name of proxyOrder) AppFacade.it.registerProxy(new (proxyClass(name) ?? EmptyProxy)(name));
  }
}
