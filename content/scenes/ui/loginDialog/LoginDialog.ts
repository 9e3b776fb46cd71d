import { button, checkBox, column, dialog, image, label, row, text } from '../../kit';

/** Reminds of an event of the week. */
export default () =>
  dialog({
    title: '活动提醒',
    width: 560,
    rows: [
      column([
        image('ui/function/Arena.png', 150).as('img'),
        label('', text.name, { width: 430, align: 'center' }).as('lblTime'),
        row([checkBox().as('check'), label('今日不再提示', text.body)]),
      ]),
    ],
    buttons: [button('前往').as('btnGo')],
  });
