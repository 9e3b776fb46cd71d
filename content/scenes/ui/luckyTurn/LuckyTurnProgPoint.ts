import { box, goodsCell, image, label, Piece, picture, text } from '../../kit';

/** A gift on a bar of draws, and after how many it comes. It sits on the bar, 40 above whose upper edge it begins. */
export default () =>
  new Piece('View', 92, 104)
    .put(image('ui/effect/rays.png', 116).as('imgSelect').set({ visible: false, mouseEnabled: false }), { top: -18 })
    .put(box(70, 72).put(goodsCell(0.5).as('goods'), { left: 0, top: 0 }), { top: 2 })
    .put(picture('tick', 40).as('imgFinish').set({ visible: false, mouseEnabled: false }), { top: 18 })
    .put(label('10次', text.count, { size: 21 }).as('lblTimer'), { top: 74 });
