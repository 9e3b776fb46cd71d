import { box, colour, guildIcon, label, Piece, panel, text } from '../../kit';

const [width, height] = [206, 290];

/** One of the first three guilds, or a place that none has taken. */
export default () => {
  const flag = guildIcon(136).as('guildIcon');
  const who = box(width, 96)
    .as('boxVirtual')
    .put(label('橘帆船团', text.onWood, { size: 23, fill: '#ffe14a', width, align: 'center' }).as('lbName'), {
      left: 0,
      top: 2,
    })
    .put(label('[橘子湾]', text.caption, { size: 19, width, align: 'center' }).as('lblServer'), { left: 0, top: 36 })
    .put(label('总伤害:2680万', text.name, { size: 20, fill: '#b35407', width, align: 'center' }).as('lbCountOne1'), {
      left: 0,
      top: 62,
    });
  return new Piece('View', width, height)
    .put(panel('', width, height).set({ skin: 'ui/tower/pt_08_01.png' }).as('imgBg'), { left: 0, top: 0 })
    .put(
      panel('', width - 18, 104)
        .set({ skin: 'ui/tower/pt_08_01_01.png' })
        .as('imgBg1'),
      { left: 9, top: 172 },
    )
    .put(flag, { top: 22 })
    .put(who, { left: 0, top: 176 })
    .put(label('虚位以待', text.heading, { fill: colour.inkSoft }).set({ visible: false }).as('labVirtual'), {
      top: 120,
    });
};
