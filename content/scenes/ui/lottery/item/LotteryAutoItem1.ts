import { label, Piece, panel, text } from '../../../kit';

/** One thing to decide. */
export default () => {
  const choice = new Piece('View', 134, 54).of('view/lottery/item/LotteryAutoBtnItem');
  return new Piece('View', 590, 112)
    .put(panel('card', 580, 106))
    .put(label('', text.body, { size: 22 }).as('lbName'), { top: 12 })
    .put(new Piece('List', 560, 54, { repeatX: 4, spaceX: 6 }).as('list').add(choice), { left: 18, top: 45 });
};
