import { clock } from '#engine/clock';
import { NetLog } from '#frame/log/loggers';
import { GlobalRefMgr } from '#frame/tables/GlobalRefMgr';
import { RefLoader } from '#frame/tables/RefLoader';
import { single } from '#mvc/instances';
import { CmdCode } from './CmdCode';

/** They carry what proves who the player is, which no log may keep. */
const secret: readonly string[] = [CmdCode.PlayerLogin, CmdCode.PlayerReg, CmdCode.PlayerReconnect];

/** The console keeps every line with its fields: of each kind so many may come at once, and so many a second in a flood. */
const [atOnce, eachSecond] = [30, 2];

class Budgets {
  readonly kinds = new Map<string, { left: number; asOf: number }>();
  unsaid = 0;
}

function mayWrite(kind: string): boolean {
  const { kinds } = single(Budgets);
  const now = clock.date();
  let budget = kinds.get(kind);
  if (!budget) kinds.set(kind, (budget = { left: atOnce, asOf: now }));
  budget.left = Math.min(atOnce, budget.left + (Math.max(0, now - budget.asOf) * eachSecond) / 1000);
  budget.asOf = now;
  if (budget.left < 1) return false;
  budget.left--;
  return true;
}

/** Notes a message with its command's names and, unless that is secret, its fields. Of a flood it notes a part. */
export function logMessage(what: string, code: string, body: unknown) {
  const budgets = single(Budgets);
  if (!mayWrite(code)) {
    budgets.unsaid++;
    return;
  }
  if (budgets.unsaid) NetLog.trace(`Socket消息过多，未记录: ${budgets.unsaid}`);
  budgets.unsaid = 0;
  const names = RefLoader.it.isLoadPreRef ? (GlobalRefMgr.it.getCodeDesc(code) ?? '') : '';
  NetLog.trace(`${what}: ${code} ${names}`, secret.includes(code) ? '***' : body);
}
