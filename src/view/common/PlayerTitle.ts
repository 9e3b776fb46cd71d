import { Skeleton } from '#engine/animation/Skeleton';
import { AniMgr } from '#frame/animation/AniMgr';
import { getAsset } from '#frame/tables/AssetsRefMgr';
import { PersonalityRefMgr } from '#frame/tables/PersonalityRefMgr';
import { ResetUIUtil } from '#frame/ui/ResetUIUtil';
import { ObjPool } from '#frame/util/ObjPool';
import { mui } from '#mui';
import { RPMgr } from '#player/redpoint/RPMgr';

/** What a player calls himself. Pooled. */
export class PlayerTitle extends mui.ui.common.PlayerTitleUI {
  private animation: Skeleton | null = null;
  private _refId = 0;

  static createFromObjPool(): PlayerTitle {
    return ObjPool.it.getUIObj(PlayerTitle);
  }

  get titleId(): number {
    return this._refId;
  }

  /** The owner is the window or script with which an animated title is let go. */
  setTitleId(id: number, owner: string, clickable = true) {
    this._refId = id;
    const row = PersonalityRefMgr.it.getPersonalityRef(id);
    this.setTitleSpine(row?.spine ? getAsset(row.spine) : '', owner);
    this.setTitleSKin(row && !row.spine ? getAsset(row.icon) : '');
    this.addClickEvent(clickable);
  }

  setTitleSKin(path: string) {
    this.imgTitle.skin = path;
  }

  setTitleSpine(path = '', owner = '') {
    if (path) {
      this.animation ??= this.boxTitle.addChild(new Skeleton());
      this.animation.position.set(this.boxTitle.width / 2, this.boxTitle.height / 2);
      AniMgr.it.changeSpine(this.animation, path, owner);
    }
    if (this.animation) this.animation.visible = !!path;
  }

  /** Taps on a title that takes none reach what lies below it. */
  addClickEvent(takesTaps: boolean) {
    this.mouseEnabled = takesTaps;
  }

  onRecycle() {
    this.animation?.destroy();
    this.animation = null;
    RPMgr.removeRPIcon(this);
    this._refId = 0;
    this.setTitleSKin('');
    this.imgTitle.gray = false;
    this.addClickEvent(true);
    ResetUIUtil.offEvents(this).reset(this);
  }

  override destroy() {
    ObjPool.it.recycleUIObj(this);
  }
}
