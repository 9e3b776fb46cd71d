import { image, label, Piece, panel, text } from '../../kit';

/** One group: what it gives to everybody, and who is still missing. Places in its last row that nobody has are the manger's. */
export default () =>
  new Piece('View', 684, 360)
    .add(panel('card', 684, 360).set({ left: 0, right: 0, top: 0, bottom: 0 }).as('img'))
    .put(panel('plate', 668, 52), { top: 8 })
    .put(label('全体攻击+46、生命+310', text.count, { size: 23 }).as('lblDesc'), { left: 30, top: 21 })
    .put(label('(1/3)', text.count, { size: 23 }).as('lblProg'), { right: 30, top: 21 })
    .add(image('ui/mount/manger.png', 424, 240).as('imgFree').set({ right: 21, bottom: 22 }))
    .add(new Piece('List', 642, 294, { repeatX: 3, spaceX: 12, spaceY: 12 }).as('list').set({ x: 21, y: 66 }));
