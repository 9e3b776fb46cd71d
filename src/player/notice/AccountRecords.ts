import { host } from '#engine/host';
import { LoginProxy } from '#login/account/LoginProxy';

/** One value for each account that plays on this device. They outlive the logout. */
export class AccountRecords<T> {
  private readonly values: Map<string, T>;

  constructor(private readonly key: string) {
    this.values = new Map(Object.entries(stored(key)));
  }

  /** Of the present account. */
  get(): T | undefined {
    return this.values.get(LoginProxy.re.getOpenId());
  }

  set(value: T) {
    this.values.set(LoginProxy.re.getOpenId(), value);
    host.storage.set(this.key, JSON.stringify(Object.fromEntries(this.values)));
  }
}

/** What cannot be read counts as never stored. */
function stored(key: string): object {
  try {
    return JSON.parse(host.storage.get(key) || '{}') ?? {};
  } catch {
    return {};
  }
}
