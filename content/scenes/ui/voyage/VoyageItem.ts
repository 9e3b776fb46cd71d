import { label, Piece, panel, text } from '../../kit';

/** What a title gives, and what the next one gives. */
export default () =>
  new Piece('View', 560, 46)
    .put(panel('well', 560, 42))
    .put(label('上阵船员攻击:+120', text.body).as('lblDesc'), { left: 19, top: 10 })
    .put(label('', text.name).as('lblCur'), { left: 380, top: 7 })
    .put(label('+240', text.name, { fill: '#118801' }).as('lblNext'), { right: 20, top: 7 });
