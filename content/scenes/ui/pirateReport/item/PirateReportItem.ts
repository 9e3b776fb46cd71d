import { box, image, label, Piece, panel, picture, text } from '../../../kit';

/** A camp's banner. */
export default () =>
  new Piece('View', 696, 244)
    .put(panel('card', 696, 244))
    .put(image('single/bg/camp-1.jpg', 672, 224).as('img'), { top: 8 })
    .put(
      picture('band', 300, 58)
        .put(box(0, 0))
        .put(label('橘帆老友', text.title, { size: 32, stroke: '#5c0a10' }).as('lbName'), { top: 3 }),
      { left: 24, top: 160 },
    );
