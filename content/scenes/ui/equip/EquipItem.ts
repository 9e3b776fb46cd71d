import { colour, goodsCell, image, label, Piece, picture, text } from '../../kit';

/** One place for a piece: what is worn, or the name of what is missing. */
export default () => {
  const shade = image('', 80).set({ look: 'gray', alpha: 0.4 });
  return new Piece('View', 132, 132)
    .put(image('ui/itemBox/cell-empty.png', 128).as('imgEmpty').put(shade.as('imgPart'), { top: 10 }))
    .put(goodsCell(1.06).as('uiItem'), { left: -8, top: -4 })
    .put(picture('plus', 50).as('imgAdd'), { top: 30 })
    .put(label('武器', text.name, { fill: colour.inkSoft }).as('lblName'), { bottom: 16 })
    .put(picture('lock', 28, 33).as('imgLock'), { left: 10, top: 8 });
};
