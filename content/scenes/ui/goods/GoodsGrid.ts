import { box, goodsFrame, goodsScale, goodsSize, image, label, Piece, text } from '../../kit';

const { size, left, top } = goodsFrame;
const icon = 94;
const middle = { x: left + size / 2, y: top + size / 2 };

/** Effects are drawn around the middle of a frame. */
const effects = (name: string) =>
  box(0, 0, { mouseEnabled: false, scaleX: goodsScale, scaleY: goodsScale }).loose().set(middle).as(name);

/** Any item, wherever items are shown. */
export default () => {
  const whole = new Piece('View', goodsSize.width, goodsSize.height);
  whole.put(image('', size).as('imgQuality'), { left, top });
  whole.put(image('', icon).as('imgItem'), { left: left + (size - icon) / 2, top: top + 11 });
  whole.put(image('', size).set({ visible: false }).as('imgColor'), { left, top });
  whole.put(box(goodsSize.width, goodsSize.height, { mouseThrough: true }).as('box'), { left: 0, top: 0 });
  whole.put(label('', text.count, { size: 24 }).set({ visible: false }).as('lblCount'), { right: 20, bottom: 39 });
  whole.put(image('ui/itemBox/chosen.png', 142).set({ visible: false }).as('imgSelect'), { left: -1, top: -4 });
  whole.add(effects('boxAni'), effects('boxAni1'));
  return whole.put(label('', text.name, { size: 22 }).set({ visible: false }).as('lblName'), { bottom: 0 });
};
