import { button, column, dialog, label, text, withParrot } from '../../kit';

const lines = (...words: string[]) =>
  column(
    words.map(each => label(each, text.body, { size: 25, width: 560, align: 'center' })),
    14,
  );

/** Whether one really means to go. In camp battles it costs more. */
export default () => {
  const simple = lines('是否退出当前副本？').as('content');
  const camps = lines(
    '确定要提前离开战场么?',
    '提前离开战场不会获得阵营奖励和个人排名奖励',
    '退出战场后，本局战斗结束前不能再次匹配加入。',
  ).as('boxVarazizazu');
  const page = camps.set({ visible: false });
  const whole = dialog({
    title: '温馨提示',
    titleWidth: 300,
    width: 660,
    rows: [page],
    buttons: [
      button('离开战场', { colour: 'blue', width: 240 }).as('btnLeave'),
      button('留在战场', { width: 240 }).as('btnCancel'),
    ],
  });
  return withParrot(whole.put(simple, { top: 128 }));
};
