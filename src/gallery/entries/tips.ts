import { clock } from '#engine/clock';
import { EPersonalityType } from '#frame/enums/shared';
import { ScreenAdapter } from '#frame/screen/ScreenAdapter';
import { PersonalityRefMgr } from '#frame/tables/PersonalityRefMgr';
import { LayerMgr } from '#frame/window/LayerMgr';
import { ViewMgr } from '#frame/window/ViewMgr';
import { TipsMgr } from '#view/tips/TipsMgr';
import type { Entry } from '../bareStage';
import { openGame } from '../sampleGame';

const item = (icon: string, count: string) => ({ getIcon: () => `icon/item/${icon}.png`, getBriefCount: () => count });

/** All that floats over the screen and goes by itself: all kinds at once, again and again. */
export const floating: Entry = {
  name: 'tips that float',
  async show() {
    await openGame();
    ScreenAdapter.size();
    LayerMgr.it.init();
    ViewMgr.it.init();
    const tips = TipsMgr.it;
    const [face, frame] = [EPersonalityType.Avatar, EPersonalityType.AvatarFrame].map(
      type => PersonalityRefMgr.it.getRefsByType(type)[1].refId,
    );
    const show = () => {
      tips.showTextTips('背包快满了，先去整理一下吧');
      tips.showTextTips('欢迎来到<font color="#ffd23f">橘子湾</font>', true, true);
      tips.showTextTips('月牙岛', true, false, true);
      tips.showRewardTipss([item('gold', '1200'), item('map', '5')]);
      tips.showPvpOccupyTips('海风船长', '灯塔', '占领了');
      tips.showPvpKillTips({ name: '红胡子', personality: { avatarRefId: face, avatarFrameRefId: frame } }, 3, false);
      tips.showPowerTips([9990, 12850]);
    };
    show();
    clock.loop(1600, tips, show);
  },
};
