import {
  box,
  button,
  colour,
  dialog,
  goodsCell,
  html,
  iconButton,
  innerWidth,
  label,
  panel,
  picture,
  row,
  space,
  text,
} from '../../kit';

/** A piece that somebody wears. */
export default () => {
  const width = innerWidth(600);
  const soft = (words: string, name: string) => label(words, text.body, { fill: colour.inkSoft }).as(name);
  const about = box(width, 150)
    .put(goodsCell(0.92).as('uiItem'), { left: 0, top: 0 })
    .put(label('见习铁锚兵刃', text.heading).as('lblName'), { left: 142, top: 10 })
    .put(row([soft('力量', 'lblType'), soft('30级', 'lblLevel')], 16), { left: 142, top: 54 })
    .put(soft('评分 100', 'lblScore'), { left: 142, top: 88 })
    .put(iconButton('ui/gg/lock.png', 44, 52).as('btnLock'), { right: 6, top: 12 });
  const attribute = (index: number) =>
    row([picture('attribute-attack', 34).as(`imgAttr${index}`), label('攻击：+120', text.name).as(`lblAttr${index}`)]);
  return dialog({
    title: '装备',
    titleWidth: 200,
    width: 600,
    rows: [
      about,
      panel('well', width, 60).put(row([attribute(1), attribute(2)], space.huge)),
      box(width, 120).put(html('', text.body, width - 20, { leading: 6 }).as('htmlLuck'), { left: 10, top: 0 }),
    ],
    buttons: [button('卸下', { colour: 'blue' }).as('btnOff'), button('更换').as('btnReplace')],
  });
};
