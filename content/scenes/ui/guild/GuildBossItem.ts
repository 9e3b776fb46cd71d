import { box, colour, label, Piece, panel, picture, text } from '../../kit';

/** A poster of a beast. */
export default () =>
  new Piece('View', 202, 390)
    .put(panel('shadow', 236, 420).set({ alpha: 0.7, mouseEnabled: false }), { left: -17, top: -6 })
    .put(panel('parchment', 202, 376), { top: 6 })
    .put(picture('seal', 50), { top: -8 })
    .put(label('悬赏', text.heading, { size: 34, fill: '#b5361f' }), { top: 46 })
    .put(panel('well', 178, 204), { top: 94 })
    .add(box(0, 0).as('imgIcon').set({ x: 101, y: 282, scaleX: 0.72, scaleY: 0.72 }))
    .put(label('巨钳蟹王', text.name, { size: 26 }).as('lblName'), { top: 306 })
    .put(label('难度1', text.caption, { fill: colour.bad, size: 21 }).as('lblDifficulty'), { top: 342 });
