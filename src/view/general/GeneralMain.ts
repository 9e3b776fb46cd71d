import { EFnId } from '#frame/enums/EFnId';
import type { JumpFnVO } from '#frame/JumpFnVO';
import type { SubClass } from '#frame/window/TabMediator';
import { mui } from '#mui';
import type { FnVO } from '#player/fn/FnVO';
import { FnTabMediator } from '../fn/FnTabMediator';
import { GeneralGemBookStageSub } from '../gem/GeneralGemBookStageSub';
import { PirateReportView } from '../pirateReport/PirateReportView';
import { TreasureSub } from '../treasure/TreasureSub';
import { GeneralSub } from './GeneralSub';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    GeneralMain: JumpFnVO | undefined;
  }
}

/** The pages of the crew's window, by function. */
const pages: Record<number, SubClass> = {
  [EFnId.General]: GeneralSub,
  [EFnId.Treasure]: TreasureSub,
  [EFnId.GemBookStage]: GeneralGemBookStageSub,
  [EFnId.PirateReport]: PirateReportView,
};

/** The crew, and what belongs to all of them. */
export class GeneralMain extends FnTabMediator<mui.ui.general.GeneralMainUI> {
  static readonly NAME = 'GeneralMain';
  static readonly fnId = EFnId.GeneralMain;
  override readonly tellsPower = true;
  protected override _hasRedPoint = true;
  protected override _isAdjustPanelRight = true;
  protected override _isEventSwitch = true;
  protected override _atlasNames = ['res/atlas/ui/general.atlas'];

  init() {
    this.viewComponent = new mui.ui.general.GeneralMainUI();
  }

  protected override getSubNameList() {
    return pages;
  }

  /** Only what has a page gets a tab. */
  protected override get subFns(): FnVO[] {
    return super.subFns.filter(({ fnId }) => pages[fnId]);
  }
}
