import { AppFacade } from '../AppFacade';
import { EFnId } from '../enums/EFnId';
import { GlobalRefMgr } from '../tables/GlobalRefMgr';
import { SystemDescRefMgr } from '../tables/SystemDescRefMgr';
import { tran } from '../texts/translate';
import { EGameTipType, GameTipArgs } from './GameTipArgs';

function show(row: { name: string; desc: string } | null, longContent = false) {
  if (!row) return;
  const content = { title: tran(row.name), content: tran(row.desc), longContent };
  const args = GameTipArgs.create({ ...content, type: EGameTipType.Rule, isSingleBtn: true });
  AppFacade.it.sendJumpByFnId(EFnId.GameTips, args);
}

/** Reads out the rule text of that id. */
export function showRule(id: number) {
  if (id) show(SystemDescRefMgr.it.getSystemDescRef(id));
}

/** The same for texts that are needed before the main tables are there. */
export function showPreRule(id: number) {
  if (id) show(GlobalRefMgr.it.getPreDescRef(id), true);
}
