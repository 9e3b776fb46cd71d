import {
  button,
  cell,
  colour,
  column,
  dialog,
  innerWidth,
  label,
  panel,
  picture,
  row,
  type Task,
  taskCard,
  text,
} from '../../kit';

const width = innerWidth(700);

const tasks: Task[] = [
  {
    name: '赶走码头边的红钳蟹',
    done: 10,
    count: 10,
    rewards: [
      { item: 'gold', quality: 'blue', count: '2万' },
      { item: 'exp', quality: 'purple', count: '500' },
    ],
  },
  {
    name: '帮老船夫修好码头',
    done: 0,
    count: 1,
    rewards: [
      { item: 'diamond', quality: 'orange', count: '50' },
      { item: 'wood', quality: 'green', count: '80' },
    ],
  },
  {
    name: '打开沙滩上的宝箱',
    done: 1,
    count: 2,
    rewards: [
      { item: 'gold', quality: 'blue', count: '3万' },
      { item: 'key', quality: 'purple', count: '1' },
    ],
  },
  {
    name: '给采药人带去草药',
    done: 5,
    count: 5,
    rewards: [
      { item: 'gold', quality: 'blue', count: '1万' },
      { item: 'herb', quality: 'green', count: '10' },
    ],
    taken: true,
  },
];

const bonus = (icon: string, name: string, value: string) =>
  row([
    picture(`attribute-${icon}`, 30),
    label(`上阵船员${name}:`, text.body),
    label(value, text.name, { fill: colour.good }),
  ]);

/** What an island asks of the crew, and the great reward for all of it. */
export default () => {
  const goods = [
    cell({ item: 'diamond', quality: 'orange', count: '300', size: 96 }),
    cell({ item: 'trident', quality: 'red', count: '1', size: 96 }),
  ];
  const great = panel('well', width, 178)
    .put(label('全部完成可得', text.heading), { left: 24, top: 16 })
    .put(column([bonus('attack', '攻击', '+120'), bonus('hp', '生命', '+1500')], 10, 'left'), { left: 24, top: 62 })
    .put(row(goods, 10), { right: 24, top: 14 })
    .put(button('领取', { colour: 'grey', size: 'small', width: 150 }).as('btnPromotion'), { right: 50, bottom: 10 });
  const cards = tasks.map(task => taskCard(task, width));
  return dialog({ title: '海岛任务', width: 700, gap: 12, rows: [great, column(cards, 10)] });
};
