import { image, label, Piece, text } from '../../kit';

/** A function's sign with its name below. On the wooden bar it becomes a medal. */
export default () =>
  new Piece('View', 100, 104).add(
    image('ui/main/sign.png', 80).as('imgBg').set({ x: 10, mouseEnabled: false }),
    image('ui/function/Bag.png', 54).as('imgIcon').set({ x: 23, y: 13, mouseEnabled: false }),
    label('背包', text.onWood, { size: 21, align: 'center', leading: -2 })
      .as('lblName')
      .set({ centerX: 0, bottom: 0, mouseEnabled: false }),
  );
