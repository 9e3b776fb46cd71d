// What both battles of camps have at the upper edge: who is ahead, and how long it still takes.
import { colour, text } from '../../theme/tokens';
import { box, Piece } from './Piece';
import { image, label, panel, picture } from './pieces';

const length = 330;

/** A rope that both camps pull at. Code mirrors the camps' marks. */
export const campScore = (): Piece => {
  const share = (name: string, skin: string) => image(`ui/gg/${skin}.png`, length / 2, 26).as(name);
  const bar = box(length, 26)
    .as('imgPrg')
    .add(share('imgLeft', 'jdt_22_02').set({ x: 0, y: 0 }))
    .add(share('imgRight', 'jdt_22_03').set({ right: 0, y: 0 }));
  const mark = (name: string, skin: string) =>
    image(`ui/main/${skin}.png`, 56)
      .set({ anchorX: 0.5, anchorY: 0.5 })
      .as(name)
      .put(image(`ui/main/${skin}_01.png`, 44));
  const score = (value: string, name: string) => label(value, text.count, { size: 26 }).as(name);
  const gain = (name: string) => label('', text.count, { size: 22, fill: colour.goodOnDark }).as(name);
  const points = (words: string, name: string) => label(words, text.count, { size: 19 }).as(name);
  return new Piece('View', 440, 96, { mouseEnabled: false })
    .put(picture('bar-gold', length + 8, 36), { top: 20 })
    .put(bar, { top: 25 })
    .add(mark('img', 'dszz_04').set({ x: 30, y: 38 }), mark('img1', 'dszz_05').set({ x: 410, y: 38 }))
    .put(score('1280', 'lblScore1'), { left: 66, top: 20 })
    .put(score('960', 'lblScore2'), { right: 66, top: 20 })
    .put(box(80, 30).add(gain('lblAddLeft').set({ x: 0, y: 0 })), { left: 130, top: -4 })
    .put(box(80, 30).add(gain('lblAddRight').set({ right: 0, y: 0 })), { right: 130, top: -4 })
    .put(points('我方据点: 3', 'lblNum1'), { left: 60, top: 62 })
    .put(points('敌方据点: 1', 'lblNum2'), { right: 60, top: 62 });
};

/** Until the first shot, which is counted down in large numbers at that height, then until the last. */
export const campTime = (startsAt = 250): Piece => {
  const time = (value: string, name: string, size: number) =>
    label(value, text.count, { size, fill: '#ffe27a' }).set({ anchorX: 0.5, anchorY: 0.5, centerX: 0 }).as(name);
  return new Piece('View', 200, 44, { mouseEnabled: false })
    .put(panel('smoke', 150, 40).as('imgTime'), { top: 2 })
    .add(label('即将开战', text.onWood, { size: 24 }).set({ centerX: 0, y: startsAt }).as('lblStartTips'))
    .add(time('00:08', 'lblStartTime', 76).set({ y: startsAt + 80 }), time('08:32', 'lblEndTime', 25).set({ y: 22 }));
};
