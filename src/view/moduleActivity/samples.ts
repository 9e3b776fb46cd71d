import { ModuleConsumeRankProxy } from '#activity/moduleConsumeRank/ModuleConsumeRankProxy';
import { EFnId } from '#frame/enums/EFnId';
import type { WindowSamples } from '#gallery/windows';
import { ItemFactory } from '#items/item/ItemFactory';

const [diamond, gold] = [101, 105];
const item = (refId: number, count: number) => ItemFactory.it.ref2Item(refId, count);
/** As the calendar calls them. */
const [hub, wishes] = ['ModuleActivity', 'ModuleLottery'];

export const samples: WindowSamples = {
  ModuleActivityMain: () => EFnId.ModuleActivity,
  ModuleActivityLogin: () => hub,
  ModuleSign: () => EFnId.ModuleSign,
  ModuleLottery: () => EFnId.ModuleLottery,
  ModuleRewardDialog: () => ({ reward: [item(gold, 5000)], extInfo: { score: item(diamond, 10), desc: '庆典积分' } }),
  ModuleRewardPreview: () => wishes,
  ModuleActivityRecord: () => wishes,
  ModuleShop: () => wishes,
  ModuleActivityGift: () => wishes,
  ActTaskTwoView: () => ({
    title: '活动任务',
    type: 1,
    tasks: ModuleConsumeRankProxy.re.getInfo(wishes)?.getTasks() ?? [],
    activityId: wishes,
    bg: '',
  }),
};
