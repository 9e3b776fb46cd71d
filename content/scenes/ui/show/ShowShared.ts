import {
  attributes,
  box,
  claimed,
  costs,
  goodsCell,
  goodsCost,
  html,
  label,
  limitText,
  type Piece,
  page,
  panel,
  priceButton,
  rewards,
  row,
  soldOut,
  space,
  taskButton,
  text,
  timePill,
} from '../../kit';

const stack = (parts: Piece[]) => row(parts, space.large);

/** The pieces that many screens share, as `src/gallery/entries/shared.ts` fills them. */
export default () => {
  const whole = page();
  const board = panel('parchment', 700, 1260);
  let top = 14;
  const section = (title: string, piece: Piece, height = piece.height) => {
    board.put(label(title, text.caption), { left: 24, top });
    board.put(piece, { left: 24, top: top + 28 });
    top += height + 42;
  };
  const each = (count: number, make: (index: number) => Piece) =>
    Array.from({ length: count }, (_, index) => make(index));

  section('还剩多久', row([timePill('lblTime'), timePill('lblLong', 360)]));
  section('要花多少', stack([goodsCost().as('uiCost'), costs().as('boxCost')]), 46);
  const step = row([goodsCell(0.8).as('uiItem'), taskButton(180).as('btnStep')], space.large);
  section('升一级', step, 120);
  section('现在与下一级', attributes(652, 2).as('listAttr'));
  section('还能买几次', row([limitText().as('lblSome'), limitText().as('lblNone'), soldOut().as('imgNone')], 40), 54);
  const tasks = each(4, index =>
    box(150, 66)
      .put(taskButton().as(`btnTask${index}`))
      .put(claimed().as(`imgDone${index}`)),
  );
  section('任务', row(tasks, 12), 66);
  section(
    '价钱',
    row(
      each(5, index => priceButton(122).as(`btnPrice${index}`)),
      10,
    ),
    56,
  );
  section(
    '奖励',
    row(
      each(4, index => rewards(2, 0.56).as(`listReward${index}`)),
      4,
    ),
    84,
  );
  section('名字照原样显示', html('', text.body, 640).as('html'), 30);
  return whole.put(board, { top: 10 });
};
