import {
  box,
  button,
  colour,
  costs,
  dialog,
  goodsCell,
  image,
  innerWidth,
  label,
  Piece,
  panel,
  picture,
  row,
  space,
  text,
} from '../../kit';

/** One part of a suit: its stages, and what its parts give together. */
export default () => {
  const width = innerWidth();
  const each = Math.floor(width / 6);
  const part = new Piece('View', each, 120)
    .put(image('ui/itemBox/chosen.png', 98).as('imgSelect'), { top: -4 })
    .put(goodsCell(0.68).as('uiItem').named('uiItem'), { top: 0 })
    .put(label('0阶', text.name, { size: 21 }).as('lbl').named('lbl'), { bottom: 0 });
  const value = (name: string, fill: string) => label('攻击+120', text.name, { fill }).as(name);
  const line = (what: string) =>
    row([
      value(`lblCur${what}`, colour.ink),
      picture('up', 22, 24).as(`imgNext${what}`),
      value(`lblNext${what}`, colour.good),
    ]);
  const about = panel('well', width, 150)
    .put(goodsCell(0.9).as('uiItem'), { left: 10, top: 8 })
    .put(label('船长帽修炼:3阶', text.heading).as('lblName'), { left: 150, top: 14 })
    .put(line('Atk'), { left: 150, top: 60 })
    .put(line('Hp'), { left: 150, top: 100 });
  const act = (words: string, tint: 'gold' | 'blue', name: string) =>
    button(words, { colour: tint, size: 'large', width: 256 }).as(name);
  return dialog({
    title: '时装修炼',
    rows: [
      new Piece('List', 6 * each, 120, { repeatX: 6 }).of('view/common/SelectList').as('list').add(part),
      about,
      box(width, 46).put(costs().as('cost')),
      box(width, 84)
        .add(act('重置', 'blue', 'btnReset').set({ centerX: -137, y: 0 }))
        .add(act('升阶', 'gold', 'btnUp').set({ centerX: 137, y: 0 })),
      label('船长礼服修炼:2/6', text.name).as('lblDesc'),
      new Piece('List', width, 2 * 74 + 115 + 2 * space.small, { repeatX: 1, spaceY: space.small, vScrollBarSkin: '' })
        .of('view/common/ExtList')
        .as('listNum'),
    ],
  });
};
