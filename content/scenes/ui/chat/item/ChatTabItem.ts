import { badge, Piece } from '../../../kit';

/** A channel; the chosen one is lit and touches the messages. */
export default () =>
  new Piece('View', 96, 84)
    .put(
      new Piece('Button', 96, 84, {
        skin: 'ui/gg/side-tab.png',
        label: '世界',
        labelSize: 25,
        labelColors: '#ffe9c4,#5a2e0e',
        labelStroke: 4,
        labelStrokeColor: '#4a2308,#fff6dc',
        mouseEnabled: false,
      }).as('btn'),
    )
    .put(badge('99').as('notRead'), { right: 0, top: -10 });
