import {
  box,
  button,
  colour,
  image,
  label,
  offerTime,
  panel,
  row,
  screen,
  stretched,
  tabPage,
  text,
} from '../../../kit';

/** What flies out of the chest comes to rest in bubbles: the day's gifts for any charge. */
export default () => {
  const { whole, body } = tabPage();
  body.put(image('single/offers/fountain.jpg', screen.width, 760), { left: 0, top: 90 });
  body.put(offerTime('lblTime', '活动倒计时:2天06:30:08', 340), { right: 14, top: 106 });
  const worth = row([label('价值:', text.onWood, { size: 32 }), label('648', text.big, { size: 58 }).as('lbCostNum')]);
  body.put(worth, { left: 24, top: 100 });
  body.put(box(screen.width, 600, { mouseThrough: true }).as('box'), { left: 0, top: 166 });
  body.add(stretched(panel('parchment', 704, 290), 840, 16));
  body.put(label('完成今天的充值，这些都归你', text.heading), { top: 872 });
  body.put(button('前往充值', { size: 'large', width: 340 }).as('btnJump'), { top: 946 });
  body.put(label('参与活动能获得大量珍惜道具和经验哦！', text.caption, { fill: colour.inkSoft }), { top: 1060 });
  return whole;
};
