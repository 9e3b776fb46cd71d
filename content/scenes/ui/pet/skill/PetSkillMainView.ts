import { colour, label, Piece, page, panel, rowWidth, space, text } from '../../../kit';

/** So many skills side by side. */
const columns = 5;
const icon = 104;
const below = 2 * (icon + space.large) + 64;

/** The places above, all skills below. */
export default () => {
  const places = new Piece('List', rowWidth, 662, { vScrollBarSkin: '', repeatX: 1, spaceY: space.small });
  const skills = new Piece('List', rowWidth, 2 * (icon + space.large), {
    vScrollBarSkin: '',
    repeatX: columns,
    spaceX: (rowWidth - columns * icon) / (columns - 1),
    spaceY: space.large,
  });
  const parchment = panel('parchment', 696, 1038);
  parchment.exact = false; // on tall screens it is longer
  return page().add(
    parchment
      .set({ centerX: 0, top: 104, bottom: 12 })
      .add(places.as('listSkillDesc').set({ centerX: 0, top: 26, bottom: below + 36 }))
      .put(label('宠物技能', text.heading), { left: 30, bottom: below - 20 })
      .put(label('激活宠物就能学会', text.caption, { fill: colour.inkSoft }), { right: 30, bottom: below - 16 })
      .add(skills.as('listSkill').set({ centerX: 0, bottom: 26 })),
  );
};
