import { host } from '#engine/host';
import { readHost } from '#frame/settings/ClientConst';
import { nativeShell } from './native/NativeShell';

/** Learns from what the page's maker has left which host this is. The first thing after the page itself is known. */
export function findHost() {
  host.native ||= typeof host.globals.conch === 'object';
  host.miniGame ||= String(host.globals.miniGameHost ?? '');
  readHost();
  const shell = nativeShell();
  shell?.onBackKey?.(() => host.onBackKey());
  if (shell) host.exit = () => shell.exit?.();
}
