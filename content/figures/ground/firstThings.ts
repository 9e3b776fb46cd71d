import type { Picture } from '../drawing';

/** What stands on the newcomers' island and swims around it. It lies in atlases of its own, since they wait for it. */
export const firstThings = [
  ...'barrel barrels berries bush coconut coral crates flowerPink flowerRed flowerWhite lantern logs oyster'.split(' '),
  ...'palm1 palm2 palm3 parcel reeds rock1 rock3 sailboat shell sign sprout stump2 sunflower tent'.split(' '),
  ...'tree1 tree2 tulip umbrella wreck'.split(' '),
  ...'chest dolphin fish fishRight jelly puffer seal shark squid turtle turtleRight whale'.split(' '),
];

const isFirst = ({ path }: Picture) => firstThings.some(name => path.endsWith(`/${name}.png`));

export const firstApart = (pictures: Picture[]): [first: Picture[], later: Picture[]] => [
  pictures.filter(isFirst),
  pictures.filter(picture => !isFirst(picture)),
];
