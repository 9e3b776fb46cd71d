import { button, checkLine, dialog, label, Piece, richText, tabButton, text } from '../../kit';

const width = 612;
const height = 640;
const tab = { width: 156, height: 70 };

/** A tab for each entry, made by code, and its text, which may be long. */
export default () => {
  const cell = new Piece('View', tab.width, tab.height).put(tabButton('运营公告', tab.width).named('btn'));
  const tabs = new Piece('List', width, tab.height, { repeatY: 1, spaceX: 4, hScrollBarSkin: '', selectEnable: true });
  const page = new Piece('Panel', width, height, { vScrollBarSkin: '' }).add(richText(width).as('htmlNotice'));
  const whole = dialog({
    title: '公 告',
    width: 700,
    tabs: tabs.add(cell).as('list'),
    rows: [page.as('panel'), checkLine('今日不再自动弹出').as('cbNo')],
    buttons: [button('已阅', { width: 230 }).as('imgAlrRead')],
    closes: false,
  });
  return whole.put(label('点击空白处关闭', text.caption, { fill: '#ffe9c4' }), { bottom: -40 });
};
