import { box, button, dialog, image, label, panel, space, text } from '../../kit';

/** A picture that another phone pays by. */
export default () => {
  const code = panel('well', 400, 400).put(image('', 360).as('qrCode'), { top: 20 });
  return dialog({
    title: '扫码支付',
    width: 600,
    gap: space.large,
    rows: [label('用另一部手机扫一扫，或保存到相册', text.body), box(480, 400).put(code).as('img')],
    buttons: [button('保存图片', { width: 230 }).as('btn')],
  });
};
