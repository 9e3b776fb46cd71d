import {
  barText,
  beach,
  button,
  checkBox,
  colour,
  column,
  dialog,
  field,
  iconButton,
  innerWidth,
  label,
  Piece,
  panel,
  playerHead,
  progress,
  row,
  sailors,
  space,
  spread,
  text,
} from '../../kit';

const width = innerWidth(680);

/** On or off, and how loud. */
const volume = (words: string, name: string) => {
  const slider = new Piece('Slider', 152, 46, { skin: 'ui/gg/slider.png' });
  return row([checkBox(true).as(`btn${name}`), label(words, text.name), slider.as(`pro${name}`)], 6);
};

/** A small button for what is rarely needed. */
const quiet = (words: string, name: string, tint: 'blue' | 'red' = 'blue') =>
  button(words, { colour: tint, size: 'small', width: 180 }).as(name);

const link = (words: string, name: string) => label(words, text.caption, { fill: '#1b6fc4', size: 21 }).as(name);

function card(): Piece {
  const whole = beach(width, 284);
  whole.put(playerHead(196).as('uiHead'), { left: 24, top: 18 });
  whole.put(button('装扮', { size: 'small', width: 132 }).as('btnPersonality'), { left: 56, bottom: 22 });
  const name = [
    label('', text.title, { size: 40, stroke: colour.outline }).as('labName'),
    iconButton('icon/item/pencil.png', 44).as('btnUpdate'),
  ];
  const grade = { size: 26, fill: colour.gold };
  const level = [label('LV.', text.count, grade), label('', text.count, grade).as('labLevel')];
  const line = (caption: string, value: string, act: string, does: string) =>
    spread(
      [
        row([label(caption, text.onWood, { size: 23 }), label('', text.onWood, { size: 23 }).as(value)], 6),
        button(act, { colour: 'blue', size: 'small', width: 88 }).as(does),
      ],
      286,
    );
  const lines = [
    row(name, space.small),
    row([row(level, 0), progress(210, 'green', 0, barText('').as('labSchedule')).as('proLevel')], space.small),
    line('ID', 'labAccount', '复制', 'btnCopy'),
    line('', 'labServer', '换区', 'btnServer'),
  ];
  return whole.put(column(lines, 9, 'left'), { left: 244, top: 18 });
}

/** His own card first, then his crew; below it what is set once and then left alone. */
export default () => {
  const code = [
    field('textDH', width - 160, { prompt: '请输入兑换码', height: 62, maxChars: 40 }),
    button('兑换', { colour: 'blue', width: 148 }).as('btnExchange'),
  ];
  const papers = [
    row([link('用户协议', 'lblUser'), link('隐私政策', 'lblPrivacy')], space.large).as('boxUser'),
    label('', text.caption, { size: 20 }).as('lblQQ'),
  ];
  const others = [quiet('公告', 'btnNotice'), quiet('退出登录', 'btnExit'), quiet('删除角色', 'btnDelete', 'red')];
  return dialog({
    title: '船长档案',
    width: 680,
    gap: 14,
    rows: [
      card(),
      sailors(),
      panel('well', width, 76).put(spread([volume('音乐', 'Music'), volume('音效', 'Sound')], width - 36)),
      spread(code, width),
      row(others, space.medium),
      row(papers, space.large),
    ],
  });
};
