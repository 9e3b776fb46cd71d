import {
  barText,
  box,
  button,
  colour,
  column,
  crewWidth,
  figure,
  guildIcon,
  image,
  label,
  Piece,
  panel,
  pencil,
  picture,
  progress,
  row,
  scenery,
  text,
} from '../../kit';

const hallHeight = 440;

/** The hall: the guild's flag hangs where everybody sees it, its name below. */
function hall(): Piece {
  const whole = scenery('single/guild/hall.jpg', crewWidth, hallHeight, { size: [720, 500] });
  const flag = guildIcon(248).as('guildIcon');
  const level = picture('star', 92, 98).put(label('12', text.count, { size: 32 }).as('lblLevel'), { top: 34 });
  const name = picture('band', 400, 74);
  name.exact = false;
  name.put(label('橘帆船团', text.title, { size: 36, stroke: '#5c0a10', strokeWidth: 7 }).as('lblName'), { top: 8 });
  return whole
    .put(image('ui/effect/glow.png', 400).set({ alpha: 0.4, mouseEnabled: false }), { top: -40 })
    .put(figure('spine/hero/luosha.sk', 160, 200, 1.08), { left: 56, top: 132 })
    .put(figure('spine/hero/tiemao.sk', 160, 200, 1.08), { right: 56, top: 132 })
    .put(flag, { top: 30 })
    .put(pencil(58).as('imgChange'), { left: 396, top: 66 })
    .put(name, { top: 330 })
    .put(level, { left: 92, top: 312 })
    .put(pencil(60).as('btnName'), { left: 508, top: 334 });
}

/** What the next level brings; shown while one asks for it. */
const nextLevel = () => {
  const line = (words: string, value: string, name: string) =>
    row([label(words, text.body), label(value, text.name, { fill: colour.good }).as(name)], 6);
  return panel('card', 262, 146)
    .as('imgNextLevel')
    .set({ visible: false })
    .put(
      column(
        [
          line('下一级:', '13', 'lblNextLevel'),
          line('人数上限:', '32', 'lblMemberLimit'),
          line('经验上限:', '26000', 'lblCapitalLimit'),
        ],
        10,
        'left',
      ),
      { left: 24, top: 20 },
    );
};

/** The first page: the guild itself. */
export default () => {
  const bar = progress(360, 'gold', 0.62, barText('3.1万/5万').as('lblprog')).as('prog');
  const growth = box(600, 58)
    .put(label('船团经验', text.name), { left: 4, top: 14 })
    .put(bar, { left: 116, top: 15 })
    .put(button('下一级', { colour: 'blue', size: 'small', width: 112 }).as('btnNextLevel'), { right: 0, top: 3 });
  const members = panel('well', 600, 58)
    .put(image('ui/function/Friend.png', 42), { left: 14 })
    .put(label('船团成员', text.name), { left: 66, top: 15 })
    .put(label('26/30', text.heading).as('lblMember'), { right: 22, top: 12 });
  const words = panel('card', 600, 172)
    .put(label('船团宣言', text.name, { fill: '#b35407' }), { left: 24, top: 16 })
    .put(
      label('风往哪儿吹，我们往哪儿开。每晚八点一起讨伐，迟到的人洗甲板。', text.body, {
        width: 552,
        leading: 8,
        size: 22,
      }).as('lblNotice'),
      { left: 24, top: 56 },
    )
    .put(pencil().as('btnDeclaration'), { right: 12, top: 6 });
  const page = panel('parchment', crewWidth, 392)
    .put(growth, { top: 34 })
    .put(members, { top: 108 })
    .put(words, { top: 184 });
  // Code moves the way out to the middle for whoever has nobody to receive.
  const foot = box(crewWidth, 84)
    .add(button('退出船团', { colour: 'blue', width: 232 }).set({ anchorX: 0.5, x: 184, y: 8 }).as('btnQuit'))
    .add(button('申请列表', { width: 232 }).set({ anchorX: 0.5, x: 458, y: 8 }).as('btnApplyList'))
    .add(button('公告', { width: 150 }).set({ x: 246, y: 8, visible: false }).as('btnNotice'));
  return new Piece('View', crewWidth, 926)
    .put(box(crewWidth, 926).as('boxClick'))
    .put(page, { top: hallHeight - 4 })
    .put(hall(), { top: 0 })
    .put(foot, { top: 838 })
    .put(nextLevel(), { right: 20, top: 288 });
};
