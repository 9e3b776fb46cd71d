import { label, milestoneHeight, Piece, panel, picture, row, rowWidth, text } from '../../kit';

/** What a level or a star brings. */
export default () => {
  const mark = row([picture('star', 32, 34).as('imgStar'), label('LV.10', text.name).as('lblMark')], 2);
  return new Piece('View', rowWidth, milestoneHeight)
    .put(panel('row-own', rowWidth, milestoneHeight).as('imgBg'))
    .put(mark.as('boxMark'), { left: 14 })
    .put(label('解锁技能', text.body).as('lblDesc'), { left: 112 })
    .put(picture('tick', 38).as('imgDone'), { right: 12 })
    .put(picture('lock', 28, 33).as('imgLock'), { right: 18 });
};
