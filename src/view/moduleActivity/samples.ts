import { ModuleConsumeRankProxy } from '#activity/moduleConsumeRank/ModuleConsumeRankProxy';
import { EFnId } from '#frame/enums/EFnId';
import type { WindowSamples } from '#gallery/windows';
import { ItemFactory } from '#items/item/ItemFactory';

const [diamond, gold] = [101, 105];
const item = (refId: number, count: number) => ItemFactory.it.ref2Item(refId, count);
/** As the calendar calls them. */
const [hub, wishes] = ['ModuleActivity', 'ModuleLottery'];

/** What was won by wishes. */
function won() {
  const selfRecord = [gold, diamond, gold].map((refId, index) => ({
    time: Date.UTC(2026, 0, 7 - index, 4),
    reward: [{ refId, count: 500, attrs: [], ext: '' }],
  }));
  const info = ModuleConsumeRankProxy.re.getInfo(wishes);
  if (info) Object.defineProperty(info, 'selfRecord', { value: selfRecord, configurable: true });
  return wishes;
}

export const samples: WindowSamples = {
  ModuleActivityMain: () => EFnId.ModuleActivity,
  'ModuleActivityMain flowers': () => EFnId.XCQD,
  'ModuleActivityMain surf': () => EFnId.HSHD,
  ModuleActivityLogin: () => hub,
  ModuleSign: () => EFnId.ModuleSign,
  ModuleLottery: () => EFnId.ModuleLottery,
  'ModuleLottery flowers': () => EFnId.XCQDLottery,
  'ModuleLottery surf': () => EFnId.HSHDLottery,
  ModuleRewardDialog: () => ({ reward: [item(gold, 5000)], extInfo: { score: item(diamond, 10), desc: '庆典积分' } }),
  ModuleRewardPreview: () => wishes,
  ModuleActivityRecord: won,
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
