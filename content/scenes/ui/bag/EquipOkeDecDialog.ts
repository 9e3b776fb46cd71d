import { button, dialog, filterRows, innerWidth, viewOf } from '../../kit';

/** Chooses spare equipment by its kind, to be taken apart at once. */
export default () => {
  const width = innerWidth();
  return dialog({
    title: '装备分解',
    rows: [
      viewOf('smithy', width, 180),
      filterRows(width, '阶数选择', 'listSteps', [4, 2]),
      filterRows(width, '品质选择', 'listOrder', [3, 2]),
      filterRows(width, '类型选择', 'listType', [3, 1]),
      filterRows(width, '部位选择', 'listArea', [4, 2]),
    ],
    buttons: [button('一键分解', { size: 'large', width: 300 }).as('btnDec')],
  });
};
