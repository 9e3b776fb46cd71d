import { button, dialog } from '../../kit';
import { gemAbout } from '../../kit/gems';

/** A gem in the bag. */
export default () =>
  dialog({
    title: '宝石',
    titleWidth: 200,
    width: 600,
    rows: gemAbout('item'),
    buttons: [button('分解', { colour: 'blue', size: 'large', width: 300 }).as('btnBreak')],
  });
