import { barText, claimed, label, Piece, panel, progress, rewards, taskButton, text } from '../../kit';

/** A task of an event: how far it is, and what it brings. */
export default () =>
  new Piece('View', 596, 150)
    .put(panel('card', 596, 150))
    .put(label('击败30只怪物', text.name).as('lblName'), { left: 22, top: 14 })
    .put(progress(228, 'green', 0, barText('0/30').as('lblPrg')).as('prg'), { right: 18, top: 16 })
    .put(rewards(4, 0.64).as('list'), { left: 14, top: 52 })
    .put(taskButton(150).as('btn'), { right: 18, top: 66 })
    .put(claimed().as('imgFinish'), { right: 24, top: 72 });
