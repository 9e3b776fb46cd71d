import { button, checkBox, column, dialog, image, innerWidth, label, row, scenery, text } from '../../kit';

/** Reminds of an event of the week. */
export default () => {
  const width = innerWidth(600);
  const stands = scenery('single/bg/arena.jpg', width, 260, { size: [720, 1280], cut: 150 })
    .put(image('ui/effect/glow.png', 340).set({ mouseEnabled: false }))
    .put(image('ui/function/Arena.png', 190).as('img'));
  return dialog({
    title: '活动提醒',
    width: 600,
    rows: [
      column(
        [
          stands,
          label('', text.heading, { width: 470, align: 'center', leading: 6 }).as('lblTime'),
          row([checkBox().as('check'), label('今日不再提示', text.body, { size: 23 })]),
        ],
        18,
      ),
    ],
    buttons: [button('前往', { size: 'large', width: 300 }).as('btnGo')],
  });
};
