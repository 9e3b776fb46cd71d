import { attributeRow, image, label, Piece, panel, picture, row, text } from '../../../../kit';

/** What an attribute is, and what it will be. */
export default () => {
  const { width, height } = attributeRow;
  const parts = [
    image('ui/gg/attribute-attack.png', 38).as('imgIcon'),
    label('攻击', text.name).as('lbAtrName'),
    label('+128', text.name).as('lbAtrJc'),
    picture('up', 20, 22).as('imgAtr'),
    label('+133', text.name).as('lbAtrAdd'),
  ];
  return new Piece('View', width, height).put(panel('well', width, height)).put(row(parts).as('box'), { left: 10 });
};
