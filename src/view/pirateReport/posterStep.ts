import { PirateReportProxy } from '#hero/pirateReport/PirateReportProxy';
import { PirateReportRefMgr } from '#hero/pirateReport/PirateReportRefMgr';
import { ItemFactory } from '#items/item/ItemFactory';

/** Where a poster stands, and what leads on: at the top it is the row that it has. A poster that does not hang is at 0. */
export function posterStep(refId: number) {
  const poster = PirateReportProxy.re.getPirateReportVO(refId);
  const now = poster?.getPirateReportLevelRef() ?? null;
  const next = PirateReportRefMgr.it.getPirateReportLevelRef(refId, (poster?.level ?? 0) + 1);
  const cost = ItemFactory.it.key2Item((next ?? now)?.cost);
  return { level: poster?.level ?? 0, hangs: !!poster, isMax: !!poster && !next, now, next: next ?? now, cost };
}
