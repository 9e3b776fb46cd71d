import { box, goodsCell, iconButton, image, label, Piece, picture, row, text } from '../../kit';

/** Something to choose; the minus takes it back. */
const choice = () =>
  new Piece('Box', 112, 128)
    .put(goodsCell(0.8).named('item'), { left: 0, top: 0 })
    .put(picture('tick', 40).named('imgChoose').set({ mouseEnabled: false }), { left: 36, top: 32 })
    .put(iconButton('ui/gg/minus.png', 40).named('imgSub'), { right: -2, top: -4 });

/** The goods of one grade, of which so many may be taken. */
export default () => {
  const name = row([
    label('极品', text.count, { size: 28 }).as('lbName'),
    label('(只可选1种)', text.count, { size: 22 }).as('lbDesc'),
  ]);
  const list = new Piece('List', 4 * 112 + 3 * 18, 128, { repeatX: 4, spaceX: 18, spaceY: 4 }).as('list').add(choice());
  return new Piece('View', 596, 206)
    .put(
      image('single/selectShop/zxlb_diban1.png', 596, 202).as('imgBg').set({ height: undefined, top: 0, bottom: 4 }),
      {
        left: 0,
        top: 0,
      },
    )
    .put(box(596, 40, { mouseEnabled: false }).put(name), { left: 0, top: 5 })
    .put(list, { left: 47, top: 62 });
};
