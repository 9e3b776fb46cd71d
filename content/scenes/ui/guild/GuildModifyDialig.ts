import { button, dialog, field, innerWidth } from '../../kit';

/** What the guild tells of itself. */
export default () =>
  dialog({
    title: '船团宣言',
    width: 640,
    rows: [field('inputDesc', innerWidth(640), { multiline: true, height: 230, prompt: '说说你们的船团' })],
    buttons: [button('保存', { width: 250 }).as('btnPreserve')],
  });
