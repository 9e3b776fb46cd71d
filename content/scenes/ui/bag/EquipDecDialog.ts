import {
  button,
  colour,
  dialog,
  innerWidth,
  label,
  Piece,
  panel,
  picture,
  pieceAbout,
  row,
  space,
  text,
} from '../../kit';
import equipAtrItem from './EquipAtrItem';

/** A piece that the player owns: it can be locked, or taken apart. */
export default () => {
  const width = innerWidth(600);
  const fields = { cell: 'uiItem', name: 'lbName', level: 'lbLevel', score: 'lbPf', lock: 'imgLock' };
  const about = pieceAbout(width, fields).put(label('已穿戴', text.count, { fill: colour.goodOnDark }).as('lbPd'), {
    left: 22,
    top: 22,
  });
  const attribute = (index: number, value: string) =>
    row([
      picture('attribute-attack', 38).as(`imgAttr${index}`),
      label('攻击：', text.name).as(`lblName${index}`),
      label('120', text.name, { fill: colour.good }).as(value),
    ]);
  return dialog({
    title: '装备',
    width: 600,
    rows: [
      about,
      panel('well', width, 64).put(row([attribute(1, 'lbAttack'), attribute(2, 'lbLife')], space.huge)),
      new Piece('List', width, 150, { repeatX: 1, spaceY: 6, vScrollBarSkin: '' }).add(equipAtrItem()).as('listAtk'),
    ],
    buttons: [button('分解', { colour: 'blue', size: 'large', width: 300 }).as('btnDecompose')],
  });
};
