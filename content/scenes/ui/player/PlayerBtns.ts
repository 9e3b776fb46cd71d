import { box, button, Piece, panel } from '../../kit';

/** What can be done with another player. It lies where the finger was; any tap ends it. */
export default () => {
  const cell = new Piece('Box', 160, 62).put(
    button('查看', { colour: 'blue', size: 'small', width: 160 }).named('btn'),
    { top: 5 },
  );
  const menu = panel('parchment', 196, 62)
    .as('img')
    .put(new Piece('List', 160, 62, { repeatX: 1 }).as('list').add(cell), { top: 14 });
  return box(0, 0, { left: 0, right: 0, top: 0, bottom: 0 }).add(menu);
};
