import { button, dialog, image, innerWidth, label, scenery, slimDialog, text } from '../../kit';

const width = innerWidth(slimDialog);

/** The battle goes on without him: does he want to come back? */
export default () =>
  dialog({
    title: '重返战场',
    width: slimDialog,
    rows: [
      scenery('single/varazizazu/archipelago.jpg', width, 300, { size: [720, 1280], cut: 186 }).put(
        image('ui/function/Recruit.png', 84),
        { left: 16, top: 14 },
      ),
      label('{0}还没有结束，队友在等你，要回去吗？', text.name, { width, align: 'center', leading: 8 }).as('lblTips'),
    ],
    buttons: [
      button('不回去了', { colour: 'blue', width: 220 }).as('btnCancel'),
      button('重返战场', { width: 250 }).as('btnConfirm'),
    ],
    closes: false,
  });
