import { html, Piece, panel, picture, text } from '../../../../kit';

/** One right; an arrow when it has grown with the level. */
export default () =>
  new Piece('View', 624, 72)
    .add(panel('row-light', 624, 72).as('imgRow').set({ left: 0, right: 0, top: 0, bottom: 0 }))
    .add(picture('tick', 44).as('imgIcon').set({ x: 18, centerY: 0 }))
    .add(html('', text.body, 460, { size: 28, fill: '#692301' }).as('htm').set({ x: 78, centerY: 0 }))
    .add(picture('up', 26, 30).as('imgTips').set({ right: 24, centerY: 0 }));
