import { box, button, dialog, innerWidth, label, Piece, panel, powerRow, rewards, text } from '../../kit';

/** Whoever stands between the crew and somebody on the map. */
export default () => {
  const strength = new Piece('View', 240, 56)
    .put(panel('smoke', 240, 50))
    .put(powerRow('lbFight'))
    .as('uiPower');
  const stage = box(innerWidth(), 380)
    .put(new Piece('Box', 0, 0, { mouseEnabled: false }).as('imgSk'), { left: innerWidth() / 2, top: 310 })
    .put(strength, { bottom: 0 });
  const tips = label('打败它，就能前往{0}', text.name).as('lblTips');
  const prizes = box(innerWidth(), 120).put(rewards(4, 0.7).as('listItem').set({ centerX: 0 }));
  return dialog({
    title: '巨钳蟹王',
    titleWidth: 320,
    rows: [stage, tips, prizes],
    buttons: [button('挑战', { size: 'large', width: 300 }).as('btn')],
  });
};
