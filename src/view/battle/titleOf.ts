import type { IShown } from '#combat/displays';
import { ESpriteType } from '#combat/enums';
import { GeneralRefMgr } from '#frame/tables/GeneralRefMgr';
import { MonsterRefMgr } from '#frame/tables/MonsterRefMgr';

/** What stands over somebody's bar. */
export function titleOf({ type, id }: IShown): string {
  if (type === ESpriteType.Actor) return GeneralRefMgr.it.getGeneralRef(id)?.generalName ?? '';
  const monster = type === ESpriteType.Monster ? MonsterRefMgr.it.getMonsterRef(id) : null;
  return monster ? `${monster.name} Lv.${monster.level}` : '';
}
