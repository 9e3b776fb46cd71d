import { SimpleCommand } from '#mvc/Command';
import { AppFacade } from '../AppFacade';
import type { ProxyClass } from '../Feature';
import { throwErr } from '../log/loggers';
import { proxyOrder } from './proxyOrder';
import { proxyClass } from './registry';

/** Makes and registers the proxies of all features. Nothing starts when one is missing or has no name. */
export class BootstrapModels extends SimpleCommand {
  execute() {
    this.registerProxies(proxyOrder.map(name => proxyClass(name) ?? throwErr(`务必设置NAME属性: ${name}`)));
  }

  private registerProxies(types: readonly ProxyClass[]) {
    for (const type of types) {
      if (!type.NAME) throwErr('务必设置NAME属性');
      AppFacade.it.registerProxy(new type(type.NAME));
    }
  }
}
