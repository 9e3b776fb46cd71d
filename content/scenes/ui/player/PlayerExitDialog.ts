import { button, dialog, label, text, withParrot } from '../../kit';

export default () =>
  withParrot(
    dialog({
      title: '退出登录',
      width: 560,
      rows: [
        label('这就下船了吗？船员会替你看着船。', text.body, { size: 24, width: 430, align: 'center', leading: 10 }),
      ],
      buttons: [
        button('再玩一会儿', { colour: 'blue', width: 210 }).as('btnQx'),
        button('退出', { width: 170 }).as('btnOK'),
      ],
    }),
  );
