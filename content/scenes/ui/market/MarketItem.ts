import { box, goodsCell, goodsSize, image, label, Piece, picture, text } from '../../kit';

const scale = 0.6;
const each = Math.round(goodsSize.width * scale);

/** An arrow to the next stall; it lies on the water between the two. */
const arrow = (name: string, angle: number, left: number, top: number) =>
  image('ui/market/arrow.png', 56, 46).set({ anchorX: 0.5, anchorY: 0.5, angle, x: left, y: top }).as(name);

/** A stall of the market: two goods, and what they cost on the plate below. */
export default () =>
  new Piece('View', 284, 224)
    .add(
      box(284, 224, { mouseEnabled: false })
        .as('boxDir')
        .add(
          arrow('imgRight', 0, 292, 120),
          arrow('imgLeft', 180, -8, 120),
          arrow('imgUp', -90, 142, -4),
          arrow('imgDown', 90, 142, 228),
        ),
    )
    .put(image('ui/market/stall.png', 284, 196), { left: 0, top: 0 })
    .put(
      new Piece('List', 2 * each, 86, { repeatY: 1, spaceX: each - goodsSize.width, hScrollBarSkin: '' })
        .as('listItem')
        .add(goodsCell(scale)),
      { top: 54 },
    )
    .put(image('single/market/yxzl_02.png', 168, 56).as('img'), { top: 150 })
    .put(picture('lock', 26, 31).set({ alpha: 0.8, mouseEnabled: false }).as('imgLock'), { top: 159 })
    .put(box(168, 44, { mouseEnabled: false }).put(label('免费', text.count, { size: 26 }).as('lbl')), { top: 152 });
