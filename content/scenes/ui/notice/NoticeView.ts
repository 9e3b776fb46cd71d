import { bannerView, box, button, checkLine, column, dialog, label, Piece, richText, tabButton, text } from '../../kit';

const width = 612;
/** The dialog's tabs stay clear of notices that roll over the screen. */
const height = 330;
/** Four stand side by side, and of a fifth one sees the edge. */
const tab = { width: 147, height: 70 };

/** A tab for each entry, made by code, and its text, which may be long. */
export default () => {
  const cell = new Piece('View', tab.width, tab.height).put(tabButton('运营公告', tab.width).named('btn'));
  const list = new Piece('List', width + 12, tab.height, {
    repeatY: 1,
    spaceX: 4,
    hScrollBarSkin: '',
    selectEnable: true,
  });
  const page = new Piece('Panel', width, height, { vScrollBarSkin: '' }).add(richText(width).as('htmlNotice'));
  const hint = label('点击空白处关闭', text.caption, { fill: '#ffe9c4' });
  return dialog({
    title: '公告',
    width: 700,
    tabs: box(width + 24, tab.height).put(list.add(cell).as('list'), { right: 0 }),
    rows: [
      bannerView('notices', width + 24, 230, { top: 0.2 }),
      page.as('panel'),
      checkLine('今日不再自动弹出').as('cbNo'),
    ],
    buttons: [column([button('已阅', { size: 'large', width: 300 }).as('imgAlrRead'), hint], 2)],
    closes: false,
  });
};
