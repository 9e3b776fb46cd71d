import { EFnId } from '#frame/enums/EFnId';
import { NotifyName } from '#frame/names/NotifyName';
import { SMediator } from '#frame/window/SMediator';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { FnMgr } from '#player/fn/FnMgr';
import { FnProxy } from '#player/fn/FnProxy';
import { FnRefMgr } from '#player/fn/FnRefMgr';
import { RPMgr } from '#player/redpoint/RPMgr';

/** Leads to the functions that are still to come, until the last reward for one has been fetched. */
export class MainFnPreview extends SMediator {
  static override readonly NAME = 'MainFnPreview';

  override onRegister() {
    this.view.on('click', () => this.facade.sendJumpByFnId(EFnId.FnPreview));
  }

  flush() {
    this.view.visible = false;
    if (!FnMgr.it.isOpen(EFnId.FnPreview)) return;
    const refs = FnRefMgr.it.getPreviewRefs();
    const last = refs.at(-1);
    if (!last || (FnProxy.re.isFnReward(last.refId) && FnProxy.re.getFnRewardIds().length >= refs.length))
      return this.sendNotification(NotifyName.MainViewDestroyDynamicUI, 'mainFnPreview');
    this.showPoint();
    this.view.visible = true;
  }

  private showPoint() {
    const waits = FnRefMgr.it
      .getPreviewRefs()
      .some(({ refId }) => FnMgr.it.isOpen(refId) && !FnProxy.re.isFnReward(refId));
    RPMgr.setIcon(waits, this.view);
  }

  protected override reactions(): Reactions {
    return {
      [CmdCode.FuncPreview]: () => this.flush(),
      [NotifyName.FnOpen]: ({ fnId }) => (fnId === EFnId.FnPreview ? this.flush() : this.showPoint()),
    };
  }
}
