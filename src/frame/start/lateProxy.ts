import { AppFacade } from '../AppFacade';
import type { BaseProxy } from '../BaseProxy';
import type { proxyOrder } from './proxyOrder';

/**
 * A proxy of a feature that follows after the login, for code that is there before it: it names the class as a type alone
 * (`lateProxy<PayProxy>('PayProxy')`), so that the feature stays out of the page's first script.
 */
export const lateProxy = <P extends BaseProxy>(name: (typeof proxyOrder)[number]) =>
  AppFacade.it.retrieveProxy(name) as P | null;
