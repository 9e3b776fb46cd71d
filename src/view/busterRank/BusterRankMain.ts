import { EFnId } from '#frame/enums/EFnId';
import type { JumpFnVO } from '#frame/JumpFnVO';
import { mui } from '#mui';
import { net } from '#protocol';
import { OpenFnTabMediator } from '../fn/OpenFnTabMediator';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    BusterRankMain: JumpFnVO | undefined;
  }
}

/** The races of ranks, a tab each. */
export class BusterRankMain extends OpenFnTabMediator<mui.ui.common.ComTabViewUI> {
  static readonly NAME = 'BusterRankMain';
  static readonly fnId = EFnId.BusterRank;

  init() {
    this.viewComponent = new mui.ui.common.ComTabViewUI();
  }

  /** One kind of activity stands behind all tabs. */
  protected override hostsActivity(type: number): boolean {
    return type === net.CmdEnumActivityType.BusterRank;
  }
}
