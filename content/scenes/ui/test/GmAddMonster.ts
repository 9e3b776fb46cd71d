import { box, button, dialog, field, label, type Piece, panel, row, space, text } from '../../kit';

const width = 560;

const named = (words: string, input: Piece) => row([label(words, text.body), input], space.small);
const numbers = { restrict: '0-9', maxChars: 5 };

/** For testers: monsters that only this client knows. */
export default () => {
  const stage = panel('card', width, 330);
  stage.put(label('红钳蟹(1001)', text.heading, { width, align: 'center' }).as('lblName'), { left: 0, top: 18 });
  stage.add(
    box(0, 0)
      .loose()
      .set({ x: width / 2, y: 285 })
      .as('boxSk'),
  );
  return dialog({
    title: '添加怪物',
    width: 640,
    rows: [
      stage,
      label('当前中心点：', text.body, { width, align: 'center' }).as('lblPos'),
      row(
        [
          named('怪物', field('tiId', 150, { restrict: '0-9', text: '1001' })),
          named('数量', field('tiC', 110, { ...numbers, maxChars: 2, text: '1' })),
        ],
        space.large,
      ),
      row([named('X', field('tiX', 150, numbers)), named('Y', field('tiY', 150, numbers))], space.large),
    ],
    buttons: [button('指定位置', { colour: 'blue' }).as('btn1'), button('玩家周围').as('btn2')],
  });
};
