import {
  backdrop,
  button,
  colour,
  column,
  cost,
  figure,
  growthPage,
  heroHead,
  image,
  itemIcon,
  label,
  type Piece,
  panel,
  picture,
  podium,
  type Quality,
  quality,
  redDot,
  rowWidth,
  space,
  spread,
  text,
  values,
} from '../../kit';

/** A pet in the list: in full colour when it lives on board. */
function pet(
  name: string,
  title: string,
  kind: Quality,
  { missing = false, chosen = false, calls = false } = {},
): Piece {
  const whole = heroHead(name, kind, { missing });
  if (missing) whole.put(picture('lock', 30, 35), { right: 8, bottom: 12 });
  if (chosen) whole.put(image('ui/itemBox/chosen.png', 128), { left: -10, top: -10 });
  if (calls) whole.put(redDot(), { right: -6, top: -6 });
  return column([whole, label(title, text.name, { size: 20, fill: quality[kind].ink })], space.hair);
}

const filter = (words: string, kind?: Quality) =>
  panel(kind ? 'card' : 'card-on', 96, 50).put(
    label(words, text.name, { size: 23, fill: kind ? quality[kind].ink : colour.ink }),
    { top: 8 },
  );

/** The pets, and how the chosen one grows. */
export default () => {
  const skill = image('ui/main/medal.png', 104).put(itemIcon('moon', 62)).as('uiSkill');
  const stage = backdrop({ ground: 'meadow', name: '瞌睡咕咕' })
    .put(podium(), { top: 486 })
    .put(figure('spine/pet/maotouying.sk', 300, 300, 4.4).as('boxPlayer'), { top: 246 })
    .put(column([skill, label('技能', text.onWood, { size: 24 })], 0), { left: 32, top: 440 })
    .put(button('跟随', { colour: 'blue', width: 130 }).as('btnXd'), { right: 28, top: 504 });
  const filters = [
    filter('全部'),
    filter('神话', 'red'),
    filter('传说', 'orange'),
    filter('史诗', 'purple'),
    filter('精良', 'blue'),
  ];
  const pets = [
    pet('maotouying', '瞌睡咕咕', 'purple', { chosen: true, calls: true }),
    pet('mao', '橘子猫', 'purple'),
    pet('shuita', '小水獭', 'orange'),
    pet('haitun', '海豚宝宝', 'orange', { missing: true, calls: true }),
    pet('xiaoling', '小幽灵', 'red', { missing: true }),
  ];
  const whole = growthPage({
    stage,
    power: '2860',
    gap: 24,
    rows: [
      spread(filters, rowWidth),
      spread(pets, rowWidth),
      values([
        ['hp', '生命', '2400', '800'],
        ['hit', '命中', '120', '40'],
      ]),
      spread(
        [
          cost('icon/generalIcon/maotouying.png', 'purple', '3', '2'),
          button('升阶', { size: 'large', width: 300, calls: true }).as('btnStage'),
        ],
        rowWidth,
      ),
    ],
    tabs: [
      { icon: 'PetSub', name: '宠物', calls: true },
      { icon: 'PetSkill', name: '宠物技能' },
      { icon: 'PetIllustrated', name: '宠物图鉴' },
      { icon: 'PetRare', name: '孵化', calls: true },
      { icon: 'PetBag', name: '宠物碎片' },
    ],
  });
  return whole.put(picture('arrow-right', 30, 41).as('btnRight'), { right: 4, top: 792 });
};
