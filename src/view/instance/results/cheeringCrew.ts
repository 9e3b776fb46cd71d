import { ActorManager } from '#combat/ActorManager';
import type { Skeleton } from '#engine/animation/Skeleton';
import { Box } from '#engine/controls/Box';
import { quadOut } from '#engine/tween/ease';
import { tween } from '#engine/tween/Tween';
import { AniMgr } from '#frame/animation/AniMgr';
import { getAsset } from '#frame/tables/AssetsRefMgr';
import { GeneralRefMgr } from '#frame/tables/GeneralRefMgr';
import { SpineStyleRefMgr } from '#frame/tables/SpineStyleRefMgr';
import { GeneralProxy } from '#hero/general/GeneralProxy';
import { SceneMgr } from '#world/scene/SceneMgr';

/** Between two of them, and between the first and the last of a large crew; pixels. */
const [apart, breadth] = [96, 560];
const [leap, rise, between] = [46, 170, 110];

/** Who has fought, or else the line-up, side by side, its feet at (0, 0) of the box. One after the other they leap for joy. */
export function cheeringCrew(owner: string): Box {
  const row = Object.assign(new Box(), { mouseEnabled: false });
  const field = SceneMgr.it.curSceneObj?.context.insType ?? null;
  // The others wait on the islands.
  const fighters = ActorManager.it.getCurPlayerSprites().filter(({ context }) => (context?.insType ?? null) === field);
  const crew = fighters.length
    ? fighters.map(({ id }) => id)
    : GeneralProxy.re.getGenerals().map(each => each.generalId);
  const step = Math.min(apart, breadth / Math.max(1, crew.length - 1));
  crew.forEach((id, index) => {
    const style = SpineStyleRefMgr.it.getRef(GeneralRefMgr.it.getGeneralRef(id)?.ani ?? 0);
    if (!style) return;
    const x = (index - (crew.length - 1) / 2) * step;
    const rejoice = (figure: Skeleton) => {
      figure.play('idle');
      const land = () => tween(figure, { y: 0 }, rise);
      tween(figure, { y: -leap }, rise, { delay: 500 + index * between, ease: quadOut, done: land });
    };
    AniMgr.it.addSpine(getAsset(style.name), row, x, 0, owner, rejoice).scale.set(0.74);
  });
  return row;
}
