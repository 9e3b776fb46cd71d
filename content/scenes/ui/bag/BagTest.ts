import { button, cell, dialog, grid, label, spread, text } from '../../kit';

export default () => {
  const goods = ['potion', 'compass', 'crown'] as const;
  const cells = grid(
    Array.from({ length: 20 }, (_, index) =>
      index < 12 ? cell({ item: goods[index % 3], quality: (['purple', 'orange', 'rainbow'] as const)[index % 3], count: String(index) }) : cell(),
    ),
    5,
    10,
  );
  return dialog({
    title: '背包',
    tabs: ['全部', '道具', '装备', '碎片'],
    rows: [cells, spread([label('容量 23/60', text.name), button('扩充', { size: 'small', colour: 'blue' })], cells.width)],
    buttons: [button('一键出售', { colour: 'blue', width: 230 }), button('整理', { width: 230 })],
  });
};
