import { barText, box, colour, image, label, Piece, picture, progress, stamp, text } from '../../../kit';

/** A poster, and how far its next level is. */
export default () => {
  const step = box(176, 30)
    .as('boxLevel')
    .put(progress(176, 'green', 0, barText('0/10').as('lbNum')).as('proNum'));
  return new Piece('View', 220, 300)
    .put(image('ui/pirateReport/paper.png', 212, 296), { top: 0 })
    .put(image('', 144, 178).as('imgBg'), { top: 48 })
    .put(picture('lock', 40, 47).as('imgMb'), { right: 28, top: 54 })
    .put(label('LV1', text.count, { size: 22 }).as('lbLevel'), { left: 30, top: 54 })
    .put(image('ui/pirateReport/hzrb_pz_03_3.png', 220, 50).as('imgBottom'), { top: 212 })
    .put(label('贝鲁船长', text.count, { size: 23 }).as('lbName'), { top: 218 })
    .put(step, { top: 260 })
    .put(label('LV10满级', text.name, { fill: colour.good, size: 22 }).as('lbMaxLevel'), { top: 260 })
    .put(stamp('可激活', 'stamp-green').as('lbJh'), { top: 160 })
    .put(picture('up', 30, 34).as('imgArr'), { right: 26, top: 54 });
};
