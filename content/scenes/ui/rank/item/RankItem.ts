import { box, colour, label, Piece, panel, playerHead, text } from '../../../kit';

const width = 664;

/** Somebody in a list of ranks. */
export default () =>
  new Piece('View', width, 104)
    .put(panel('row-light', width, 104).as('imgBg'), { left: 0, top: 0 })
    .put(label('4', text.heading).set({ width: 92, align: 'center' }).as('lbRank'), { left: 8, top: 34 })
    .put(playerHead(84).as('uiHead'), { left: 108, top: 10 })
    .put(label('', text.name).as('labName'), { left: 208, top: 18 })
    .put(label('', text.caption, { size: 20 }).as('lbServer'), { left: 340, top: 24 })
    .put(label('', text.body, { fill: colour.inkSoft }).as('lbFight'), { left: 208, top: 58 })
    .put(
      box(180, 40)
        .as('boxCountOne')
        .put(label('', text.heading, { fill: '#b35407' }).as('lbCountOne1'), { right: 0, top: 0 }),
      { right: 24, top: 34 },
    )
    .put(box(180, 40).as('boxCountTwo').set({ visible: false }), { right: 24, top: 34 });
