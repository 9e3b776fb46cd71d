import { atTop, box, image, page } from '../../kit';
import limitTimeGift from './widgets/LimitTimeGift';
import mainCombine from './widgets/MainCombine';
import mainFnPreview from './widgets/MainFnPreview';
import mainGuildBossTips from './widgets/MainGuildBossTips';
import mainLevelLimitTips from './widgets/MainLevelLimitTips';
import mainQuickOpen from './widgets/MainQuickOpen';
import mainQuickUse from './widgets/MainQuickUse';
import mainTask from './widgets/MainTask';

/** Parts of the main screen that are built when they are needed, each by its name. */
export default () => {
  // They slide to their edge, so the distance from the screen's edge is that of the part around them.
  const upper = box(700, 0, { left: 10, right: 10, top: 0, mouseThrough: true })
    .named('boxRTUpper')
    .script('view/main/MainUpperRTScript')
    .script('view/common/AdjustWxScript', { fixNativeTop: true })
    .add(
      box(0, 0, { right: 0, y: 100, mouseThrough: true }).loose().named('boxRightUpper'),
      box(0, 0, { left: 0, y: 260, mouseThrough: true }).loose().named('boxLeftUpper'),
    );
  const lower = box(720, 190, { left: 4, right: 4, bottom: 2 })
    .named('boxRTLower')
    .script('view/main/MainLowerRTScript')
    .add(
      image('ui/main/bar.png', 712, 190).set({ left: 0, right: 0 }),
      box(0, 0, { centerX: 0, y: 20, mouseThrough: true }).loose().named('boxLeftLower'),
    );
  return page().add(
    upper,
    lower,
    atTop(mainTask()).named('mainTask').set({ left: 0, y: 128 }),
    atTop(mainFnPreview()).named('mainFnPreview').set({ right: 14, y: 108 }),
    atTop(limitTimeGift()).named('limitTimeGift').set({ right: 110, y: 108 }),
    atTop(mainQuickOpen()).named('mainQuickOpen').set({ right: 110, y: 318 }),
    mainLevelLimitTips().named('mainLevelLimitTips').set({ centerX: 0, bottom: 366 }),
    mainGuildBossTips().named('mainGuildBossTips').set({ centerX: -46, bottom: 470 }),
    mainCombine().named('mainCombine').set({ right: 4, bottom: 400 }),
    mainQuickUse().named('mainQuickUse').set({ centerX: 178, bottom: 432 }),
  );
};
