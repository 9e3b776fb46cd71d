import { NotifyName } from '#frame/names/NotifyName';
import { Color } from '#frame/settings/colors';
import { UIUtil } from '#frame/ui/UIUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { TeamProxy } from '#guild/team/TeamProxy';
import { TeamRefMgr } from '#guild/team/TeamRefMgr';
import { GoodsUtils } from '#items/item/GoodsUtils';
import { ItemFactory } from '#items/item/ItemFactory';
import type { ItemVO } from '#items/item/ItemVO';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { spend } from '#net/spend';
import { showAmount } from '../common/showAmount';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    TeamInspireDialog: undefined;
  }
}

/** A horn for all: whoever fights the team's boss strikes harder for a while. */
export class TeamInspireDialog extends BaseMediator<mui.ui.team.TeamInspireDialogUI> {
  static readonly NAME = 'TeamInspireDialog';
  private cost: ItemVO | null = null;

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.team.TeamInspireDialogUI();
  }

  protected override reactions(): Reactions {
    return {
      [NotifyName.ItemsUpdate]: () => this.colourCost(),
      [CmdCode.TeamInfo]: () => !TeamProxy.re.team && this.destroy(),
    };
  }

  onInitUI() {
    const { lblAdd, lblMin, lblCount, lblCost, imgCost, btnActive } = this.view;
    const { inspireTime = 0, inspireCount = 0, inspireCost } = TeamRefMgr.it.teamCfgRef;
    lblAdd.text = (TeamProxy.re.team?.inspireAdd ?? 0) / 100;
    lblMin.text = Math.floor(inspireTime / 60);
    lblCount.text = inspireCount;
    this.cost = ItemFactory.it.key2Item(inspireCost);
    showAmount(imgCost, lblCost, this.cost);
    this.colourCost();
    btnActive.on('click', () => this.blow());
  }

  private colourCost() {
    if (this.cost) this.view.lblCost.color = this.cost.isEnough() ? Color.Green1 : Color.Red;
  }

  private blow() {
    const { btnActive } = this.view;
    if (btnActive.gray) return UIUtil.showTips('今日鼓舞达到上限');
    if (this.cost && !GoodsUtils.goodsCheck(this.cost)) return;
    void spend(btnActive, async () => {
      await TeamProxy.re.sendTeamBossInspire();
      if (!this.view.destroyed) this.destroy();
    }); // the player has been told why, and the dialog stays
  }
}
