import { box, image, itemIcon, label, mountCard, picture, row, text } from '../../kit';

const [width, height] = [206, 294];

/** A mount of the book. Whoever has it gets something for it, once. */
export default () => {
  const reward = [itemIcon('bound-diamond', 40).as('imgCount'), label('150', text.count).as('lblCount')];
  return mountCard(width, height)
    .put(label('小霸龙', text.count, { size: 24 }).as('lblName'), { bottom: 26 })
    .put(
      box(width, height)
        .as('boxLock')
        .put(picture('lock', 34, 40), { left: 12, top: 12 }),
    )
    .put(image('ui/gg/pill.png', 150, 48).as('imgReward').put(row(reward, 4)), { top: 186 });
};
