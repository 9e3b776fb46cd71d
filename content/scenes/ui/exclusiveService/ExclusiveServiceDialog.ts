import { box, button, dialog, label, panel, text, withParrot } from '../../kit';

export default () =>
  withParrot(
    dialog({
      title: '专属客服',
      width: 600,
      rows: [
        label('船长有事，只管开口。', text.body).as('lblTips1'),
        box(460, 64)
          .put(panel('well', 460, 64), { left: 0, top: 0 })
          .put(label('客服号：', text.body).as('lblTips2'), { left: 24, top: 17 })
          .put(label('', text.name).as('lbWeChat'), { left: 130, top: 16 }),
      ],
      buttons: [button('复制', { width: 180 }).as('btnCopy')],
    }),
  );
