import { button, colour, column, dialog, field, goodsSize, Piece, row, space, spread } from '../../kit';

const width = 4 * goodsSize.width;

const picker = (name: string) =>
  new Piece('Picker', (width - space.medium) / 2, 52, {
    skin: 'ui/gg/choice.png',
    labelSize: 22,
    labelColors: colour.ink,
    visibleNum: 8,
  }).as(name);

const small = (words: string, name: string) => button(words, { size: 'small', colour: 'blue', width: 108 }).as(name);

/** For testers: commands, and all items to be given or taken. */
export default () =>
  dialog({
    title: 'GM',
    rows: [
      spread([picker('commands'), picker('itemType')], width),
      spread(
        [field('lblInput', 320, { prompt: '命令:参数' }), small('搜索', 'btnSearch'), small('重置', 'btnRest')],
        width,
      ),
      new Piece('List', width, 2.5 * goodsSize.height, { repeatX: 4, vScrollBarSkin: '' }).as('list'),
      spread([field('numInput', 110, { restrict: '0-9', text: '1' }), field('lblRefId', 438)], width),
      spread(
        [
          field('lblTask', 202, { prompt: '类型_编号' }),
          small('任务', 'btnTaskId'),
          small('地图', 'btnMap'),
          small('头衔', 'btnTest'),
        ],
        width,
      ),
    ],
    buttons: [
      column([
        row([button('发送命令', { width: 190 }).as('btnGM'), button('发送道具', { width: 190 }).as('btnSend')]),
        row([
          button('全部获得', { width: 190, colour: 'blue' }).as('btnGetAll'),
          button('一键升级', { width: 190, colour: 'blue' }).as('btnOneKey'),
        ]),
      ]),
    ],
  });
