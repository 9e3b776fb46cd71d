import type { Skeleton } from '#engine/animation/Skeleton';
import type { Node } from '#engine/Node';
import { AniMgr } from '#frame/animation/AniMgr';
import { getAsset } from '#frame/tables/AssetsRefMgr';
import { MonsterRefMgr } from '#frame/tables/MonsterRefMgr';
import { SpineStyleRefMgr } from '#frame/tables/SpineStyleRefMgr';

/** A beast that breathes, in a place of the guild's hunt. The same place may show another one later. */
export function showBeast(place: Node, monsterId: number) {
  const style = SpineStyleRefMgr.it.getRef(MonsterRefMgr.it.getMonsterRef(monsterId)?.model ?? 0);
  const path = getAsset(style?.name ?? 0);
  if (!path) return;
  const idle = (figure: Skeleton) => figure.play('idle', true);
  const known = place.getNodeByName('sk') as Skeleton | null;
  if (known) AniMgr.it.changeSpine(known, path, 'GuildBoss', idle);
  else AniMgr.it.addSpine(path, place, 0, 0, 'GuildBoss', idle).name = 'sk';
}
