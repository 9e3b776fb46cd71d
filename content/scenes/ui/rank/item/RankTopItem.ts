import { box, colour, image, label, Piece, panel, row, text } from '../../../kit';

const [width, height] = [216, 306];

/** One of the first three, or a place that nobody has taken. */
export default () => {
  const who = box(width, 100)
    .as('boxVirtual')
    .add(
      row(
        [
          label('', text.onWood, { size: 23, strokeWidth: 4 }).as('lbName'),
          label('', text.onWood, { size: 19 }).as('lbServer'),
        ],
        2,
      )
        .as('hbox')
        .set({ centerX: 0, y: 4 }),
    )
    .put(label('', text.caption, { size: 20, fill: colour.ink }).as('lbFight'), { top: 36 })
    .put(label('', text.name, { size: 23, fill: '#b35407' }).as('lbCountOne1'), { top: 60 });
  const title = new Piece('View', 150, 38, { width: 188, height: 48, scaleX: 0.8, scaleY: 0.8 });
  return new Piece('View', width, height)
    .put(panel('', width, height).set({ skin: 'ui/tower/pt_08_01.png' }).as('imgBg1'), { left: 0, top: 0 })
    .put(image('ui/effect/shadow.png', 110, 36).as('imgShadow'), { top: 158 })
    .put(box(0, 0, { mouseEnabled: false, scaleX: 0.84, scaleY: 0.84 }).as('imgRole'), { left: width / 2, top: 184 })
    .put(title.of('view/common/PlayerTitle').as('uiTitle'), { top: 158 })
    .put(
      panel('', width - 20, 70)
        .set({ skin: 'ui/tower/pt_08_01_01.png' })
        .as('imgBg'),
      { left: 10, top: 190 },
    )
    .put(who, { left: 0, top: 194 })
    .put(label('虚位以待', text.heading, { fill: colour.inkSoft }).as('labVirtual'), { top: 110 })
    .put(image('ui/rank/phb_01_01.png', 50, 58).as('imgPlace'), { left: 6, top: 6 });
};
