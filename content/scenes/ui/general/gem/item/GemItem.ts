import { colour, goodsCell, image, label, Piece, panel, picture, text } from '../../../../kit';

const [width, height] = [204, 256];

/** A slot: the gem in it, or what could be there. */
export default () =>
  new Piece('View', width, height)
    .put(panel('well', width, height))
    .put(image('ui/itemBox/cell-empty.png', 128), { top: 46 })
    .put(goodsCell(1.06).as('uiItem'), { top: 40 })
    .put(picture('lock', 44, 52).as('imgUnlock'), { top: 84 })
    .put(picture('plus', 52).as('imgXq'), { top: 84 })
    .put(label('可替换', text.count, { fill: colour.goodOnDark }).as('lbTh'), { top: 150 })
    .put(label('可镶嵌攻击宝石', text.name, { size: 22, width: width - 16, align: 'center' }).as('lbName'), {
      top: 196,
    });
