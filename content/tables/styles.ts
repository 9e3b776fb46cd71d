// How each skeleton is shown. A figure of another size, or one that sits wrongly on a screen, gets its own line here.
import { mounts } from './companions/mounts';
import { pets } from './companions/pets';
import { crew } from './heroes/crew';
import { asset, style } from './ids';
import { bestiary, bosses, guards, seaBeasts } from './monsters/bestiary';
import { table } from './table';
import { place } from './values';

const people = [
  'cunzhang',
  'yufu',
  'maihua',
  'tiejiang',
  'xuezhe',
  'laobanniang',
  'wantong',
  'weibing',
  'yisheng',
  'shangren',
];
const places = [
  'chuansongzhen',
  'gouhuo',
  'dengta',
  'shijieshu',
  'caifengpu',
  'matou',
  'jiuguan',
  'shangdian',
  'gonghui',
  'jingjichang',
  'tiejiangpu',
  'chongwuwu',
  'xunbao',
  'shixiang',
];

const plain = {
  head: 0,
  scale: 1,
  battleScale: 0.9,
  battleScale1: 0.8,
  size: '',
  transform1: place(1, 0, 0),
  transform2: place(1, 0, 0),
  transform3: place(1, 0, 0),
  transform4: place(1, 0, 0),
};

function looks(folder: string, names: readonly string[], special: Partial<typeof plain> = {}, figures = folder) {
  table(
    'SpineStyleRef',
    names.map(name => ({
      refId: style(`${folder}/${name}`),
      name: asset(`spine/${figures}/${name}.sk`),
      head: places.includes(name) ? 0 : asset(`icon/generalIcon/${name}.png`),
      ...special,
    })),
    { defaults: plain, names: { name: 'AssetsRef' } },
  );
}

looks('hero', Object.keys(crew));
looks('monster', Object.keys(bestiary), { battleScale1: 1.05 });
// Who leads a herd on an island stands out from it.
looks(
  'leader',
  guards.map(guard => guard.split('/')[0]),
  { battleScale: 1.2, battleScale1: 1.26 },
  'monster',
);
const beasts = Object.keys({ ...bosses, ...seaBeasts });
looks('boss', beasts, { battleScale: 1, battleScale1: 1.3 });
// Many crews stand around them, who must all see them.
looks('besieged', beasts, { battleScale: 1.5, battleScale1: 1.8 }, 'boss');
// Whoever stands on the map has a node of a size of his own, which his table row gives.
looks('npc', [...people, ...places], { size: '1' });
const highFlyer = 'yingwu';
looks('pet', [highFlyer], { battleScale: 1.2, transform3: place(4.4, 150, 466), transform4: place(1, 0, 22) });
looks(
  'pet',
  Object.keys(pets).filter(name => name !== highFlyer),
  { battleScale: 1.2, transform3: place(4.4, 150, 300) },
);
// Their second place is that on their cards.
looks('mount', Object.keys(mounts), { transform2: place(0.78, 100, 174) });
