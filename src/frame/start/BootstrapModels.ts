import { SimpleCommand } from '#mvc/Command';
import { AppFacade } from '../AppFacade';
import { throwErr } from '../log/loggers';
import { proxyOrder } from './proxyOrder';
import { proxyClass, proxyNames } from './registry';

/** Makes and registers the proxies of all features. Nothing starts when one has no name, or no place in the order. */
export class BootstrapModels extends SimpleCommand {
  override execute() {
    registerProxies();
  }
}

/** Those that are not there yet. The order holds for all, whenever they come. */
export function registerProxies() {
  const order: readonly string[] = proxyOrder;
  for (const name of proxyNames()) {
    if (!name) throwErr('务必设置NAME属性');
    if (!order.includes(name)) throwErr(`proxyOrder lacks ${name}`);
  }
  const { it } = AppFacade;
  for (const name of order) {
    const type = proxyClass(name);
    if (type && !it.retrieveProxy(name)) it.registerProxy(new type(name));
  }
  it.sortProxies(order);
}
