import { box, image, itemIcon, label, mountCard, picture, row, text } from '../../kit';

/** Each has some ground below it. */
const [width, height, ground] = [206, 294, 12];

/** A mount of the book. Whoever has it gets something for it, once. */
export default () => {
  const reward = [itemIcon('bound-diamond', 40).as('imgCount'), label('150', text.count).as('lblCount')];
  return mountCard(width, height - ground)
    .put(label('小霸龙', text.count, { size: 24 }).as('lblName'), { bottom: 18 + ground })
    .put(
      box(width, height - ground)
        .as('boxLock')
        .put(picture('lock', 34, 40), { left: 12, top: 12 }),
    )
    .put(image('ui/gg/pill.png', 150, 48).as('imgReward').put(row(reward, 4)), { top: 176 })
    .set({ height });
};
