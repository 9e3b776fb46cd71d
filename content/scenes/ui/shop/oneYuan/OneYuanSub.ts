import {
  awning,
  bareWall,
  button,
  colour,
  image,
  label,
  Piece,
  page,
  panel,
  plaque,
  row,
  text,
  timePill,
} from '../../../kit';

/** The day's small packs, and all of them together for less. */
export default () => {
  const whole = panel('card-on', 696, 132)
    .put(image('icon/item/chest-gold.png', 104).as('imgPay').set({ anchorX: 0.5, anchorY: 0.5 }), { left: 76, top: 64 })
    .put(label('今日全套，一次带走', text.heading, { fill: '#b35407' }), { left: 146, top: 26 })
    .put(
      row([
        label('原价18元', text.body, { fill: colour.inkSoft }).as('lbOri'),
        label('8元', text.name, { fill: colour.bad, size: 30 }).as('lbCur'),
      ]),
      { left: 146, top: 70 },
    )
    .put(button('一键购买', { width: 190 }).as('btnOke'), { right: 22, top: 34 });
  return page()
    .add(bareWall('single/bg/zd_bg_05_03.jpg'))
    .add(awning())
    .add(plaque('每日特惠').set({ centerX: 0, top: 104 }))
    .add(timePill('lbTime', 350).set({ centerX: 0, top: 204 }))
    .add(
      new Piece('List', 684, 720, { repeatX: 1, spaceY: 14, vScrollBarSkin: '' })
        .as('list')
        .set({ centerX: 0, top: 262, bottom: 152 }),
    )
    .add(whole.as('boxAll').set({ centerX: 0, bottom: 10 }));
};
