import { clock } from '#engine/clock';
import { EFnId } from '#frame/enums/EFnId';
import { BaseMediator } from '#frame/window/BaseMediator';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { FnMgr } from '#player/fn/FnMgr';
import { FnProxy } from '#player/fn/FnProxy';
import type { FnPreviewRef } from '#player/fn/FnRef';
import { FnRefMgr } from '#player/fn/FnRefMgr';
import { FnPreviewItem } from './FnPreviewItem';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    FnPreview: undefined;
  }
}

/** The functions that are still to come, each with a reward that waits for its opening. */
export class FnPreview extends BaseMediator<mui.ui.fn.FnPreviewUI> {
  static readonly NAME = 'FnPreview';
  static readonly fnId = EFnId.FnPreview;

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.fn.FnPreviewUI();
  }

  onInitUI() {
    this.view.list.itemRender = FnPreviewItem;
    this.view.list.renderHandler = (cell: FnPreviewItem) => cell.update();
    this.fill();
  }

  protected override reactions(): Reactions {
    return {
      [CmdCode.FuncPreview]: () => this.fill(),
    };
  }

  private fill() {
    this.view.list.array = FnRefMgr.it.getPreviewRefs();
    clock.frameOnce(3, this, this.showNext);
  }

  /** What can be claimed, else what comes next, is the third in sight. */
  private showNext() {
    const refs: FnPreviewRef[] = this.view.list.array;
    const isOpen = ({ refId }: FnPreviewRef) => FnMgr.it.isOpen(refId);
    const claimable = refs.findIndex(ref => isOpen(ref) && !FnProxy.re.isFnReward(ref.refId));
    const next = claimable >= 0 ? claimable : refs.findIndex(ref => !isOpen(ref));
    this.view.list.tweenTo(Math.max(0, next - 2), 300);
  }
}
