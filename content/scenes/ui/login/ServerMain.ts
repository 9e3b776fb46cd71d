import { box, dialog, image, label, Piece, picture, row, spread, text } from '../../kit';

const height = 640;
const tabWidth = 158;
const listWidth = 420;

const key = (look: number, words: string) => row([image(`ui/login/dl_04_0${look}.png`, 24), label(words, text.body)]);

/** Groups at the left, their servers at the right. */
export default () => {
  const tab = new Piece('Tab', tabWidth, height, {
    vertical: true,
    space: 8,
    skin: 'ui/gg/side-tab.png',
    labelSize: 24,
    labelColors: '#ffe9c4,#5a2e0e',
    labelStroke: 4,
    labelStrokeColor: '#4a2308,#fff6dc',
  });
  const tabs = new Piece('Panel', tabWidth, height, { vScrollBarSkin: '' }).add(tab.as('tab').set({ x: 0, y: 0 }));
  const list = new Piece('List', listWidth, height, { repeatX: 1, spaceY: 8 }).of('view/common/SelectList').as('list');
  const servers = box(listWidth, height)
    .put(list)
    .put(picture('arrow-down', 40, 24).set({ mouseEnabled: false }).as('imgDown'), { bottom: -14 })
    .put(picture('arrow-down', 40, 24).set({ mouseEnabled: false, scaleY: -1 }).as('imgUp'), { top: 10 });
  const states = [key(1, '火爆'), key(2, '良好'), key(3, '爆满'), key(4, '维护')];
  return dialog({ title: '选择服务器', width: 680, rows: [spread([tabs, servers], 594), spread(states, 500)] });
};
