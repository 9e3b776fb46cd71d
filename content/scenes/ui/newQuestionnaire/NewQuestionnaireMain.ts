import { bannerView, box, button, dialog, html, label, panel, rewards, text } from '../../kit';

/** A letter in a bottle asks what the captain thinks of it all. */
export default () => {
  const words = html('港口想听听你的意见：哪里好玩，哪里要改？', text.body, 596, { size: 26, fill: '#403b3b' }).as(
    'html',
  );
  const goods = panel('well', 596, 170)
    .put(label('填完就送', text.heading), { top: 10 })
    .put(rewards(4, 0.92).as('list'), { top: 48 });
  return dialog({
    title: '有奖问卷',
    titleWidth: 300,
    rows: [
      bannerView('bottle', 596, 330, { top: 0.05 }),
      label('给港口提个意见', text.heading, { size: 31 }).as('lbTitle'),
      box(596, 136).put(words, { left: 0, top: 6 }),
      goods,
    ],
    buttons: [button('前往', { size: 'large', width: 300 }).as('btnGO')],
  });
};
