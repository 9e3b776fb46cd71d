import { box, colour, label, Piece, panel, picture, text } from '../../kit';

/**
 * A poster of a beast. Above it is room for its seal, also when it is chosen and comes up. Beside three of them one sees the
 * edge of a fourth: there are more.
 */
export default () =>
  new Piece('View', 182, 410)
    .put(panel('shadow', 216, 420).set({ alpha: 0.7, mouseEnabled: false }), { left: -17, top: 14 })
    .put(panel('parchment', 182, 376), { top: 26 })
    .put(picture('seal', 50), { top: 12 })
    .put(label('悬赏', text.heading, { size: 34, fill: '#b5361f' }), { top: 66 })
    .put(panel('well', 160, 204), { top: 114 })
    .add(box(0, 0).as('imgIcon').set({ x: 91, y: 302, scaleX: 0.65, scaleY: 0.65 }))
    .put(label('巨钳蟹王', text.name, { size: 26 }).as('lblName'), { top: 326 })
    .put(label('难度1', text.caption, { fill: colour.bad, size: 21 }).as('lblDifficulty'), { top: 362 });
