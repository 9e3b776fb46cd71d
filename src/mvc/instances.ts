import { facade } from './Facade';

type Class<T> = abstract new (...args: never[]) => T;

const singles = new Map<unknown, unknown>();
const proxies = new Map<unknown, unknown>();

/**
 * The single instance of exactly this class, made when first asked for. A class offers it by
 * `static get it(): ViewMgr { return single(this); }`.
 */
export function single<T>(type: new () => T): T {
  let instance = singles.get(type) as T | undefined;
  if (!instance) singles.set(type, (instance = new type()));
  return instance;
}

/**
 * The proxy registered under the class's `NAME`; nothing until it is registered. A class offers it by
 * `static get re(): PlayerProxy { return proxyOf(this); }`.
 */
export function proxyOf<T>(type: Class<T> & { NAME: string }): T {
  let proxy = proxies.get(type) as T | undefined;
  if (!proxy) {
    proxy = (facade().retrieveProxy(type.NAME) ?? undefined) as T | undefined;
    if (proxy) proxies.set(type, proxy);
  }
  return proxy as T;
}

/** For tests: forgets all of them. */
export function resetInstances() {
  singles.clear();
  proxies.clear();
}
