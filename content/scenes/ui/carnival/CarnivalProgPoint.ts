import { box, goodsCell, label, Piece, picture, text } from '../../kit';

/** A great gift over the bar, and the points that it takes. */
export default () => {
  const gift = box(110, 126)
    .set({ anchorX: 0.5, anchorY: 1, x: 55, y: 126 })
    .add(goodsCell(0.72).as('goods').set({ x: 5, y: 8 }))
    .put(box(0, 0, { mouseEnabled: false }).as('boxAni'), { left: 55, top: 56 })
    .put(picture('tick', 50).set({ visible: false }).as('imgFinish'), { top: 34 });
  return new Piece('View', 110, 156)
    .add(gift.as('box'))
    .put(label('20', text.count, { size: 20 }).as('lbl'), { top: 128 });
};
