import {
  box,
  button,
  colour,
  dialog,
  goodsCell,
  goodsCost,
  innerWidth,
  label,
  Piece,
  panel,
  space,
  text,
} from '../../kit';

/** Which fruit a hero wears. */
export default () => {
  const width = innerWidth();
  const about = panel('well', width, 150)
    .put(goodsCell(0.9).as('uiItem'), { left: 12, top: 10 })
    .put(label('烈焰果实', text.heading).as('lblName'), { left: 152, top: 18 })
    .put(label('拳头冒火', text.body, { width: width - 180, leading: 6 }).as('lblDesc'), { left: 152, top: 62 })
    .put(label('贝鲁船长使用中', text.caption, { fill: colour.good }).as('lblTips'), { left: 152, top: 114 });
  return dialog({
    title: '灵果',
    rows: [
      new Piece('List', width, 330, { vScrollBarSkin: '', repeatX: 4, spaceX: space.small, spaceY: space.small })
        .of('view/common/SelectList')
        .as('list'),
      about,
      box(width, 46).put(goodsCost().as('uiCost'), { left: width / 2 - 60, top: 0 }),
    ],
    buttons: [button('镶嵌', { size: 'large', width: 280 }).as('btn')],
  });
};
