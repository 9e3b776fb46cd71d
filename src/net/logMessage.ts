import { NetLog } from '#frame/log/loggers';
import { GlobalRefMgr } from '#frame/tables/GlobalRefMgr';
import { RefLoader } from '#frame/tables/RefLoader';
import { CmdCode } from './CmdCode';

/** They carry what proves who the player is, which no log may keep. */
const secret: readonly string[] = [CmdCode.PlayerLogin, CmdCode.PlayerReg, CmdCode.PlayerReconnect];

/** Notes a message with its command's names and, unless that is secret, its fields. */
export function logMessage(what: string, code: string, body: unknown) {
  const names = RefLoader.it.isLoadPreRef ? (GlobalRefMgr.it.getCodeDesc(code) ?? '') : '';
  NetLog.trace(`${what}: ${code} ${names}`, secret.includes(code) ? '***' : body);
}
