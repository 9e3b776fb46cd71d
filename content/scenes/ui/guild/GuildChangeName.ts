import { button, dialog, field, goodsCost, innerWidth, label, row, text } from '../../kit';

/** Another name for the guild. */
export default () =>
  dialog({
    title: '修改名称',
    width: 600,
    rows: [
      field('inputName', innerWidth(600), { prompt: '最多输入6字', align: 'center', height: 64 }),
      row([label('改名花费', text.body), goodsCost().as('uiCost')]),
    ],
    gap: 24,
    buttons: [button('确定', { width: 250 }).as('btnConfirm')],
  });
