import {
  bannerView,
  button,
  dialog,
  goodsSize,
  image,
  innerWidth,
  label,
  Piece,
  panel,
  row,
  space,
  text,
} from '../../kit';

/** How long, beside a clock. */
export const hours = (caption: string, name: string, width: number) =>
  panel('well', width, 58).put(
    row([image('ui/ins/clock.png', 36), label(caption, text.body), label('00:00:00', text.name).as(name)], 6),
  );

/** What the crew has earned while the captain was away. */
export default () => {
  const width = innerWidth();
  const cells = new Piece('List', 4 * goodsSize.width, 330, { repeatX: 4, vScrollBarSkin: '' }).as('listItem');
  const half = (width - space.medium) / 2;
  return dialog({
    title: '船员的收获',
    gap: 16,
    rows: [
      bannerView('loading', width, 250, { top: 0.16 }),
      row([hours('攒了', 'lbOnHookTime', half), hours('今天还能攒', 'lbSurOnHookTime', half)], space.medium),
      cells,
    ],
    buttons: [button('收下', { size: 'large', width: 300 }).as('btnClose1')],
  });
};
