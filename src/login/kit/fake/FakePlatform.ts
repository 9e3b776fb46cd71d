import { host } from '#engine/host';
import { newUuid } from '#frame/util/uuid';
import { formText } from '#net/formText';
import { http } from '#net/HttpClient';
import type { KitAccount } from '../SdkCaller';

const key = 'fake_platform_account';

/** The accounts behind every fake kit: guests of the local back end. It also notes what the client has asked of the kit. */
export class FakePlatform {
  readonly calls: [name: string, ...details: unknown[]][] = [];
  /** Lets the platform speak up, as a kit does whose player has logged out elsewhere. */
  tell: (payload: string) => void = () => {};
  /** Presses the back key of the device. */
  pressBack: () => void = () => {};
  /** The next login fails with this message. */
  refusal = '';

  note(name: string, ...details: unknown[]) {
    this.calls.push([name, ...details]);
  }

  /** The same guest until he logs out. */
  async login(): Promise<KitAccount> {
    this.note('login');
    if (this.refusal) return { uid: 0, msg: this.refusal };
    let uid = host.storage.get(key);
    if (!uid) host.storage.set(key, (uid = await newGuest()));
    return { uid, openId: uid, sign: 'sign', token: 'token', game_id: '7', wxweb: 0 };
  }

  logout() {
    this.note('logout');
    host.storage.remove(key);
  }
}

async function newGuest(): Promise<string> {
  const fields = { userName: newUuid().slice(0, 30), password: newUuid() };
  const reply = await http.post(`${new URL(host.address).origin}/account/register`, formText(fields));
  return JSON.parse(reply).openId;
}
