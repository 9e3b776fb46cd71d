import { box, claimed, column, dialog, goodsCell, goodsSize, grid, label, Piece, panel, text } from '../../kit';

/** A day and its gift. */
const day = (number: number, width: number) => {
  const cover = panel('card-disabled', width, 190).set({ alpha: 0.75, mouseEnabled: false });
  return new Piece('Box', width, 190)
    .put(panel('card', width, 190).named('img'))
    .put(label(`0${number}`, text.heading).named('lblDay'), { top: 8 })
    .put(goodsCell(0.95).named('uiItem'), { left: (width - goodsSize.width * 0.95) / 2, top: 46 })
    .put(box(width, 190, { mouseEnabled: false }).put(cover).put(claimed(), { top: 74 }).named('imgMask'))
    .as(`day${number}`);
};

/** The first seven days, each with something. */
export default () => {
  const usual = [1, 2, 3, 4, 5, 6].map(number => day(number, 188));
  return dialog({ title: '七日登录', rows: [column([grid(usual, 3), day(7, 580)], 8)] });
};
