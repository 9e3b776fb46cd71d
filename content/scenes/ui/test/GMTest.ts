import { button, colour, dialog, field, label, Piece, text } from '../../kit';

const width = 540;

/** Commands for testers. */
export default () =>
  dialog({
    title: 'GM',
    width: 640,
    rows: [
      new Piece('Picker', width, 52, {
        skin: 'ui/gg/choice.png',
        labelSize: 22,
        labelColors: colour.ink,
        visibleNum: 8,
      }).as('commands'),
      field('lblInput', width),
      label('命令:参数', text.caption),
    ],
    buttons: [button('发送').as('btnGM')],
  });
