import { button, dialog, field, goodsCost, innerWidth, label, row, scenery, text } from '../../kit';

const width = innerWidth(620);

/** Another name for the guild, known in the whole harbour. */
export default () =>
  dialog({
    title: '修改名称',
    width: 620,
    rows: [
      scenery('single/guild/anchorage.jpg', width, 220, { size: [720, 360], cut: 28 }),
      field('inputName', width, { prompt: '最多输入6字', align: 'center', height: 72 }),
      row([label('改名花费', text.name), goodsCost().as('uiCost')]),
    ],
    gap: 20,
    buttons: [button('确定', { size: 'large', width: 300 }).as('btnConfirm')],
  });
