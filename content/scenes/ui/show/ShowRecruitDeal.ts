import {
  barText,
  box,
  button,
  candidate,
  checkLine,
  colour,
  curtains,
  fullScreen,
  iconButton,
  image,
  itemIcon,
  label,
  panel,
  picture,
  progress,
  row,
  screen,
  space,
  text,
  theatre,
} from '../../kit';
import { deal } from './ShowRecruit';

const light = { fill: colour.cream, stroke: colour.outline, strokeWidth: 4 };

/** Before the draw: who is on the stage, what it costs, and what luck has in store. */
export default () => {
  const ground = box(screen.width, screen.height).put(theatre()).put(curtains(), { top: 0 });
  const whole = fullScreen({ title: '招募', ground, open: true });

  // What luck has in store, and when the next three come for nothing.
  const lucky = panel('plate', 560, 92).as('boxTop');
  lucky.put(image('ui/lottery/shard-red.png', 88, 108).as('imgCardGood'), { left: 454, top: -4 });
  lucky.put(label('再招募3次，神话品质英雄将会登场！', text.body, { ...light, size: 21 }), { left: 28, top: 10 });
  lucky.put(progress(410, 'red', 0.7, barText('7/10').as('lbGood')).as('proGood'), { left: 28, top: 46 });
  whole.put(lucky, { top: 190 });
  const time = row([itemIcon('hourglass', 30), label('12分30秒', text.count, { size: 24 }).as('lbTime')], space.hair);
  const refresh = row([time, button('刷新', { size: 'small', colour: 'blue' }).as('btnRefresh')], space.medium);
  whole.put(refresh, { top: 344 });

  deal.forEach((each, index) => void whole.put(candidate(each), { left: 9 + index * 240, top: 470 }));

  whole.put(panel('dock', screen.width, 284).as('boxBottom'), { bottom: 0 });
  const times = row(
    [
      iconButton('ui/gg/minus.png', 54).as('btnMinus'),
      picture('pill', 190, 52).put(label('2倍奖励', text.count, { size: 26, fill: colour.gold }).as('lbReward')),
      iconButton('ui/gg/plus.png', 54).as('btnAdd'),
      button('最大', { size: 'small', colour: 'blue' }).as('btnMax'),
    ],
    space.medium,
  );
  whole.put(times, { top: 1018 });
  const cost = row(
    [itemIcon('recruit-order', 48).as('imgItem'), label('2', text.count, { size: 30 }).as('lbCount')],
    space.hair,
  );
  whole.put(cost, { left: 478, top: 1088 });
  whole.put(button('招募', { size: 'large', width: 320 }).as('btnGO'), { left: 356, top: 1146 });
  whole.put(button('自动招募', { size: 'large', colour: 'blue', width: 280 }).as('btnAuto'), { left: 44, top: 1146 });
  const skip = checkLine('跳过动画').set({
    labelColors: colour.cream,
    labelStroke: 4,
    labelStrokeColor: colour.outline,
  });
  return whole.put(skip.as('btnSkip'), { left: 84, top: 1092 });
};
