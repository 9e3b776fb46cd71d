import { button, dialog } from '../../../kit';
import { gemAbout } from '../../../kit/gems';

/** The gem in a hero's slot. */
export default () =>
  dialog({
    title: '宝石',
    titleWidth: 200,
    width: 560,
    rows: gemAbout('uiItem'),
    buttons: [button('卸下', { colour: 'blue' }).as('btnRemove'), button('替换').as('btnReplace')],
  });
