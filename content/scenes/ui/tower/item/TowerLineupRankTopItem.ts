import { box, colour, image, label, Piece, panel, text } from '../../../kit';

/** One of the first three, or a place that nobody has taken. */
export default () => {
  const [width, height] = [200, 256];
  const known = box(width, height)
    .as('box')
    .put(image('ui/effect/shadow.png', 110, 36), { top: 138 })
    .put(box(0, 0, { mouseEnabled: false }).as('imgRole'), { left: width / 2, top: 158 })
    .put(label('海风船长', text.name, { size: 21 }).as('lbPlayerName'), { top: 172 })
    .put(label('战力:12.8万', text.caption, { size: 20 }).as('lbFight'), { top: 200 })
    .put(label('第60层', text.name, { size: 21, fill: '#b35407' }).as('lblScore'), { top: 222 });
  return new Piece('View', width, height)
    .put(panel('', width, height).set({ skin: 'ui/tower/pt_08_01.png' }).as('imgRank1'), { left: 0, top: 0 })
    .put(
      panel('', width - 20, 90)
        .set({ skin: 'ui/tower/pt_08_01_01.png' })
        .as('imgRank'),
      { left: 10, top: 160 },
    )
    .put(known, { left: 0, top: 0 })
    .put(label('1', text.title, { size: 34 }).as('lblPlace'), { left: 16, top: 8 })
    .put(label('虚位以待', text.heading, { fill: colour.inkSoft }).as('lbXwyd'), { top: 96 });
};
