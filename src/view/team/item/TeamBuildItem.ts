import { EFnId } from '#frame/enums/EFnId';
import { EItemRefId } from '#frame/enums/EItemRefId';
import { Color } from '#frame/settings/colors';
import { UIUtil } from '#frame/ui/UIUtil';
import { openWindow } from '#frame/window/openWindow';
import { TeamProxy } from '#guild/team/TeamProxy';
import type { TeamDonateRef } from '#guild/team/teamRefs';
import { GoodsUtils } from '#items/item/GoodsUtils';
import { goodsObtainTip } from '#items/item/goodsTips';
import { ItemFactory } from '#items/item/ItemFactory';
import { mui } from '#mui';
import { spend } from '#net/spend';

/** Something for the pot: what it gives the team, and whoever brings it. */
export class TeamBuildItem extends mui.ui.team.item.TeamBuildItemUI {
  private row: TeamDonateRef | null = null;
  /** How many donations are possible now. */
  private most = 0;

  constructor() {
    super();
    this.btnBuild.on('click', () => this.donate());
  }

  private get unit() {
    const item = this.row && ItemFactory.it.refId2Item(this.row.itemId);
    if (item) item.count = this.row!.count;
    return item;
  }

  setData(row: TeamDonateRef) {
    this.row = row;
    const { unit } = this;
    if (!unit) return;
    const { count, exp, reward, limit, itemId } = row;
    const share = ItemFactory.it.key2Item(reward);
    GoodsUtils.regVOCtrlScript(this.uiItem, unit, true, false);
    this.lblName.text = unit.getName();
    this.lblExp.text = `+${exp}`;
    this.lblReward.text = `+${share?.refId === EItemRefId.TeamContribute ? share.count : 0}`;
    this.most = Math.floor(unit.getBagCount() / count);
    this.lblCount.visible = limit !== -1;
    if (limit !== -1) {
      const left = Math.max(0, limit - (TeamProxy.re.teamPlayer?.getDonateCount(itemId) ?? 0));
      this.lblCount.text = `${left}/${limit}`;
      this.lblCount.color = left ? Color.Green1 : Color.Red;
      this.most = Math.min(this.most, left);
    }
    this.btnBuild.gray = !this.most;
  }

  private donate() {
    const { unit, most, row } = this;
    if (!unit || !row) return;
    if (!unit.isEnough()) goodsObtainTip(unit);
    else if (!most) UIUtil.showTips('今日捐献达到上限');
    else if (most === 1) void spend(this.btnBuild, () => TeamProxy.re.sendTeamBuild(row.itemId, 1));
    else {
      const offer = { fnId: EFnId.Team, price: unit, goods: unit, itemId: row.itemId, limit: most };
      openWindow('TeamBuildBatchDialog', offer);
    }
  }
}
