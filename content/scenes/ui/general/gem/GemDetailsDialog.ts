import { button, dialog } from '../../../kit';
import { gemAbout } from '../../../kit/gems';

/** The gem in a hero's slot. */
export default () =>
  dialog({
    title: '宝石',
    titleWidth: 200,
    width: 600,
    rows: gemAbout('uiItem'),
    buttons: [
      button('卸下', { colour: 'blue', size: 'large', width: 216 }).as('btnRemove'),
      button('替换', { size: 'large', width: 216 }).as('btnReplace'),
    ],
  });
