import { box, image, label, Piece, text } from '../../../kit';

/** One of the best four teams: its leader on a step, its name below. */
export default () =>
  new Piece('View', 224, 380)
    .put(image('ui/team/zd_11.png', 220, 70).as('img'), { top: 306 })
    .add(box(0, 0).as('imgSk').set({ x: 112, y: 250, scaleX: 1.35, scaleY: 1.35 }))
    .put(label('浪里白条', text.name, { size: 24, width: 212, align: 'center' }).as('lblName'), { left: 6, top: 322 });
