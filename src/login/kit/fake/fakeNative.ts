/*
 * Imitates the native shell: calls through its bridge are noted on the `FakePlatform`, and those
 * that expect an answer get a canned one, as text. The platform also receives the hooks by which a
 * test can speak up as the kit or press the back key.
 */
import type { NativeBridge, NativeShell } from '../native/NativeShell';
import type { FakePlatform } from './FakePlatform';

/** A native app shell with its bridge. */
export function fakeNative(platform: FakePlatform): NativeShell {
  const answers: Record<string, (done: (answer: string) => void) => void> = {
    init: done => done(JSON.stringify({ status: 1, gameSetting: { game_id: '7' } })),
    login: done => void platform.login().then(account => done(JSON.stringify(account))),
    logout(done) {
      // Notes the logout a second time, after the bridge has noted the call itself.
      platform.logout();
      done('');
    },
    globalCallBack(done) {
      platform.tell = done;
    },
    adInit: done => done(JSON.stringify({ code: 0 })),
    adWatch: done => done(JSON.stringify({ code: 0 })),
    recharge: done => done(JSON.stringify({ result: true })),
    exitGame: done => done(''),
    hideLoadingView: done => done(''),
  };
  const bridge: NativeBridge = {
    call: (method, payload) => platform.note(method, payload),
    callWithBack(done, method, payload) {
      platform.note(method, payload);
      // One system's method names end in a colon, so "copy:" and "copy" count as the same. A
      // method without an entry is noted but never answered.
      answers[method.replace(/:$/, '')]?.(done);
    },
  };
  return {
    createBridge(className) {
      platform.note('createBridge', className);
      return bridge;
    },
    onError: () => platform.note('onError'),
    setDebugLevel: level => platform.note('setDebugLevel', level),
    onBackKey(hook) {
      platform.pressBack = hook;
    },
    exit: () => platform.note('exit'),
  };
}
