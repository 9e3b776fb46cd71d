import { host } from '#engine/host';
import { FakePlatform } from './FakePlatform';
import { fakeLaunch, fakeLauncherKit, fakeMiniGame } from './fakeMiniGame';
import { fakeNative } from './fakeNative';
import { fakeWebChannel } from './fakeWebChannel';

/**
 * Lets a plain browser pass for another host: "native", "qv", or a mini-game host by its short name. What the client
 * asks of it is noted in the page's global `platform`.
 */
export function fakeHost(name: string) {
  const platform = new FakePlatform();
  const { globals } = host;
  globals.platform = platform;
  const query = (pairs: string) => {
    const [address, fragment = ''] = host.address.split('#');
    host.address = `${address}${address.includes('?') ? '&' : '?'}${pairs}#${fragment}`;
  };
  if (name === 'native') {
    host.native = true;
    globals.conch = fakeNative(platform);
    query(`native=true&deviceInfo=${encodeURIComponent('{"model":"Reef=7","versionCode":14}')}`);
  } else if (name === 'qv') {
    globals.QVTRSDK = fakeWebChannel(platform);
    query('web=qv');
  } else {
    host.miniGame = name;
    globals[name === 'wc' ? 'wx' : 'qg'] = fakeMiniGame(platform);
    Object.assign(globals, { HwParams: fakeLaunch(), DRLSDK: fakeLauncherKit(platform) });
  }
}
