import { box, colour, label, Piece, page, panel, text } from '../../kit';

/** The game keeps so much room at the left; a bubble at the right edge needs it inside. */
const inset = 45;
const width = 400;

/** What a skill does, above its medal. A tap anywhere lets it go. */
export default () => {
  const bubble = box(width + inset, 160, { anchorY: 1 })
    .as('img')
    .add(panel('plate', width, 160).set({ left: 0, right: inset + 12, top: 0, bottom: 0 }))
    .put(label('火尾巴', text.heading, { fill: colour.gold }).as('lblName'), { left: 24, top: 18 })
    .put(label('[3星解锁]', text.body, { fill: colour.sand }).as('lblLock'), { right: inset + 36, top: 22 })
    .put(label('骑手攻击+3%。', text.body, { fill: colour.cream, width: width - 60, leading: 6 }).as('lblDesc'), {
      left: 24,
      top: 62,
    });
  return page()
    .add(new Piece('Box', 0, 0, { left: 0, right: 0, top: 0, bottom: 0 }))
    .add(bubble);
};
