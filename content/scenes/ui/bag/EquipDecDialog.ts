import {
  box,
  button,
  colour,
  dialog,
  goodsCell,
  iconButton,
  innerWidth,
  label,
  Piece,
  panel,
  picture,
  row,
  space,
  text,
} from '../../kit';
import equipAtrItem from './EquipAtrItem';

/** A piece that the player owns: it can be locked, or taken apart. */
export default () => {
  const width = innerWidth(600);
  const soft = (words: string, name: string) => label(words, text.body, { fill: colour.inkSoft }).as(name);
  const about = box(width, 150)
    .put(goodsCell(0.92).as('uiItem'), { left: 0, top: 0 })
    .put(label('见习铁锚兵刃', text.heading).as('lbName'), { left: 142, top: 10 })
    .put(row([soft('力量', 'lblType'), soft('30级', 'lbLevel')], 16), { left: 142, top: 54 })
    .put(soft('评分 100', 'lbPf'), { left: 142, top: 88 })
    .put(label('已穿戴', text.name, { fill: colour.good }).as('lbPd'), { left: 300, top: 88 })
    .put(iconButton('ui/gg/lock.png', 44, 52).as('imgLock'), { right: 6, top: 12 });
  const attribute = (index: number, value: string) =>
    row([
      picture('attribute-attack', 34).as(`imgAttr${index}`),
      label('攻击：', text.name).as(`lblName${index}`),
      label('120', text.name, { fill: colour.good }).as(value),
    ]);
  return dialog({
    title: '装备',
    width: 600,
    rows: [
      about,
      panel('well', width, 60).put(row([attribute(1, 'lbAttack'), attribute(2, 'lbLife')], space.huge)),
      new Piece('List', width, 150, { repeatX: 1, spaceY: 6, vScrollBarSkin: '' }).add(equipAtrItem()).as('listAtk'),
    ],
    buttons: [button('分解', { colour: 'blue', width: 180 }).as('btnDecompose')],
  });
};
