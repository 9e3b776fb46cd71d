import type { Skeleton } from '#engine/animation/Skeleton';
import { AniMgr } from '#frame/animation/AniMgr';
import { getAsset } from '#frame/tables/AssetsRefMgr';
import { GeneralRefMgr } from '#frame/tables/GeneralRefMgr';
import { SpineStyleRefMgr } from '#frame/tables/SpineStyleRefMgr';
import { GeneralProxy } from '#hero/general/GeneralProxy';
import { mui } from '#mui';

/** The base of a team's place: who stands there, or whether it is free or locked. */
export class LineupPlace extends mui.ui.tower.item.TowerLineupItemUI {
  private figure: Skeleton | null = null;

  protected show(index: number, generalId: number, owner: string) {
    const style = SpineStyleRefMgr.it.getRef(GeneralRefMgr.it.getGeneralRef(generalId)?.ani ?? 0);
    const isLocked = GeneralProxy.re.getActiveFights().length <= index;
    this.imgRole.visible = this.imgShadow.visible = !!generalId;
    this.boxLevelUnlok.visible = !generalId && isLocked;
    this.boxSelect.visible = !generalId && !isLocked;
    if (!generalId || !style) return;
    const path = getAsset(style.name);
    const idle = (figure: Skeleton) => figure.play('idle');
    if (this.figure) AniMgr.it.changeSpine(this.figure, path, owner, idle);
    else this.figure = AniMgr.it.addSpine(path, this.imgRole, 0, 0, owner, idle);
    this.figure.name = 'sk';
    this.figure.scale.set(0.72);
  }

  /** The list of the scene asks for it; places have one size. */
  setScale() {}
}
