import {
  beach,
  button,
  colour,
  column,
  crewCell,
  dialog,
  face,
  grid,
  type HeroType,
  innerWidth,
  label,
  type Piece,
  panel,
  powerPill,
  type Quality,
  row,
  space,
  text,
} from '../../kit';

const width = innerWidth(680);

/** What he is proud of, in a row of equal fields. */
const fact = (name: string, value: Piece) =>
  panel('well', (width - space.medium) / 2, 92).put(column([label(name, text.caption, { size: 20 }), value], 6));

const size = 132;
const hero = (name: string, quality: Quality, type: HeroType) => crewCell(size, name, quality, type);

/** Somebody else: his face first, how strong he is, and with whom he sails. */
export default () => {
  const top = beach(width, 270);
  top.put(face('goldie', 'frame-crown', 214).as('uiHead'), { left: 26, top: 28 });
  const account = row(
    [
      label('ID', text.onWood, { size: 22 }),
      label('10028817', text.onWood, { size: 24 }).as('labAccount'),
      button('复制', { colour: 'blue', size: 'small', width: 92 }).as('btnCopy'),
    ],
    space.small,
  );
  const who = [
    label('小金', text.title, { size: 42, stroke: colour.outline }).as('labName'),
    label('【花岛】', text.onWood, { size: 24 }).as('labServer'),
  ];
  top.put(column([row(who, 2), powerPill('15.2万'), account], 14, 'left'), { left: 262, top: 36 });

  const facts = row(
    [
      fact('等级', label('41', text.heading).as('labLevel')),
      fact('大船团', label('七海远征队', text.heading, { size: 26 }).as('lbGuild')),
    ],
    space.medium,
  );
  const crew = grid(
    [
      hero('xiaojin', 'orange', 2),
      hero('beilu', 'red', 1),
      hero('langhua', 'orange', 3),
      hero('xueli', 'purple', 2),
      hero('xingzhi', 'orange', 3),
      hero('amu', 'blue', 1),
      crewCell(size),
      crewCell(size),
    ],
    4,
    Math.floor((width - 4 * size) / 3),
  );
  return dialog({ title: '玩家信息', width: 680, gap: 18, rows: [top, facts, crew] });
};
