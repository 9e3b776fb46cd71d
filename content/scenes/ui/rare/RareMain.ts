import {
  barText,
  box,
  button,
  checkLine,
  colour,
  holding,
  iconButton,
  image,
  itemIcon,
  label,
  type Piece,
  page,
  panel,
  progress,
  row,
  screen,
  space,
  text,
  timePill,
} from '../../kit';

const light = { fill: colour.cream, stroke: colour.outline, strokeWidth: 4 };

/** How many draws are missing for what comes next, and that thing itself. */
function ladder(): Piece {
  const words = row(
    [
      label('再来', text.body, light),
      label('5次', text.count, { fill: colour.gold }).as('lbl2'),
      label('得到', text.body, light),
      label('香脆萝卜', text.count).as('lbl4'),
    ],
    space.small,
  );
  const prize = box(104, 104)
    .as('imgReward')
    .put(image('ui/effect/glow.png', 170).set({ mouseEnabled: false }).as('imgBright'))
    .put(panel('well', 92, 92))
    .put(image('icon/item/carrot.png', 72).as('imgIcon'));
  return panel('smoke', 620, 112)
    .put(words, { left: 28, top: 16 })
    .put(progress(440, 'gold', 0.5, barText('5/10').as('lblProg')).as('prog'), { left: 28, top: 62 })
    .put(prize, { right: 20, top: 4 });
}

/** A button with its price above it. */
function draw(name: 'One' | 'Ten', words: string, free: Piece[], look: 'gold' | 'blue'): Piece {
  const price = [image('icon/item/diamond.png', 44).as(`img${name}`), label('200', text.count).as(`lbl${name}`)];
  return box(300, 136)
    .put(box(300, 44).put(row([...price, ...free], 4)), { top: 0 })
    .put(button(words, { size: 'large', width: 300, colour: look }).as(`btn${name}`), { bottom: 0 });
}

/** Draws of pets or mounts: the dearest of them wait in the light. */
export default () => {
  const whole = page();
  const title = row([
    image('single/rare/cj_02.png', 229, 68).as('imgTitle'),
    iconButton('ui/gg/help.png', 48).as('imgTips'),
  ]);
  const foot = panel('plate', 696, 272)
    .put(holding('Diamond', 'carrot').as('costItem'), { left: 44, top: 22 })
    .put(timePill('lblFreeTime', 200).as('boxFreeTime'), { top: 20 })
    .put(checkLine('跳过动画').set({ labelColors: colour.cream }).as('check'), { right: 32, top: 20 })
    .put(draw('One', '一次', [label('免费', text.count, { fill: colour.goodOnDark }).as('lblFree')], 'blue'), {
      left: 36,
      top: 96,
    })
    .put(draw('Ten', '十次', [], 'gold'), { right: 36, top: 96 });
  return whole
    .add(image('single/rare/cj_bg_02.jpg', screen.width, 1158).as('imgBg').set({ centerX: 0, top: 0, bottom: 0 }))
    .put(title, { top: 96 })
    .put(ladder(), { top: 178 })
    .add(box(screen.width, 400, { mouseEnabled: false }).as('boxPrizes').set({ centerX: 0, centerY: 50 }))
    .put(
      iconButton('ui/main/sign.png', 88)
        .put(itemIcon('chest-gold', 62).set({ mouseEnabled: false }))
        .as('btnReward'),
      {
        left: 28,
        top: 310,
      },
    )
    .put(label('奖品一览', text.onWood, { size: 21 }), { left: 28, top: 400 })
    .put(foot, { bottom: 10 });
};
