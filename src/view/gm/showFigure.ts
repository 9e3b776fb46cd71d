import { Skeleton } from '#engine/animation/Skeleton';
import type { Node } from '#engine/Node';
import { AniMgr } from '#frame/animation/AniMgr';
import { getAsset } from '#frame/tables/AssetsRefMgr';
import { SpineStyleRefMgr } from '#frame/tables/SpineStyleRefMgr';

const name = 'sk';

/** The one figure of a box, standing idle. `style` is a row of `SpineStyleRef`; without one the box is hidden. */
export function showFigure(box: Node, style: number | undefined, owner: string) {
  const asset = style && SpineStyleRefMgr.it.getRef(style)?.name;
  box.visible = !!asset;
  if (!asset) return;
  let skeleton = box.getNodeByName(name) as Skeleton | null;
  if (!skeleton) {
    skeleton = box.addChild(new Skeleton());
    skeleton.name = name;
  }
  AniMgr.it.changeSpine(skeleton, getAsset(asset), owner, loaded => loaded.play('idle'));
}
