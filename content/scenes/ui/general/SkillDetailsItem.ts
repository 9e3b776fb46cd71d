import { box, colour, html, image, innerWidth, label, Piece, panel, picture, qualityFrame, text } from '../../kit';

/** One stage of a skill. */
export default () => {
  const width = innerWidth();
  const icon = box(92, 92).put(qualityFrame('white', 92)).put(image('', 66).as('imgIcon'), { top: 11 });
  return new Piece('View', width, 120)
    .put(panel('row-light', width, 120))
    .put(icon, { left: 12 })
    .put(label('一阶', text.name, { size: 27 }).as('lblName'), { left: 118, top: 12 })
    .put(html('', text.caption, width - 224, { fill: colour.ink, size: 20, leading: 4 }).as('htmlDesc'), {
      left: 118,
      top: 50,
    })
    .put(picture('tick', 44).as('imgGot'), { right: 40 })
    .put(picture('lock', 28, 33).as('imgLock'), { right: 48, top: 22 })
    .put(label('10级解锁', text.caption, { size: 20 }).as('lblLock'), { right: 20, top: 66 });
};
