import { EItemFnType } from '#frame/enums/shared';
import { item, style } from '../ids';
import { items } from '../items/items';
import { pieces } from '../items/opening';
import { table } from '../table';
import { reward } from '../values';

interface Mount {
  name: string;
  /** Tier and quality in one: purple, orange, red. */
  order: 3 | 4 | 5;
  /** Where the rider's feet are; `npm run check` compares it with the figure. */
  ridePos: string;
  about: string;
}

/** By the names of their figures. */
export const mounts: Readonly<Record<string, Mount>> = {
  daogui: { name: '驮岛龟', order: 3, ridePos: '1_5_-68', about: '背上有一座小岛，岛上有一棵椰子树。' },
  dudu: { name: '渡渡鸟', order: 3, ridePos: '1_15_-67', about: '书上说它绝迹了，它不识字。' },
  haibao: { name: '冰原海豹', order: 3, ridePos: '1_32_-26', about: '肚子贴地，速度第一。' },
  tiezhu: { name: '铁蹄野猪', order: 4, ridePos: '1_6_-73', about: '不会拐弯，也不需要拐弯。' },
  xijiao: { name: '犀角将军', order: 4, ridePos: '1_19_-83', about: '退役的将军，脾气还在服役。' },
  liehu: { name: '烈焰虎', order: 5, ridePos: '1_15_-60', about: '跑过的沙滩会变成玻璃。' },
  balong: { name: '小霸龙', order: 5, ridePos: '1_13_-77', about: '手短，但会拥抱。' },
};

/** Of its three skills. */
export const skillIds = (name: string): number[] => [1, 2, 3].map(number => 10 * item(`mount/${name}`) + number);

table(
  'MountRef',
  Object.entries(mounts).map(([name, { about: _, ...mount }]) => ({
    refId: item(`mount/${name}`),
    ...mount,
    activeReward: reward(['bound-diamond', 50 * mount.order]),
    cost: reward([`mount/${name}`, 1]),
    skills: skillIds(name).join('#'),
    spineId: style(`mount/${name}`),
  })),
  { names: { skills: 'MountSkillRef' }, filled: ['cost', 'activeReward'] },
);

for (const [name, { name: title, order: quality, about }] of Object.entries(mounts)) {
  const icon = `icon/generalIcon/${name}`;
  items({
    [`mount/${name}`]: {
      name: title,
      desc: about,
      quality,
      icon,
      from: ['MountBag', 'MountRare'],
      opens: 'MountList',
      feature: EItemFnType.Mount,
    },
  });
  pieces(
    `mount-shard/${name}`,
    {
      name: `${title}碎片`,
      desc: `三十片，换来${title}。`,
      quality,
      kind: 'mountShard',
      icon,
      from: ['MountRare'],
    },
    30,
    `mount/${name}`,
    3,
  );
}
