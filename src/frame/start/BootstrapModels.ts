import { SimpleCommand } from '#mvc/Command';
import { AppFacade } from '../AppFacade';
import { throwErr } from '../log/loggers';
import { inOrder } from './inOrder';
import { proxyOrder } from './proxyOrder';
import { proxyClass, proxyNames } from './registry';

/** Makes and registers the proxies of all features. Nothing starts when one has no name. */
export class BootstrapModels extends SimpleCommand {
  override execute() {
    registerProxies();
  }
}

/** Those that are not there yet. The order holds for all, whenever they come. */
export function registerProxies() {
  const names = inOrder(proxyOrder, proxyNames());
  const { it } = AppFacade;
  for (const name of names) {
    if (!name) throwErr('务必设置NAME属性');
    const type = proxyClass(name);
    if (type && !it.retrieveProxy(name)) it.registerProxy(new type(name));
  }
  it.sortProxies(names);
}
