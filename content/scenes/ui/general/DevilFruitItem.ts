import { goodsCell, goodsSize, image, label, Piece, picture, text } from '../../kit';

/** A fruit among others: locked, worn by this hero or by another one. */
export default () =>
  new Piece('View', goodsSize.width, goodsSize.height)
    .put(image('ui/itemBox/chosen.png', 142).as('imgSelect'), { top: -4 })
    .put(goodsCell().as('uiItem'), { top: 0 })
    .put(picture('lock', 40, 47).as('imgLock'), { top: 46 })
    .put(label('使用中', text.count, { size: 20 }).as('lblUse'), { top: 94 })
    .put(image('ui/itemBox/djk_01.png', 52).as('imgHeadBg').put(image('', 42).as('imgHead'), { top: 5 }), {
      right: 8,
      top: 4,
    });
