import { box, button, column, dialog, image, label, panel, space, text } from '../../kit';

/** A picture that another phone pays by. Without the button, it stands in the middle. */
export default () => {
  const code = panel('well', 400, 400).put(image('', 360).as('qrCode'), { top: 20 });
  const whole = column([label('用另一部手机扫一扫', text.heading), code], space.large);
  return dialog({
    title: '扫码支付',
    width: 600,
    rows: [box(480, 470).put(whole.as('img'), { top: 0 })],
    buttons: [button('保存图片', { width: 230 }).as('btn')],
  });
};
