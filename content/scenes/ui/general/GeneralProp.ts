import {
  box,
  button,
  colour,
  dialog,
  grid,
  innerWidth,
  label,
  Piece,
  panel,
  picture,
  row,
  space,
  text,
  viewOf,
} from '../../kit';

const width = innerWidth();

const main = (icon: string, name: string, part: string) =>
  panel('well', (width - space.small) / 2, 68)
    .put(row([picture(`attribute-${icon}`, 38), label(name, text.body, { fill: colour.inkSoft, size: 24 })]), {
      left: 12,
    })
    .put(label('0', text.heading, { size: 32 }).as(part), { left: 132 });

/** All that a hero is worth. */
export default () =>
  dialog({
    title: '属性',
    rows: [
      viewOf('shore', width).add(
        box(1, 1, { mouseEnabled: false })
          .set({ x: width / 2, y: 200, scaleX: 0.95, scaleY: 0.95 })
          .as('boxHero'),
      ),
      grid([main('attack', '攻击', 'lblAttack'), main('hp', '生命', 'lblHp')], 2),
      label('进阶属性', text.heading).as('lblKind'),
      new Piece('List', width, 10 * 52, { vScrollBarSkin: '', repeatX: 1 }).as('list'),
    ],
    buttons: [button('特殊属性', { colour: 'blue', width: 240 }).as('btnSwitch')],
  });
