import { TweenUtil } from '#frame/animation/TweenUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { campBattleOf } from '#pvp/camps/campBattles';
import { fitList } from '../common/fitWindow';
import type { Report, VarazizazuRecord } from './item/VarazizazuRecord';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    /** The battle, by its function. */
    VarazizazuRecordDialog: number;
  }
}

const least = 350;

/** The player's battles of one kind, the newest first. */
export class VarazizazuRecordDialog extends BaseMediator<mui.ui.pvp.VarazizazuRecordDialogUI, number> {
  static readonly NAME = 'VarazizazuRecordDialog';

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.pvp.VarazizazuRecordDialogUI();
  }

  protected override reactions(): Reactions {
    const fill = (reports: readonly Report[]) => this.fill(reports);
    return { [CmdCode.VarazizazuHistory]: fill, [CmdCode.VuzOzozuzHistory]: fill };
  }

  onInitUI() {
    const { list, lblNone } = this.view;
    lblNone.visible = false;
    list.renderHandler = (row: VarazizazuRecord, index) => row.setData(list.getItem(index), this._args);
    list.array = [];
    campBattleOf(this._args)
      .askHistory()
      .catch(() => this.fill([]));
  }

  private fill(reports: readonly Report[]) {
    const { list, lblNone } = this.view;
    list.array = [...reports].sort((one, other) => other.settlementTime - one.settlementTime);
    lblNone.visible = !reports.length;
    fitList(this.view, list, least);
    TweenUtil.listFadeIn(this, list);
  }
}
