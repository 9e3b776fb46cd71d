import {
  box,
  button,
  colour,
  goodsCell,
  image,
  itemIcon,
  label,
  Piece,
  panel,
  picture,
  row,
  soldOut,
  text,
} from '../../../../kit';

const card = 216;
const left = 6;

/** Goods on their card: what, how many, how often, how much. The first of a row brings the shelf on which they stand. */
export default () => {
  const goods = box(126, 126).as('boxItem').put(goodsCell(0.9).as('uiItem'), { left: 0, top: 0 });
  const limit = row(
    [
      label('本日限购:', text.caption, { size: 20 }).as('lbLimName'),
      label('5/5', text.caption, { size: 20, fill: colour.good }).as('lbLimNum'),
    ],
    2,
  );
  const again = row(
    [
      label('=', text.caption).as('imgX'),
      itemIcon('diamond', 22).as('imgOrItem'),
      label('1', text.caption).as('lbOrNum'),
    ],
    2,
  );
  return new Piece('View', 228, 292)
    .put(image('ui/stall/shelf.png', 684, 34).as('imgShelf').set({ visible: false }), { left: 0, top: 256 })
    .put(panel('card', card, 262).as('imgCard'), { left, top: 4 })
    .put(image('ui/effect/glow.png', 170).as('imgGlow').set({ alpha: 0.5, mouseEnabled: false }), { left: 29, top: 22 })
    .put(picture('pill', 200, 38).put(label('招募令', text.count, { size: 23, strokeWidth: 3 }).as('lbName')), {
      left: 16,
      top: 11,
    })
    .put(goods, { left: 51, top: 46 })
    .put(picture('lock', 40, 48).as('imgLock').set({ visible: false }), { left: 94, top: 84 })
    .put(
      picture('gg_25_1', 78, 34)
        .as('boxJb')
        .put(label('8折', text.count, { size: 19, strokeWidth: 4, stroke: '#7a1313' }).as('lbJb'), {
          left: 10,
          top: 4,
        }),
      { left: 0, top: 46 },
    )
    .put(box(card, 24).as('boxLim').put(limit), { left, top: 180 })
    .put(box(card, 24).as('boxOr').put(again), { left, top: 186 })
    .put(button('', { size: 'small', width: 168 }).as('btnPrice').set({ mouseEnabled: false }), { left: 30, top: 208 })
    .put(soldOut().as('imgEnd'), { left: 42, top: 208 })
    .put(
      label('VIP等级到达5购买', text.name, { size: 19, fill: colour.inkSoft, width: 196, align: 'center' }).as(
        'lbUnlock',
      ),
      { left: 16, top: 212 },
    );
};
