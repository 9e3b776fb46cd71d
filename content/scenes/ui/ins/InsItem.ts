import { box, button, colour, iconButton, image, label, Piece, panel, picture, rewards, row, text } from '../../kit';

/** The card's picture has a golden rim; what lies in it keeps away from that. */
const size = { width: 688, height: 276 };
const edge = 14;

const fact = (words: string) => label(words, text.caption, { size: 21, fill: colour.ink });

/** One instance: the place and who waits there, for what, and the way in. */
export default () => {
  const level = row(
    [
      iconButton('ui/gg/minus.png', 54).as('btnSub'),
      label('Lv.1', text.onWood, { size: 30, width: 84, align: 'center' }).as('lblLv'),
      iconButton('ui/gg/plus.png', 54).as('btnPlus'),
    ],
    4,
  ).as('boxLevel');
  const shelf = panel('card', size.width - 2 * edge, 104)
    .put(fact('今日开放: 全天'), { left: 18, top: 12 })
    .put(fact('进入次数:'), { left: 18, top: 36 })
    .put(image('icon/item/ticket-blue.png', 34).as('imgTicket'), { left: 112, top: 30 })
    .put(label('2/1', text.name, { fill: colour.good }).as('lblCount'), { left: 148, top: 36 })
    .put(fact('掉落道具:'), { left: 18, top: 66 })
    .put(rewards(3, 0.7).as('listItem'), { left: 212, top: 5 });
  const open = box(size.width, size.height, { mouseThrough: true })
    .put(shelf, { left: edge, bottom: edge + 6 })
    .put(button('扫荡', { colour: 'blue', width: 176 }).as('btnSweep'), { right: 26, top: 98 })
    .put(button('进入', { width: 176 }).as('btnEnter'), { right: 26, top: 178 })
    .as('boxUnlock');
  return new Piece('View', size.width, size.height)
    .put(image('single/ins/yuanwang.png', size.width, size.height).as('img'), { left: 0, top: 0 })
    .put(new Piece('Image', 0, 0).loose().as('imgName'), { left: 26, top: 20 })
    .put(label('经验副本', text.title, { stroke: colour.outline }).as('lblName'), { left: 26, top: 18 })
    .put(open, { left: 0, top: 0 })
    .put(level, { right: 20, top: 18 })
    .put(
      panel('smoke', 400, 60)
        .put(picture('lock', 48, 56), { left: 14, top: -4 })
        .as('imgLock'),
      { top: 186 },
    )
    .put(label('12级开启', text.onWood, { size: 28 }).as('lblLock'), { left: 214, top: 197 });
};
