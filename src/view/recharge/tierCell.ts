/*
 * Holds what the payment step cells share: the state of a step, the drawing of a cell and the jump
 * to payment. TierSub sorts with stateOf and showTier draws with it, so order and looks follow one
 * rule.
 */
import type { Button } from '#engine/controls/Button';
import type { List } from '#engine/controls/List';
import type { ProgressBar } from '#engine/controls/ProgressBar';
import type { Node } from '#engine/Node';
import type { View } from '#engine/scene/View';
import type { Label } from '#engine/text/Label';
import { AppFacade } from '#frame/AppFacade';
import { EFnId } from '#frame/enums/EFnId';
import { RPMgr } from '#player/redpoint/RPMgr';
import type { RechargeTier } from '#shop/recharge/DailyRechargeProxy';
import type { TierRecord } from '#shop/recharge/TierRecord';
import { showRewards } from '../common/showRewards';

/** In the order of the list. */
export enum TierState {
  /**
   * The numbers count: TierSub subtracts them to sort, so moving a member moves its steps in the
   * list.
   */
  Ready,
  Short,
  Taken,
}

export function stateOf({ refId, target }: RechargeTier, { count, rewardIds }: TierRecord): TierState {
  // Asked first, since a taken step has usually reached its target too and would otherwise look
  // ready again.
  if (rewardIds.includes(refId)) return TierState.Taken;
  return count >= target ? TierState.Ready : TierState.Short;
}

export interface TierCell extends View {
  listItem: List;
  lbVipCount: Label;
  lbSpeed: Label;
  proSpeed: ProgressBar;
  imgGet: Node;
  btnReward: Button;
  btnRecharge: Button;
  setData(tier: RechargeTier): void;
}

export const jumpToPay = () => AppFacade.it.sendJumpByFnId(EFnId.Pay);

/** How far it is to a step, and its gift. */
export function showTier(cell: TierCell, tier: RechargeTier, record: TierRecord) {
  const state = stateOf(tier, record);
  showRewards(cell.listItem, tier.reward, state === TierState.Taken ? 'taken' : 'plain', true);
  cell.lbVipCount.text = tier.desc;
  cell.lbSpeed.text = `${record.count}/${tier.target}`;
  // 30 of 60 gives 0.5; a count beyond the target gives more than 1, as nothing caps it here.
  cell.proSpeed.value = record.count / tier.target;
  cell.imgGet.visible = state === TierState.Taken;
  cell.btnRecharge.visible = state === TierState.Short;
  cell.btnReward.visible = state === TierState.Ready;
  RPMgr.setIcon(state === TierState.Ready, cell.btnReward);
}
