import { colour, figure, label, Piece, page, panel, rowWidth, space, text, viewOf } from '../../../kit';

/** So many skills side by side. */
const columns = 5;
const icon = 104;
const below = 2 * (icon + space.large) + 64;

/** Who teaches them, from left to right. */
const teachers = ['yingwu', 'mao', 'maotouying', 'qie', 'xiaoling'];
const meadowHeight = 190;

/** The places above, all skills below. */
export default () => {
  const places = new Piece('List', rowWidth, 662, { vScrollBarSkin: '', repeatX: 1, spaceY: space.small });
  const skills = new Piece('List', rowWidth, 2 * (icon + space.large), {
    vScrollBarSkin: '',
    repeatX: columns,
    spaceX: (rowWidth - columns * icon) / (columns - 1),
    spaceY: space.large,
  });
  const meadow = viewOf('meadow', rowWidth, meadowHeight);
  teachers.forEach((name, index) => {
    meadow.put(figure(`spine/pet/${name}.sk`, 100, 100, 1.5), { left: 32 + index * 120, bottom: 16 });
  });
  const parchment = panel('parchment', 696, 1038);
  parchment.exact = false; // on tall screens it is longer
  return page().add(
    parchment
      .set({ centerX: 0, top: 104, bottom: 12 })
      .put(meadow, { top: 22 })
      .add(places.as('listSkillDesc').set({ centerX: 0, top: 34 + meadowHeight, bottom: below + 36 }))
      .put(label('宠物技能', text.heading), { left: 30, bottom: below - 20 })
      .put(label('激活宠物就能学会', text.caption, { fill: colour.inkSoft }), { right: 30, bottom: below - 16 })
      .add(skills.as('listSkill').set({ centerX: 0, bottom: 26 })),
  );
};
