import { button, dialog, figure, Piece, viewOf } from '../../kit';

/** Who may be on the stage, from left to right. */
const crowd = ['luosha', 'xingzhi', 'yindun', 'shenshu'];

/** How the server shall draw by itself. */
export default () => {
  const stage = viewOf('theatre', 590, 200);
  crowd.forEach((name, index) => {
    stage.put(figure(`spine/hero/${name}.sk`, 120, 150, 0.8), { left: 34 + index * 134, bottom: 16 });
  });
  return dialog({
    title: '自动招募',
    rows: [stage, new Piece('Panel', 590, 676, { vScrollBarSkin: '' }).as('panel')],
    buttons: [button('开始招募', { size: 'large', width: 300 }).as('btnGO')],
  });
};
