import { label, Piece, row, text } from '../../kit';

/** Lies in the dialog for buying several: what it is, and how often it can be had. */
export default () =>
  new Piece('View', 490, 92)
    .put(label('它指向你最想去的地方。', text.body, { width: 490 }).as('lblDesc'), { left: 0, top: 0 })
    .put(row([label('最多可兑换:', text.body), label('3', text.name).as('lblCount')]), { left: 0, top: 60 });
