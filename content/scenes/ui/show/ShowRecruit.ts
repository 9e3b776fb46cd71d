import {
  type Candidate,
  candidate,
  curtains,
  figure,
  heroTypeIcon,
  image,
  label,
  page,
  panel,
  picture,
  rarity,
  recruitPiece,
  ribbon,
  row,
  screen,
  space,
  text,
  theatre,
} from '../../kit';

export const deal: Candidate[] = [
  { name: 'qinge', quality: 'purple', level: 12, debris: 'x20', share: [14, 30] },
  { name: 'langhua', quality: 'orange', debris: 'x30', share: [0, 50] },
  { name: 'honglong', quality: 'purple', level: 24, debris: 'x20', share: [26, 40] },
];

const sparks = [
  [190, 330, 60],
  [478, 300, 76],
  [520, 420, 44],
  [150, 440, 40],
  [470, 760, 64],
  [196, 780, 40],
];

/** The lamp has stopped, and out of the card steps somebody new. */
export default () => {
  const whole = page().put(theatre(), { left: 0, top: 0 });
  const [left, drawn, right] = deal;
  const title = '浪花';
  whole.put(image('ui/effect/glow.png', 1000).set({ alpha: 0.35, blendMode: 'add' }), { left: -140, top: 100 });
  whole.put(image('ui/effect/rays.png', 1100).as('imgRays'), { left: -190, top: 50 });
  // Paper falls behind them all: nothing crosses a face.
  whole.put(image('ui/effect/confetti.png', 720, 600).as('imgPaper'), { left: 0, top: 130 });
  whole.put(figure('spine/scene/confetti.sk', screen.width, 0), { left: 0, top: 60 });
  whole.put(candidate(left, true).set({ scaleX: 0.92, scaleY: 0.92 }), { left: 40, top: 470 });
  whole.put(candidate(right, true).set({ scaleX: 0.92, scaleY: 0.92 }), { left: 476, top: 470 });
  whole.put(recruitPiece('lamp', 420, 1004).as('imgLamp'), { left: 150, top: 88 });
  whole.put(recruitPiece(`card-${drawn.quality}`, 290, 528).as('imgCard'), { left: 215, top: 352 });
  whole.put(image('ui/effect/glow.png', 640).set({ alpha: 0.8, blendMode: 'add' }).as('imgGlow'), {
    left: 40,
    top: 300,
  });
  whole.put(figure(`spine/hero/${drawn.name}.sk`, 300, 480, 2.5).as('boxHero'), { left: 210, top: 392 });
  whole.put(curtains(), { left: 0, top: 0 });
  sparks.forEach(([x, y, size], index) => {
    whole.put(image('ui/effect/spark.png', size).set({ blendMode: 'add' }).as(`spark${index}`), { left: x, top: y });
  });
  whole.put(recruitPiece('crowd', 720, 250).as('imgCrowd'), { bottom: 0, left: 0 });

  whole.put(ribbon(title, 560).as('imgName'), { top: 858 });
  const news = picture('band-green', 170, 52).put(label('新船员', text.onWood, { size: 27 }), { top: 3 });
  whole.put(news.set({ angle: -7 }).as('imgNew'), { left: 66, top: 846 });
  const gain = row([
    recruitPiece('shard-orange', 42, 52),
    label(`${title}碎片 ${drawn.debris}`, text.count, { size: 28 }),
  ]);
  const line = row([heroTypeIcon(3, 44), rarity(drawn.quality), gain], space.large);
  return whole.put(
    panel('plate', line.width + 64, 72)
      .put(line)
      .as('boxGain'),
    { top: 1000 },
  );
};
