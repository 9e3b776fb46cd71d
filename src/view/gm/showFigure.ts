import { Skeleton } from '#engine/animation/Skeleton';
import type { Node } from '#engine/Node';
import { AniMgr } from '#frame/animation/AniMgr';
import { animIdle } from '#frame/settings/ClientConst';
import { getAsset } from '#frame/tables/AssetsRefMgr';
import { SpineStyleRefMgr } from '#frame/tables/SpineStyleRefMgr';

const name = 'sk';

/** The asset of a row of `SpineStyleRef`. */
export const assetOf = (style?: number): number => (style && SpineStyleRefMgr.it.getRef(style)?.name) || 0;

/** The one figure of a box, by default standing idle. Without an asset the box is hidden. */
export function showFigure(box: Node, asset: number, owner: string, animation = animIdle) {
  box.visible = !!asset;
  if (!asset) return;
  let skeleton = box.getNodeByName(name) as Skeleton | null;
  if (!skeleton) {
    skeleton = box.addChild(new Skeleton());
    skeleton.name = name;
  }
  AniMgr.it.changeSpine(skeleton, getAsset(asset), owner, loaded => loaded.play(animation));
}
