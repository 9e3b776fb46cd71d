// The guiding hand of the first minutes. Afterwards nobody is led.
import {
  CGuideUid,
  EGuideSkip,
  EGuideTipLayout,
  EGuideTips,
  EGuideTrigger,
  type GuideExtra,
  type GuideRef,
} from '#player/guide/guideRefs';
import { net } from '#protocol';
import { table } from '../table';

const { Dialog, Normal } = EGuideTips;
const { ScreenCenter, ScreenBottom, Bottom } = EGuideTipLayout;
const { Accepted, Achieved } = net.TaskState;

type Step = [
  target: keyof typeof CGuideUid,
  tip?: EGuideTips,
  words?: string,
  place?: EGuideTipLayout,
  more?: GuideExtra,
];
type Start = Pick<GuideRef, 'triggerType' | 'triggerId' | 'triggerState'>;

const task = (triggerId: number, triggerState: number = Accepted): Start => ({
  triggerType: EGuideTrigger.MainTask,
  triggerId,
  triggerState,
});
const [guoguo, ferryman] = [102, 101];

/** Only here a tap beside the hand asks whether to go on without it: one may want another hero, or to stay. */
const choices: readonly Step[0][] = ['uid10', 'uid11'];

/** Of a group with a saved step its task starts nothing again, so only last steps are saved. */
const groups: [start: Start, ...steps: Step[]][] = [
  [task(100110), ['uid1', Dialog, '先点这里，看看螃蟹在哪儿。<br/>再点螃蟹，船员就走过去。', ScreenCenter]],
  // The crabs' reward is what she asks for: whoever meets her before has nothing to give.
  [task(100120), ['uid2', Dialog, '给她2个椰子，她就跟你走。', Bottom, { npcId: guoguo }]],
  [task(100140), ['uid3', Normal, '', Bottom, { npcId: ferryman }]],
  [task(100160), ['uid8', Dialog, '点“船员”，用烤肉给大家升级。', ScreenBottom]],
  [task(100190), ['uid4', Dialog, '点最亮的那片叶子，点亮天赋。', ScreenBottom], ['uid5']],
  [
    task(100240),
    ['uid6', Dialog, '先把成就点都领了。', ScreenBottom],
    ['uid7', Dialog, '攒够成就点，就点这里解锁上阵位。', ScreenCenter],
  ],
  [task(100240, Achieved), ['uid8'], ['uid9', Dialog, '点空位，再叫一个人上阵。', ScreenBottom], ['uid10']],
  [task(100360), ['uid11', Dialog, '点这里，一步回港。', ScreenCenter]],
];

table(
  'GuideRef',
  groups.flatMap(([start, ...steps], group) =>
    steps.map(([target, tipType = Normal, desc = '', tipLayout = Bottom, more = {}], index) => ({
      refId: (group + 1) * 100 + index + 1,
      group: group + 1,
      order: index + 1,
      must: index === steps.length - 1 ? 1 : 0,
      skipType: choices.includes(target) ? EGuideSkip.MaskAndSkip : EGuideSkip.MaskAndNoSkip,
      uiId: CGuideUid[target],
      exeInfo: JSON.stringify(more),
      exeCount: 1,
      ...start,
      tipType,
      tipLayout,
      desc,
    })),
  ),
);
