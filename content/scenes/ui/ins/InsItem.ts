import { box, button, colour, iconButton, image, label, Piece, panel, picture, rewards, row, text } from '../../kit';

/** One instance: what waits there, at which level, for what, and the way in. */
export default () => {
  const level = row(
    [
      iconButton('ui/gg/minus.png', 50).as('btnSub'),
      label('Lv.1', text.name, { size: 27, width: 78, align: 'center' }).as('lblLv'),
      iconButton('ui/gg/plus.png', 50).as('btnPlus'),
    ],
    4,
  ).as('boxLevel');
  const open = box(680, 200, { mouseThrough: true })
    .put(label('掉落道具:', text.caption, { size: 21 }), { left: 184, top: 76 })
    .put(rewards(2, 0.55).as('listItem'), { left: 286, top: 56 })
    .put(label('今日开放: 全天', text.caption, { size: 21 }), { left: 184, top: 146 })
    .put(
      row(
        [label('进入次数:', text.caption, { size: 21 }), label('2/1', text.name, { fill: colour.good }).as('lblCount')],
        6,
      ),
      {
        left: 352,
        top: 142,
      },
    )
    .put(button('扫荡', { colour: 'blue', size: 'small', width: 168 }).as('btnSweep'), { right: 18, top: 70 })
    .put(button('进入', { size: 'small', width: 168 }).as('btnEnter'), { right: 18, top: 130 })
    .as('boxUnlock');
  return new Piece('View', 680, 206)
    .put(panel('card', 680, 200))
    .put(panel('well', 148, 148), { left: 18, top: 24 })
    .put(image('icon/generalIcon/yuanwang.png', 132).as('img'), { left: 26, top: 32 })
    .put(new Piece('Image', 0, 0).loose().as('imgName'), { left: 184, top: 20 })
    .put(label('经验副本', text.heading).as('lblName'), { left: 184, top: 22 })
    .put(open, { left: 0, top: 0 })
    .put(level, { right: 9, top: 14 })
    .put(picture('lock', 54, 63).as('imgLock'), { left: 65, top: 66 })
    .put(label('12级开启', text.name, { fill: colour.inkSoft }).as('lblLock'), { left: 184, top: 92 });
};
