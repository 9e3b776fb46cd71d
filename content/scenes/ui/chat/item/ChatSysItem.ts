import { Piece, text } from '../../../kit';
import { chatWidth } from './ChatItem';

export default () => {
  const look = { font: text.body.font, fontSize: 24, leading: 4, color: '#ffffff', width: 538, x: 20, y: 8 };
  return new Piece('View', chatWidth, 48).add(new Piece('HtmlText', 538, 32, look).loose().set(look).as('html'));
};
