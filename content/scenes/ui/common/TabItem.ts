import { Piece } from '../../kit';

/** The button from which tab bars are made by code. */
export default () =>
  new Piece('View', 150, 70).put(
    new Piece('Button', 150, 70, {
      skin: 'ui/gg/tab.png',
      labelSize: 25,
      labelColors: '#ffe9c4,#5a2e0e',
      labelStroke: 4,
      labelStrokeColor: '#4a2308,#fff6dc',
    }).named('btn'),
  );
