import { button, dialog, field, innerWidth, scenery } from '../../kit';

const width = innerWidth(640);

/** What the guild tells of itself, written at the master's desk. */
export default () =>
  dialog({
    title: '船团宣言',
    width: 640,
    rows: [
      scenery('single/guild/log.jpg', width, 210, { size: [720, 300], cut: 14 }),
      field('inputDesc', width, { multiline: true, height: 230, prompt: '说说你们的船团' }),
    ],
    buttons: [button('保存', { size: 'large', width: 300 }).as('btnPreserve')],
  });
