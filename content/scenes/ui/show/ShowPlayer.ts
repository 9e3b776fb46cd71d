import {
  barText,
  beach,
  button,
  checkBox,
  colour,
  column,
  crewCell,
  dialog,
  face,
  field,
  iconButton,
  innerWidth,
  label,
  Piece,
  panel,
  progress,
  row,
  space,
  spread,
  text,
} from '../../kit';

const width = innerWidth(680);

const slider = (value: number) => new Piece('Slider', 152, 46, { skin: 'ui/gg/slider.png', value });

/** On or off, and how loud. */
const volume = (words: string, value: number, name: string) =>
  row([checkBox(true).as(`btn${name}`), label(words, text.name), slider(value).as(`pro${name}`)], 6);

/** A small blue button with a sign, for what is rarely needed. */
const quiet = (words: string, name: string) => button(words, { colour: 'blue', size: 'small', width: 134 }).as(name);

function card(): Piece {
  const whole = beach(width, 284);
  whole.put(face('captain', 'frame-gold', 196).as('uiHead'), { left: 24, top: 18 });
  const looks = button('装扮', { size: 'small', width: 132, calls: true }).as('btnPersonality');
  whole.put(looks, { left: 56, bottom: 22 });
  const name = row(
    [
      label('海风船长', text.title, { size: 40, stroke: colour.outline }).as('labName'),
      iconButton('icon/item/pencil.png', 44).as('btnUpdate'),
    ],
    space.small,
  );
  const level = progress(210, 'green', 0.75, barText('53500/71200').as('labSchedule')).as('proLevel');
  const account = [
    label('ID 10020036', text.onWood, { size: 23 }).as('labAccount'),
    button('复制', { colour: 'blue', size: 'small', width: 88 }).as('btnCopy'),
  ];
  const server = [
    label('橘帆1区', text.onWood, { size: 23 }).as('labServer'),
    button('换区', { colour: 'blue', size: 'small', width: 88 }).as('btnServer'),
  ];
  const lines = [
    name,
    row([label('LV.36', text.count, { size: 26, fill: colour.gold }).as('labLevel'), level], space.small),
    spread(account, 262),
    spread(server, 262),
  ];
  return whole.put(column(lines, 9, 'left'), { left: 244, top: 18 });
}

/** His own card first, then his crew; below it what is set once and then left alone. */
export default () => {
  const size = 132;
  const crew = [
    crewCell(size, 'beilu', 'red', 1),
    crewCell(size, 'luosha', 'orange', 2),
    crewCell(size, 'langhua', 'orange', 3),
    crewCell(size, 'tiemao', 'purple', 1),
    crewCell(size, 'xueli', 'purple', 2),
    crewCell(size),
    crewCell(size),
    crewCell(size),
  ];
  const sound = panel('well', width, 76).put(
    spread([volume('音乐', 70, 'Music'), volume('音效', 85, 'Sound')], width - 36),
  );
  const code = spread(
    [
      field('textDH', width - 160, { prompt: '请输入兑换码', height: 62 }),
      button('兑换', { colour: 'blue', width: 148 }).as('btnExchange'),
    ],
    width,
  );
  const links = [
    label('用户协议', text.caption, { fill: '#1b6fc4', size: 20 }).as('lblUser'),
    label('隐私政策', text.caption, { fill: '#1b6fc4', size: 20 }).as('lblPrivacy'),
  ];
  return dialog({
    title: '船长档案',
    width: 680,
    gap: 16,
    rows: [
      card(),
      spread(crew.slice(0, 4), width),
      spread(crew.slice(4), width),
      sound,
      code,
      spread(
        [row(links, space.large), row([quiet('公告', 'btnNotice'), quiet('退出登录', 'btnExit')], space.medium)],
        width,
      ),
    ],
  });
};
