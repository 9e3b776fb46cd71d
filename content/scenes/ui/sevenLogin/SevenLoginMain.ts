import {
  bannerView,
  box,
  claimed,
  column,
  dialog,
  goodsCell,
  goodsSize,
  grid,
  image,
  innerWidth,
  label,
  Piece,
  panel,
  text,
} from '../../kit';

const [width, height] = [196, 200];
const cover = (over: number, tall: number) =>
  box(over, tall, { mouseEnabled: false })
    .put(panel('card-disabled', over, tall).set({ alpha: 0.75, mouseEnabled: false }))
    .put(claimed())
    .named('imgMask');

/** A day and its gift. */
const day = (number: number) =>
  new Piece('Box', width, height)
    .put(panel('card', width, height).named('img'))
    .put(label(`0${number}`, text.heading, { size: 30 }).named('lblDay'), { top: 8 })
    .put(goodsCell(1.05).named('uiItem'), { left: (width - goodsSize.width * 1.05) / 2, top: 48 })
    .put(cover(width, height))
    .as(`day${number}`);

/** What one comes back for all week: larger, on gold, in a light of its own. */
const lastDay = (over: number) => {
  const tall = 216;
  return new Piece('Box', over, tall)
    .put(panel('card-on', over, tall).named('img'))
    .put(image('ui/effect/glow.png', 420, 200).set({ mouseEnabled: false }))
    .put(label('07', text.big, { size: 56 }).named('lblDay'), { left: 56, top: 66 })
    .put(goodsCell(1.35).named('uiItem'), { left: (over - goodsSize.width * 1.35) / 2, top: 16 })
    .put(cover(over, tall))
    .as('day7');
};

/** The first seven days, each with something. */
export default () => {
  const over = innerWidth();
  const days = grid([1, 2, 3, 4, 5, 6].map(day), 3);
  return dialog({
    title: '七日登录',
    rows: [column([bannerView('gift-boat', over, 226, { top: 0.2 }), days, lastDay(over)], 10)],
  });
};
