import { image, Piece } from '../../kit';

/** The flag of a guild; `guildIcon` puts one into a scene. */
export default () =>
  new Piece('View', 120, 140)
    .add(image('ui/guild/flag-orange.png', 120, 140).as('imgBaseMap'))
    .add(image('ui/guild/badge-anchor.png', 76).as('imgBadge').set({ x: 22, y: 28 }));
