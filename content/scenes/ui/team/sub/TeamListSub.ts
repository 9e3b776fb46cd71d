import {
  button,
  figure,
  label,
  nothingYet,
  Piece,
  panel,
  picture,
  placePage,
  row,
  space,
  stretched,
  text,
} from '../../../kit';

const shore = 590;

/** A free place by the fire. */
export default () => {
  const { whole, body } = placePage('single/team/campfire.jpg', shore, 620, 100);
  for (const [name, left, top, scale] of [
    ['luosha', 40, 300, 1.35],
    ['beilu', 154, 264, 1.35],
    ['xingzhi', 392, 264, 1.35],
  ] as const)
    body.put(figure(`spine/hero/${name}.sk`, 170, 240, scale), { left, top });
  const call = panel('card', 190, 66)
    .put(label('这儿还有空位', text.name, { size: 24, fill: '#b35407' }), { top: 14 })
    .put(picture('arrow-down', 46, 34).set({ mouseEnabled: false }), { bottom: -30 });
  body.put(call, { left: 508, top: 330 });
  body.add(stretched(panel('parchment', 696, 430), shore + 18, 110));
  const list = new Piece('List', 644, 396, { repeatX: 1, spaceY: space.hair, vScrollBarSkin: '' })
    .as('list')
    .set({ itemRender: 'ui/team/item/TeamRow' });
  body.add(stretched(list, shore + 40, 126));
  body.put(nothingYet('还没有战队。你来当第一个队长？', 600), { top: shore + 290 });
  const acts = [
    button('创建战队', { colour: 'blue', size: 'large', width: 250 }).as('btnCreate'),
    button('快速加入', { size: 'large', width: 290 }).as('btnQuick'),
  ];
  body.put(row(acts, 36), { bottom: 14 });
  return whole;
};
