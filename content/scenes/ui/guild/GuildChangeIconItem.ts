import { colour, image, label, Piece, panel, picture, text } from '../../kit';

/** A badge or a cloth; some come with the guild's level. */
export default () =>
  new Piece('View', 150, 166)
    .put(panel('card', 140, 156), { left: 5, top: 5 })
    .put(panel('card-on', 140, 156).as('imgSelected').set({ visible: false }), { left: 5, top: 5 })
    .put(image('ui/guild/badge-anchor.png', 100).as('img'), { top: 16 })
    .put(picture('lock', 34, 40).as('imgLock').set({ visible: false }), { right: 14, top: 14 })
    .put(label('', text.caption, { fill: colour.bad, size: 19, width: 140, align: 'center' }).as('lblLock'), {
      left: 5,
      bottom: 14,
    });
