import { box, goodsSize, image, label, Piece, panel, row, spread, text } from '../../kit';

const fact = (name: string, value: string, field: string) =>
  panel('well', 262, 96)
    .put(label(name, text.caption, { size: 20 }), { top: 12 })
    .put(label(value, text.heading, { size: 34, fill: '#b35407' }).as(field), { top: 42 });

/** After a hunt: what one has done to the beast, or who has held it in the end. */
export default () => {
  const last = row(
    [
      image('ui/function/WorldBoss.png', 56),
      label('新任霸主', text.heading),
      label('海风船长', text.heading, { size: 34, fill: '#b35407' }).as('lblName'),
    ],
    12,
  );
  return new Piece('View', 680, 860, { mouseThrough: true })
    .put(
      box(600, 96)
        .put(spread([fact('造成伤害', '268万', 'lblValue'), fact('伤害排名', '第3名', 'lblRank')], 544))
        .as('box12'),
      {
        top: 108,
      },
    )
    .put(box(600, 96).put(last).set({ visible: false }).as('box3'), { top: 108 })
    .put(new Piece('List', 4 * goodsSize.width, 300, { repeatX: 4, spaceY: -22, vScrollBarSkin: '' }).as('list'), {
      top: 226,
    })
    .put(label('点击空白处继续', text.onWood, { size: 24 }), { top: 640 });
};
