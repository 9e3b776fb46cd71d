import {
  button,
  checkLine,
  column,
  dialog,
  field,
  goodsCost,
  guildIcon,
  innerWidth,
  label,
  panel,
  pencil,
  row,
  scenery,
  text,
  wideDialog,
} from '../../kit';

const width = innerWidth(wideDialog);

/** A new flag goes up the mast; a tap on it chooses another. */
export default () => {
  const mast = scenery('single/guild/masthead.jpg', width, 320, { size: [720, 380] })
    .put(guildIcon(262).as('guildIcon'), { top: 30 })
    .put(pencil(58).set({ mouseEnabled: false }), { left: 356, top: 232 })
    .put(panel('smoke', 160, 40).put(label('点旗子换图案', text.count, { size: 20 })), { left: 414, top: 248 });
  const named = (words: string, input: ReturnType<typeof field>) => column([label(words, text.name), input], 6, 'left');
  return dialog({
    title: '创建船团',
    width: wideDialog,
    rows: [
      mast,
      named('船团名称', field('inputName', width, { prompt: '最多6个字', maxChars: 12, height: 60 })),
      named('船团宣言', field('inputDesc', width, { multiline: true, height: 130 })),
      checkLine('允许直接加入，不用审批').as('check'),
      row([label('花费', text.name), goodsCost().as('uiCost')]),
    ],
    gap: 14,
    buttons: [button('升旗出海', { size: 'large', width: 320 }).as('btnFound')],
  });
};
