import { image, Piece } from '../../kit';

/** On the corner of a great prize. */
export default () => new Piece('View', 58, 40, { mouseEnabled: false }).put(image('ui/luckyTurn/great.png', 58, 40));
