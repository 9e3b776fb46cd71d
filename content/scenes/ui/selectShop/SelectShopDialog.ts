import { button, dialog, goodsCell, goodsSize, Piece, viewOf } from '../../kit';

/** Fills the places of a chest from three grades of goods. */
export default () => {
  const places = new Piece('List', 3 * goodsSize.width, 140, { repeatY: 1, hScrollBarSkin: '', centerX: 0 }).as(
    'listSelect',
  );
  const groups = new Piece('Panel', 596, 640, { vScrollBarSkin: '' }).as('panel');
  return dialog({
    title: '白银自选宝箱',
    titleWidth: 300,
    rows: [viewOf('shore', 596, 196).put(places.add(goodsCell()), { top: 38 }), groups],
    buttons: [button('选好了', { size: 'large', width: 300 }).as('btnConfirm')],
  });
};
