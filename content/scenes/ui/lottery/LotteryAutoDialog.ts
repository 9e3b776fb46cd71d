import { button, dialog, Piece } from '../../kit';

/** How the server shall draw by itself. */
export default () =>
  dialog({
    title: '自动招募',
    rows: [new Piece('Panel', 590, 700, { vScrollBarSkin: '' }).as('panel')],
    buttons: [button('开始招募', { width: 300 }).as('btnGO')],
  });
