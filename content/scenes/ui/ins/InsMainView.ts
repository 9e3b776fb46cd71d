import { box, everywhere, iconButton, image, label, Piece, page, roundSign, text, wordUnder } from '../../kit';
import joystick from '../common/Joystick';
import mainChatBar from '../main/MainChatBar';
import { heroList } from '../map/MapHeroList';
import boxTips from '../map/SceneBoxTips';
import { mapFrame, windowSize } from '../miniMap/MiniMap';
import posState from '../pvp/item/BoxPosState';
import nearest from '../worldBoss/WbNearest';

const layer = (name: string) => box(0, 0, { mouseThrough: true }).loose().as(name);

/** The one screen of all fights that have a place of their own: the fight, and round it what one must know and reach. */
export default () => {
  const camera = { hScrollBarSkin: '', vScrollBarSkin: '', touchScroll: false, wheelScroll: false }; // the finger steers
  const world = new Piece('Panel', 720, 1280, { ...everywhere, ...camera })
    .as('panel')
    .add(...['bgUI', 'effectBLayer', 'objUI', 'effectLayer', 'cloudLayer', 'topLayer'].map(layer));
  const heroes = heroList({ columns: 1, rows: 5 }).as('uiHero');
  const auto = wordUnder(
    iconButton('ui/ins/auto.png', 112).put(image('ui/function/Auto.png', 60).set({ mouseEnabled: false })),
    label('自动', text.onWood, { size: 23 }),
  );
  const countdown = new Piece('View', 300, 160, { visible: false, mouseEnabled: false }).put(
    label('3', text.big, { size: 130, strokeWidth: 16 }).as('lblNum'),
  );
  const ground = new Piece('Panel', ...windowSize, { hScrollBarSkin: '', vScrollBarSkin: '', bgColor: '#2596d2' });
  const map = mapFrame(ground.add(new Piece('Image', 0, 0).loose().as('imgMap')), box(156, 152));
  return page({ mouseThrough: true })
    .add(world)
    .put(box(0, 0, { ...everywhere, visible: false }).as('btnMask'), { left: 0, top: 0 })
    .put(wordUnder(iconButton('ui/gg/back.png', 72), label('退出', text.onWood, { size: 21 })).as('btnWaive'), {
      left: 14,
      top: 14,
    })
    .put(map.as('miniMap'), { right: 10, top: 10 })
    .put(heroes, { left: 10, top: 190 })
    .put(label('自动战斗中...', text.onWood, { size: 28, fill: '#ffe27a' }).as('lblAuto'), { bottom: 140 })
    .put(joystick().as('joystick').set({ x: 360, y: 1140 }), { left: 360, top: 1140 })
    .put(auto.as('btnAuto'), { right: 20, bottom: 80 })
    .put(roundSign('Rank', '战况', 'boxDetail', 84).set({ visible: false }), { right: 30, bottom: 230 })
    .put(mainChatBar().set({ visible: false }).as('uiChat'), { left: 12, bottom: 20 })
    .put(posState().set({ visible: false }).as('uiPos'), { left: 0, top: 730 })
    .put(nearest().set({ visible: false }).as('uiNearest'), { right: 0, top: 196 })
    .put(boxTips().as('uiBoxTips'), { top: 530 })
    .put(countdown.as('uiCD'), { top: 420 });
};
