import { image, label, Piece, panel, rewards, text } from '../../../kit';

/** What a place in a list of ranks is worth. */
export default () =>
  new Piece('View', 600, 120)
    .put(panel('row-light', 600, 120).as('imgBg'), { left: 0, top: 0 })
    .put(image('', 66, 76).as('imgRank'), { left: 34, top: 22 })
    .put(label('', text.heading).set({ width: 120, align: 'center' }).as('labRank'), { left: 8, top: 42 })
    .put(rewards(4, 0.75).as('listReward'), { left: 150, top: 12 });
