import type { Stage } from '#engine/Stage';
import { FontMgr } from '#frame/fonts/FontMgr';
import { mui } from '#mui';
import { surroundings } from '#world/map/surroundings';
import type { Entry } from '../main';
import { type Fighter, Tableau } from '../tableau';
import { openMaps } from './island';
import { fill, openSampleGame } from './windows';

/** The lawn between the market and the pier; nobody stands where the screen has something to say. */
const [left, top] = [1560, 4410];

const crew: Fighter[] = [
  { file: 'hero/luosha', name: '罗莎', x: 226, y: 560 },
  { file: 'hero/beilu', name: '贝鲁船长', x: 386, y: 626 },
  { file: 'hero/xiaojin', name: '小金', x: 190, y: 796, life: 0.7 },
  { file: 'hero/tiemao', name: '铁锚', x: 352, y: 868, life: 0.85 },
];
const foes: Fighter[] = [
  { file: 'monster/xie', name: '红钳蟹 Lv.18', x: 552, y: 592, life: 0.35 },
  { file: 'monster/xie', name: '红钳蟹 Lv.18', x: 540, y: 744, life: 0.8 },
  { file: 'monster/zhangyu', name: '章鱼怪 Lv.20', x: 530, y: 902, height: 116 },
];

async function showMain(stage: Stage) {
  await openSampleGame();
  await FontMgr.loadBMFonts();
  surroundings.isRegionUnlock = () => true;
  const island = await openMaps(stage, 2);
  island.scrollTo(left, top);
  const scene = new Tableau(surroundings.objLayer()!, left, top);
  for (const hero of crew) scene.fighter({ life: 1, height: 204, side: 'own', right: true, ...hero });
  for (const foe of foes) scene.fighter({ life: 1, ...foe });
  scene.number('暴击', 'critical', 634, 478, 0.6, -8);
  scene.number('-1280', 'critical', 636, 516, 0.9, -8);

  const { uiTop, miniMap } = fill(stage, new mui.ui.show.ShowMainUI());
  const head = new mui.ui.common.PlayerHeadUI();
  head.imgHead.skin = 'icon/head/captain.png';
  head.imgFrame.skin = 'icon/head/frame-gold.png';
  uiTop.uiHead.addChild(head);
  uiTop.lblLv.text = 'LV.36';
  uiTop.lblPower.text = '12.8万';
  uiTop.lblVip.text = 'V3';
  uiTop.lblExp.text = '64%';
  uiTop.prgExp.value = 0.64;
  uiTop.btnUP.visible = false;
  Object.assign(miniMap.imgMap, { skin: 'single/miniMap/sjdt_2.png', x: -40, y: -60 });
  miniMap.imgMy.position.set(110, 116);
}

/** The main screen with all that may lie on it at once. */
export const main: Entry = { name: 'window: main', show: showMain };

/** One thing to tap, and a friend who says why. */
export const guide: Entry = {
  name: 'window: guide',
  async show(stage) {
    await showMain(stage);
    fill(stage, new mui.ui.show.ShowGuideUI());
  },
};
