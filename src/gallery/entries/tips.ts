import { clock } from '#engine/clock';
import type { Stage } from '#engine/Stage';
import { EPersonalityType } from '#frame/enums/shared';
import { FontMgr } from '#frame/fonts/FontMgr';
import { ScreenAdapter } from '#frame/screen/ScreenAdapter';
import { addViews } from '#frame/start/registry';
import { PersonalityRefMgr } from '#frame/tables/PersonalityRefMgr';
import { RefLoader } from '#frame/tables/RefLoader';
import { EGameTipType, GameTipArgs, type GameTipWindow } from '#frame/ui/GameTipArgs';
import { LayerMgr } from '#frame/window/LayerMgr';
import { openWindow } from '#frame/window/openWindow';
import { ViewMgr } from '#frame/window/ViewMgr';
import { earlyViews } from '#view/early';
import { TipsMgr } from '#view/tips/TipsMgr';
import type { Entry } from '../main';
import { openSampleGame } from './windows';

/** Windows with their code, over a full-screen scene. */
const entry = (name: string, show: () => void): Entry => ({
  name,
  async show(_stage: Stage) {
    for (const views of [...earlyViews, (await import('#view/player/views')).default]) addViews(views);
    FontMgr.init();
    await openSampleGame();
    await Promise.all([FontMgr.loadBMFonts(), RefLoader.it.loadPreRef(), RefLoader.it.loadMainRef()]);
    ScreenAdapter.size();
    LayerMgr.it.init();
    ViewMgr.it.init();
    show();
  },
});

const open = (window: GameTipWindow, args: Partial<GameTipArgs>) => openWindow(window, GameTipArgs.create(args));

const long = Array.from(
  { length: 12 },
  (_, index) => `${index + 1}. 每天可以出航三次，<font color="#a8380f">满月之夜</font>除外。`,
);

export const question = entry('tip: question', () =>
  open('GameTipCom', { content: '要花费 50 钻石立刻修好橘帆号吗？', hideCloseBtn: true, thisLoginTipType: 'example' }),
);

export const single = entry('tip: one button', () =>
  open('GameTipCom', { content: '账号异地登录', hideCloseBtn: true, isSingleBtn: true }),
);

export const markup = entry('tip: markup', () =>
  open('GameTipHtml', {
    content: '把 <font color="#1b6fc4">潮汐三叉戟</font> 交给 <font color="#a8380f">罗莎</font> 吗？<br>她会很高兴。',
    hideCloseBtn: true,
  }),
);

export const rule = entry('tip: rule', () =>
  open('GameTipRule', { type: EGameTipType.Rule, title: '出航规则', content: long.join('<br>'), isSingleBtn: true }),
);

export const agreement = entry('tip: agreement', () =>
  open('AgreementDialog', { title: '', content: long.join('<br>'), btnCancelText: '拒绝', btnConfirmText: '同意' }),
);

const item = (icon: string, count: string) => ({ getIcon: () => `icon/item/${icon}.png`, getBriefCount: () => count });

/** All kinds at once, again and again. */
export const floating = entry('tip: floating', () => {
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
});
