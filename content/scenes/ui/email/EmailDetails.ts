import {
  box,
  button,
  claimed,
  column,
  dialog,
  html,
  innerWidth,
  label,
  Piece,
  panel,
  picture,
  rewards,
  row,
  space,
  text,
} from '../../kit';

const width = innerWidth(660);

/** One letter: what it says, and below it what came along. */
export default () => {
  const words = new Piece('Panel', 532, 150, { vScrollBarSkin: '' })
    .as('pal')
    .put(html('', text.body, 532, { size: 24, leading: 10 }).as('html'), { left: 0, top: 0 });
  const sender = [label('', text.name, { size: 24 }).as('lbShum'), label('', text.caption, { size: 19 }).as('lbTime')];
  // It grows when nothing came along.
  const paper = panel('row-light', width, 372)
    .as('imgPaper')
    .put(label('', text.heading).as('lbName'), { left: 22, top: 24 })
    .put(words, { left: 22, top: 76 })
    .add(picture('seal', 92).set({ angle: -8, x: 30, bottom: 18 }))
    .add(column(sender, 4, 'right').set({ right: 28, bottom: 26 }));
  const heading = row([picture('star', 28, 30), label('附件', text.heading), picture('star', 28, 30)], space.small);
  return dialog({
    title: '邮件',
    titleWidth: 260,
    width: 660,
    gap: 14,
    rows: [paper, heading.as('boxGoods'), rewards(4, 0.95).as('listGoods')],
    buttons: [
      box(300, 84)
        .put(button('领取', { size: 'large', width: 300 }).as('btnReward'))
        .put(claimed().as('imgIsReceive')),
    ],
  });
};
