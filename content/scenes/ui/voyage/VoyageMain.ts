import {
  box,
  button,
  dialog,
  image,
  innerWidth,
  label,
  Piece,
  panel,
  picture,
  rewards,
  row,
  scenery,
  text,
} from '../../kit';

/** The emblems of two titles before the open sea. */
export const emblems = (height: number, size: number) =>
  box(innerWidth(), height)
    .put(scenery('single/worldBoss/sea.jpg', innerWidth(), height, { size: [720, 760], cut: 190 }))
    .put(image('ui/effect/glow.png', size * 1.7).set({ mouseEnabled: false }), { right: 92 - size * 0.35 });

/** The captain's title and the next one: what they give, and what leads on. */
export default () => {
  const size = 164;
  const stage = emblems(230, size)
    .put(image('ui/voyage/title-1.png', size).as('imgCur'), { left: 92 })
    .put(image('ui/voyage/title-2.png', size).as('imgNext'), { right: 92 })
    .put(picture('arrow-right', 56, 76).as('imgArrow'));
  const list = new Piece('List', 600, 152, { repeatX: 1, spaceY: 4, vScrollBarSkin: '' }).as('list');
  const gift = panel('row-own', 600, 104)
    .put(row([label('晋升礼物', text.heading), rewards(3, 0.72).as('listReward')], 16))
    .as('boxReward');
  const tasks = new Piece('List', 600, 340, { repeatX: 1, spaceY: 4, vScrollBarSkin: '' }).as('listTask');
  const foot = box(innerWidth(), 96)
    .put(button('晋升', { size: 'large', width: 300 }).as('btnPromotion'), { top: 4 })
    .put(label('你已是七海最老练的船长', text.onWood, { size: 30 }).set({ visible: false }).as('lblMax'), { top: 26 });
  return dialog({ title: '远航', rows: [stage, list, gift, tasks], buttons: [foot], gap: 8 });
};
