import {
  box,
  colour,
  column,
  heroCardSize,
  heroTypeIcon,
  image,
  itemIcon,
  label,
  Piece,
  picture,
  powerRow,
  row,
  starRow,
  text,
} from '../../kit';

/** A hero as lists show him, or a place of the line-up. */
export default () => {
  const { width, height } = heroCardSize;
  const layer = (name: string) => box(width, height).as(name);
  const figure = layer('boxFigure')
    .put(image('ui/itemBox/jsk_01.png', width, height).as('imgQuality'))
    .put(image('', 144, 178).as('imgCard'), { top: 11 })
    .put(picture('foot-01', width - 20, 66).as('imgPower'), { bottom: 14 })
    .put(heroTypeIcon(1).as('imgType'), { left: 4, top: 4 });
  const owned = layer('boxBase')
    .put(label('LV.1', text.count, { size: 20 }).as('lblLv'), { left: 14, bottom: 75 })
    .put(starRow('uiStar', 24), { bottom: 47 })
    .put(powerRow('lblPower', 24), { bottom: 15 });
  const free = layer('boxFree')
    .put(image('ui/itemBox/place-free.png', width, height))
    .put(picture('plus', 56), { top: 62 })
    .put(label('可上阵', text.count, { size: 24 }), { bottom: 38 });
  const need = row([itemIcon('achieve-active', 32).as('imgNeed'), label('0', text.count).as('lblNeed')], 2);
  const locked = layer('boxLock')
    .put(image('ui/itemBox/place-locked.png', width, height))
    .put(picture('lock', 54, 63).as('imgLock'), { top: 34 })
    .put(need, { top: 104 })
    .put(label('未解锁', text.count).as('lblLock'), { top: 136 })
    .put(label('前往解锁', text.count, { fill: colour.goodOnDark, size: 20 }).as('lblGoto'), { top: 168 });
  const missing = layer('boxGet').put(
    column(
      [label('未获取', text.count), label('酒馆招募', text.caption, { fill: colour.sand, size: 19 }).as('lblGet')],
      0,
    ),
    { bottom: 20 },
  );
  return new Piece('View', width, height).put(figure).put(owned).put(free).put(locked).put(missing);
};
