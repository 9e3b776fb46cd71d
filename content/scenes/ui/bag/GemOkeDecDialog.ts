import { button, dialog, filterRows, innerWidth, viewOf } from '../../kit';

/** Chooses gems by type and level, to be taken apart at once. */
export default () => {
  const width = innerWidth();
  return dialog({
    title: '宝石分解',
    rows: [
      viewOf('cave', width),
      filterRows(width, '类型选择', 'listType', [3, 2]),
      filterRows(width, '等级选择', 'listLevel', [3, 3]),
    ],
    buttons: [button('一键分解', { size: 'large', width: 300 }).as('btnDec')],
  });
};
