import {
  backButton,
  button,
  cell,
  colour,
  column,
  figure,
  grid,
  heroHead,
  image,
  itemIcon,
  label,
  type Piece,
  page,
  panel,
  picture,
  progress,
  purse,
  row,
  screen,
  space,
  spread,
  stars,
  text,
} from '../../kit';

const crew = [
  ['captain', 'orange', 36],
  ['rosa', 'purple', 34],
  ['boatswain', 'purple', 33],
  ['goldie', 'blue', 30],
  ['grandpa', 'blue', 28],
  ['girl', 'green', 21],
] as const;

const attribute = (icon: string, name: string, now: string, gain: string) => {
  const whole = panel('well', 318, 56);
  whole.put(row([picture(`attribute-${icon}`, 36), label(name, text.body, { fill: colour.inkSoft })]), { left: 10 });
  whole.put(label(now, text.name), { left: 112 });
  return whole.put(row([picture('up', 18, 20), label(gain, text.name, { fill: colour.good, size: 22 })], 2), {
    right: 14,
  });
};

const price = (item: string, amount: string) => row([itemIcon(item, 34), label(amount, text.name)], space.hair);

const dock = (words: string, icon: string, on = false) =>
  picture(on ? 'dock-tab-on' : 'dock-tab', 166, 92)
    .put(image(`ui/function/${icon}.png`, 44), { top: 8 })
    .put(label(words, text.onWood, { size: 22 }), { bottom: 12 });

/** Who it is, what he wears, how he grows. */
export default () => {
  const whole = page();
  whole.put(image('single/bg/harbour.jpg', screen.width, 700), { left: 0, top: 0 });
  whole.put(backButton(), { left: 14, top: 8 });
  whole.put(row([purse('gold', '86.4万'), purse('diamond', '3280')], space.huge), { right: 18, top: 22 });

  whole.put(image('single/bg/podium.png', 380, 138), { top: 486 });
  whole.put(figure('spine/hero/beilu.sk', 300, 360, 1.8).as('boxHero'), { top: 190 });
  whole.put(column([label('船长 贝鲁', text.title, { stroke: colour.outline }), stars(5, 38)], 0), { top: 88 });
  const worn = (...cells: Piece[]) => column(cells, space.medium);
  const item = (name: string, quality: 'orange' | 'purple' | 'blue') => cell({ item: name, quality, size: 92 });
  whole.put(worn(item('trident', 'orange'), item('ring', 'purple'), item('compass', 'blue')), { left: 24, top: 236 });
  whole.put(worn(item('anchor', 'purple'), item('amulet', 'blue'), cell({ size: 92 })), { right: 24, top: 236 });

  whole.put(panel('planks', screen.width, 662).set({ tiled: true }), { left: 0, top: 618 });
  const facts = grid(
    [
      attribute('hp', '生命', '8640', '320'),
      attribute('attack', '攻击', '1285', '46'),
      attribute('defence', '防御', '742', '28'),
      attribute('speed', '速度', '316', '5'),
      attribute('crit', '暴击', '18%', '0.5%'),
      attribute('dodge', '闪避', '9%', '0.2%'),
    ],
    2,
  );
  const level = column(
    [label('等级 36', text.heading), progress(300, 'green', 0.6), label('再升 4 级就能突破', text.caption)],
    8,
    'left',
  );
  const raise = column(
    [row([price('map', '120/80'), price('gold', '2.5万')], 20), button('升级', { size: 'large', width: 290 })],
    4,
  );
  const growth = column([facts, spread([level, raise], facts.width)]);
  whole.put(panel('parchment', 696, growth.height + 56).put(growth), { top: 630 });
  const power = row(
    [picture('attribute-power', 34), label('战力 36820', text.count, { size: 28, fill: colour.gold })],
    2,
  );
  whole.put(picture('pill', 280, 52).put(power), { top: 598 });

  const heads = crew.map(([name, quality, grown]) => heroHead(name, { quality, level: grown }));
  whole.put(row(heads, space.small), { top: 1036 });
  whole.put(panel('dock', screen.width, 122), { bottom: 0 });
  const tabs = [dock('升级', 'Level', true), dock('升星', 'Star'), dock('装备', 'Equip'), dock('技能', 'Skill')];
  return whole.put(spread(tabs, 696), { bottom: 19 });
};
