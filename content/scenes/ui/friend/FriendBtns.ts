import { box, button, column, panel } from '../../kit';

/** What can be done with a friend. It lies where the finger was; any tap ends it. */
export default () => {
  const choices = [
    ['查看', 'btnSee'],
    ['私聊', 'btnChat'],
    ['拉黑', 'btnBack'],
    ['移除好友', 'btnDel'],
  ].map(([words, name]) => button(words, { colour: 'blue', size: 'small', width: 160 }).as(name));
  const list = column(choices, 8);
  const menu = panel('parchment', 196, list.height + 36)
    .as('img')
    .put(list, { top: 18 });
  return box(0, 0, { left: 0, right: 0, top: 0, bottom: 0 }).add(menu);
};
