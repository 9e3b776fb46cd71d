import { getAsset } from './AssetsRefMgr';
import { MonsterRefMgr } from './MonsterRefMgr';
import { SpineStyleRefMgr } from './SpineStyleRefMgr';

/** The picture of a monster's head; "" when a row is missing. */
export function monsterHead(monsterId = 0): string {
  const model = MonsterRefMgr.it.getMonsterRef(monsterId)?.model ?? 0;
  const head = SpineStyleRefMgr.it.getRef(model)?.head;
  return head ? getAsset(head) : '';
}
