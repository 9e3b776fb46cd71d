import { box, button, dialog, image, innerWidth, label, Piece, picture, rewards, row, text } from '../../kit';

/** The captain's title and the next one: what they give, and what leads on. */
export default () => {
  const emblems = box(innerWidth(), 150)
    .put(image('ui/voyage/title-1.png', 140).as('imgCur'), { left: 90, top: 4 })
    .put(image('ui/voyage/title-2.png', 140).as('imgNext'), { right: 90, top: 4 })
    .put(picture('arrow-right', 44, 60).as('imgArrow'), { top: 44 });
  const list = new Piece('List', 560, 142, { repeatX: 1, spaceY: 2, vScrollBarSkin: '' }).as('list');
  const gift = row([label('晋升礼物', text.name), rewards(3, 0.62).as('listReward')]).as('boxReward');
  const tasks = new Piece('List', 580, 320, { repeatX: 1, spaceY: 4, vScrollBarSkin: '' }).as('listTask');
  const foot = box(innerWidth(), 96)
    .put(button('晋升', { size: 'large', width: 300 }).as('btnPromotion'), { top: 4 })
    .put(label('你已是七海最老练的船长', text.heading).set({ visible: false }).as('lblMax'), { top: 26 });
  return dialog({ title: '远航', rows: [emblems, list, gift, tasks], buttons: [foot], gap: 8 });
};
