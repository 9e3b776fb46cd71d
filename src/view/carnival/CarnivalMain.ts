import { EFnId } from '#frame/enums/EFnId';
import type { JumpFnVO } from '#frame/JumpFnVO';
import { mui } from '#mui';
import type { FnVO } from '#player/fn/FnVO';
import { net } from '#protocol';
import { OpenFnTabMediator } from '../fn/OpenFnTabMediator';
import { carnivalPages } from './carnivalPages';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    CarnivalMain: JumpFnVO | undefined;
  }
}

const { CollectWord, LevelReward } = net.CmdEnumActivityType;

/** The carnival of a captain's first week, and what goes with it. */
export class CarnivalMain extends OpenFnTabMediator<mui.ui.common.ComTabViewUI> {
  static readonly NAME = 'CarnivalMain';
  static readonly fnId = EFnId.CarnivalMain;

  init() {
    this.viewComponent = new mui.ui.common.ComTabViewUI();
  }

  protected override getSubMediatorCtor() {
    return carnivalPages;
  }

  protected override findShown(): FnVO[] {
    return super.findShown().filter(({ fnId }) => fnId in carnivalPages);
  }

  protected override hostsActivity(type: number): boolean {
    return type === CollectWord || type === LevelReward;
  }
}
