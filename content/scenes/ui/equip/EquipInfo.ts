import { box, button, dialog, html, innerWidth, label, panel, picture, pieceAbout, row, space, text } from '../../kit';

/** A piece that somebody wears. */
export default () => {
  const width = innerWidth(600);
  const attribute = (index: number) =>
    row([picture('attribute-attack', 38).as(`imgAttr${index}`), label('攻击：+120', text.name).as(`lblAttr${index}`)]);
  const luck = html('', text.body, width - 60, { size: 23, leading: 8 }).as('htmlLuck');
  return dialog({
    title: '装备',
    titleWidth: 200,
    width: 600,
    rows: [
      pieceAbout(width, { cell: 'uiItem', name: 'lblName', level: 'lblLevel', score: 'lblScore', lock: 'btnLock' }),
      panel('well', width, 64).put(row([attribute(1), attribute(2)], space.huge)),
      box(width, 112).put(luck, { left: 30, top: 0 }),
    ],
    buttons: [
      button('卸下', { colour: 'blue', size: 'large', width: 216 }).as('btnOff'),
      button('更换', { size: 'large', width: 216 }).as('btnReplace'),
    ],
  });
};
