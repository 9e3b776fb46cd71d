import { label, Piece, text } from '../../../../kit';

/** An attribute and its value. */
export default () => new Piece('View', 330, 36).put(label('攻击+5', text.name).as('lbAtr'), { left: 0 });
