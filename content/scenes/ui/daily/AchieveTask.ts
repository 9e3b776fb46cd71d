import {
  bannerView,
  barText,
  button,
  colour,
  label,
  Piece,
  panel,
  picture,
  progress,
  sheet,
  stretched,
  tabBar,
  tabPage,
  text,
} from '../../kit';

const card = () => new Piece('View', 150, 160).of('view/daily/AchieveCard');

/** Achievements by topic, and the next place in the line-up that their points open. */
export default () => {
  const { whole, body } = tabPage();
  const place = bannerView('chests', 696, 190)
    .put(panel('smoke', 306, 130), { left: 382 })
    .put(card().as('uiCard1'), { left: 20, top: 13 })
    .put(picture('arrow-right', 34, 46), { left: 180, top: 70 })
    .put(card().as('uiCard2'), { left: 224, top: 13 })
    .put(label('下一个上阵位', text.onWood, { size: 24, fill: colour.sand, strokeWidth: 4 }), { left: 398, top: 50 })
    .put(progress(276, 'gold', 0, barText('0/10').as('lblProg')).as('progActive'), { left: 396, top: 92 });
  body.put(place, { left: 12, top: 104 });
  body.put(tabBar(['成长', '战斗', '船员', '探险'], 640), { left: 40, top: 300 });
  body.add(stretched(sheet(696, 690, 'AchieveTask'), 364, 104));
  const list = new Piece('List', 656, 650, { repeatX: 1, spaceY: 8, vScrollBarSkin: '' }).as('list');
  body.add(stretched(list, 384, 124));
  body.put(button('一键领取', { size: 'large', width: 290 }).as('btnAuto'), { right: 20, bottom: 10 });
  return whole;
};
