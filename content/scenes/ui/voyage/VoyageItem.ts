import { label, Piece, panel, text } from '../../kit';

/** What a title gives, and what the next one gives. */
export default () =>
  new Piece('View', 600, 48)
    .put(panel('well', 600, 46))
    .put(label('上阵船员攻击:+120', text.body, { size: 23 }).as('lblDesc'), { left: 19, top: 11 })
    .put(label('', text.name).as('lblCur'), { left: 400, top: 9 })
    .put(label('+240', text.heading, { fill: '#118801' }).as('lblNext'), { right: 20, top: 7 });
