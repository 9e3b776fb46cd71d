import { Piece, text, tipDialog } from '../../kit';

const words = { font: text.body.font, fontSize: 25, color: text.body.fill, leading: 12 };

export default () =>
  tipDialog({
    width: 620,
    content: new Piece('Label', 490, 190, {
      ...words,
      align: 'center',
      valign: 'middle',
      wordWrap: true,
      overflow: 'shrink',
    }).as('lblContent'),
    buttons: ['取消', '确认'],
    asksOnce: true,
  });
