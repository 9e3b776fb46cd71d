import { AppFacade } from '#frame/AppFacade';
import { Lang } from '#frame/texts/Lang';
import { UIUtil } from '#frame/ui/UIUtil';
import { FnMgr } from '#player/fn/FnMgr';
import { ERPIconType } from '#player/redpoint/ERPIconType';
import { RPMgr } from '#player/redpoint/RPMgr';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';
import { SceneNpc } from './SceneNpc';

/** A house whose door is a function of the game. */
export class SceneNpcFuncOpen extends SceneNpc {
  protected override readonly hasUnlockAni = true;

  private get fnId(): number {
    return Number(this.ref.data) || 0;
  }

  protected override isMet(): boolean {
    return (!!this.ref.finishCondition && !!this.fnId && FnMgr.it.isOpen(this.fnId)) || super.isMet();
  }

  override onClickDetail() {
    if (!this.mainTaskCmp) return;
    const { fnId } = this;
    if (!fnId) UIUtil.showTips(Lang.s104);
    else if (FnMgr.it.isShow(fnId)) AppFacade.it.sendJumpByFnId(fnId);
    else UIUtil.showTips(Lang.w102);
  }

  /** The main screen may have the same path: only this node goes. */
  protected override setRedPoint(on: boolean) {
    if (!this.fnId) return;
    const path = RPPathMgr.prePath(this.fnId);
    const place = (icon: { position: { set(x: number, y: number): void } }) =>
      icon.position.set(this.width - 10, this.height / 2 - 20);
    if (on) RPMgr.setNode(this, path, ERPIconType.NpcCell, { callback: place });
    else RPMgr.removeNode(path, false, this);
  }
}
