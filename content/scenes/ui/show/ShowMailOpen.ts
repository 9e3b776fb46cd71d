import {
  button,
  cell,
  column,
  dialog,
  innerWidth,
  label,
  panel,
  picture,
  type Quality,
  row,
  space,
  spread,
  text,
} from '../../kit';

const width = innerWidth(660);

const goods: [item: string, quality: Quality, count: string][] = [
  ['diamond', 'orange', '500'],
  ['crown', 'red', '1'],
  ['compass', 'purple', '3'],
  ['gold', 'blue', '8万'],
];

/** One letter: what it says, and below it what came along. */
export default () => {
  const words = [
    '恭喜你以第 3 名结束本届竞技场！',
    '整座橘帆港都在谈论你最后那一场。奖励随信送到，',
    '下个赛季明早八点开赛，别睡过头。',
  ];
  const paper = panel('row-light', width, 336);
  paper.put(label('亲爱的海风船长：', text.heading).as('lbName'), { left: 28, top: 28 });
  words.forEach((line, index) => {
    paper.put(label(line, text.body, { size: 23 }), { left: 28, top: 86 + index * 44 });
  });
  paper.put(picture('seal', 92).set({ angle: -8 }), { left: 30, bottom: 18 });
  paper.put(
    column(
      [
        label('竞技场管事 老海龟', text.name, { size: 24 }).as('lbShum'),
        label('2026/12/23 05:00:00', text.caption, { size: 19 }).as('lbTime'),
      ],
      4,
      'right',
    ),
    { right: 28, bottom: 28 },
  );
  const cells = goods.map(([item, quality, count]) => cell({ item, quality, count, size: 124 }));
  return dialog({
    title: '竞技场赛季奖励',
    width: 660,
    gap: 18,
    rows: [
      paper,
      row([picture('star', 28, 30), label('附件', text.heading), picture('star', 28, 30)], space.small),
      spread(cells, width - 24),
    ],
    buttons: [button('领取', { size: 'large', width: 300 }).as('btnReward')],
  });
};
