import { button, colour, image, itemIcon, label, Piece, panel, row, tag, text } from '../../../kit';

/** So many diamonds; the first time as many again. */
export default () => {
  const more = row(
    [label('首充加送', text.caption), itemIcon('diamond', 26), label('60', text.name, { size: 21 }).as('lbGift')],
    4,
  );
  return new Piece('View', 342, 300)
    .put(panel('card', 326, 296), { left: 8, top: 2 })
    .put(image('ui/effect/glow.png', 220).set({ alpha: 0.7 }), { top: 10 })
    .put(image('ui/shop/cztb_01.png', 148, 120).as('imgIcon'), { top: 44 })
    .put(label('60钻石', text.heading).as('lblName'), { top: 14 })
    .put(more.as('boxGift'), { top: 162 })
    .put(label('VIP经验+60', text.caption, { size: 20, fill: colour.good }).as('lblVipExp'), { top: 190 })
    .put(button('¥6', { width: 200 }).as('btnPay'), { top: 216 })
    .put(tag('双倍', 'tag-hot').as('imgDouble').set({ anchorX: 0.5, anchorY: 0.5 }), { left: 286, top: 62 });
};
