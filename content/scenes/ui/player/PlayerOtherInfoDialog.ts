import {
  beach,
  button,
  colour,
  column,
  dialog,
  innerWidth,
  label,
  panel,
  picture,
  playerHead,
  powerRow,
  row,
  sailors,
  space,
  text,
} from '../../kit';

const width = innerWidth(680);

/** What he is proud of, in a row of equal fields. */
const fact = (name: string, value: string) =>
  panel('well', (width - space.medium) / 2, 92).put(
    column([label(name, text.caption, { size: 20 }), label('', text.heading, { size: 26 }).as(value)], 6),
  );

/** Somebody else: his face first, how strong he is, and with whom he sails. */
export default () => {
  const who = [
    label('', text.title, { size: 42, stroke: colour.outline }).as('labName'),
    label('', text.onWood, { size: 24 }).as('labServer'),
  ];
  const account = [
    label('ID', text.onWood, { size: 22 }),
    label('', text.onWood, { size: 24 }).as('labAccount'),
    button('复制', { colour: 'blue', size: 'small', width: 92 }).as('btnCopy'),
  ];
  const top = beach(width, 270)
    .put(playerHead(214).as('uiHead'), { left: 26, top: 28 })
    .put(column([row(who, 2), picture('pill', 240, 56).put(powerRow('lbFight')), row(account)], 14, 'left'), {
      left: 262,
      top: 36,
    });
  return dialog({
    title: '船长名片',
    width: 680,
    gap: 16,
    rows: [top, row([fact('等级', 'labLevel'), fact('大船团', 'lbGuild')], space.medium), sailors()],
  });
};
