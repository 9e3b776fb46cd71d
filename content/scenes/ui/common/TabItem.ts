import { Piece, tabButton } from '../../kit';

/** The button from which tab bars are made by code. */
export default () => new Piece('View', 150, 70).put(tabButton('', 150).named('btn'));
