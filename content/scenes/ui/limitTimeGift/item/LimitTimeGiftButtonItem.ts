import { box, label, Piece, text } from '../../../kit';

/** The tab of a gift. */
export default () =>
  new Piece('View', 154, 82)
    .put(new Piece('Button', 154, 70, { skin: 'ui/gg/tab.png' }).as('btnOk'), { left: 0, top: 12 })
    .put(
      box(154, 50, { mouseEnabled: false }).put(
        label('升级礼包', text.name, { size: 26, stroke: '#fff6dc', strokeWidth: 4 }).as('lbCount'),
      ),
      { left: 0, top: 24 },
    );
