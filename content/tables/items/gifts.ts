// Things to open, and things made of pieces.
import { EItemFnType, type EQuality } from '#frame/enums/shared';
import { Blue, Color, Green, Orange, Purple, Red, White } from './items';
import { choice, gift, parcel, pieces } from './opening';

const potion = (colour: string, name: string, quality: EQuality, exp: number) =>
  gift(
    `potion-${colour}`,
    {
      name,
      desc: `喝下去，航海经验 +${exp}。`,
      quality,
      kind: 'thing',
      feature: EItemFnType.ExpWater,
      from: ['DailyShop'],
    },
    [['exp', exp]],
  );
// Early levels take little: the third is to be had from level 20 on, the last from 30.
potion('green', '小瓶经验药水', Green, 100);
potion('blue', '中瓶经验药水', Blue, 500);
potion('purple', '大瓶经验药水', Purple, 2000);
potion('orange', '桶装经验药水', Orange, 10000);

gift('pouch-green', { name: '烤肉包', desc: '油纸包着，还是热的。', quality: Green }, [['meat', 1000]]);
gift('pouch-blue', { name: '木材捆', desc: '一捆上好的船木。', quality: Green }, [['wood', 1000]]);
gift('pouch-gold', { name: '小钱袋', desc: '晃一晃，叮当响。', quality: Blue }, [['gold', 1000]]);
gift('pouch-red', { name: '大钱袋', desc: '沉得要两只手提。', quality: Purple }, [['gold', 10000]]);

parcel('haul', { name: '渔获', desc: '刚捞上来的，全船都有份。船长等级越高，捞得越多。', quality: Blue }, 'meat');
parcel('logbook', { name: '航海日志', desc: '读一页，长一分见识。船长等级越高，学得越多。', quality: Blue }, 'exp');
parcel('share', { name: '船队分红', desc: '按船长的等级分，账房从不算错。', quality: Blue }, 'gold');

gift(
  'recruit-order',
  {
    name: '招募令',
    desc: '盖着船长印章。打开得招募金币，到酒馆用。',
    quality: Purple,
    small: true,
    from: ['DailyTask', 'DiamondShop'],
    costs: 100,
  },
  [['recruit-coin', 100]],
);
gift('chest-wood', { name: '漂流木箱', desc: '海浪送来的箱子，里面总有点什么。', quality: White }, [
  ['gold', 200],
  ['coconut', 2, 40],
  ['fish', 2, 40],
  ['rope', 3, 30],
  ['feather', 1, 10],
]);
gift('chest-bronze', { name: '青铜宝箱', desc: '锁已经锈了，一掰就开。', quality: Green }, [
  ['gold', 600],
  ['meat', 300, 40],
  ['wood', 300, 40],
  ['potion-green', 2, 20],
  ['key', 1, 5],
]);
gift('chest-silver', { name: '白银宝箱', desc: '商船上抬下来的箱子。', quality: Blue }, [
  ['gold', 1500],
  ['potion-blue', 1, 40],
  ['star-stone', 1, 25],
  ['mount-feed', 3, 20],
  ['recruit-order', 1, 15],
]);
gift('chest-gold', { name: '黄金宝箱', desc: '老船长都埋过一个，然后忘了在哪儿。', quality: Orange }, [
  ['gold', 5000],
  ['gold', 1, 0, 1],
  ['bound-diamond', 50],
  ['star-stone', 5, 40],
  ['recruit-order', 3, 40],
  ['compass', 1, 15],
  ['beads', 1, 5],
]);
gift('chest-purple', { name: '深渊宝箱', desc: '打开之前，先听听里面有没有呼吸声。', quality: Red }, [
  ['gold', 20000],
  ['gold', 3, 0, 1],
  ['diamond', 100],
  ['scroll-red', 1, 30],
  ['secret-skill', 1, 20],
  ['crown', 1, 1],
]);
gift('gift-green', { name: '新船长礼包', desc: '送给第一次出海的你。', quality: Green }, [
  ['gold', 60],
  ['meat', 30],
  ['recruit-order', 2],
  ['talent-blossom', 1],
]);
gift('gift-blue', { name: '补给礼包', desc: '码头每周发放的补给。', quality: Blue }, [
  ['meat', 2000],
  ['wood', 2000],
  ['potion-blue', 2],
]);
gift('gift-purple', { name: '庆功礼包', desc: '打了胜仗，当然要庆祝。', quality: Purple }, [
  ['gold', 10000],
  ['star-stone', 5],
  ['mug', 10],
]);
gift('gift-orange', { name: '七海礼包', desc: '只有真正的船长才打得开。', quality: Color }, [
  ['diamond', 200],
  ['recruit-order', 10],
  ['star-stone', 20],
]);
choice('gift-red', { name: '自选材料箱', desc: '火、冰、雷，挑一样带走。', quality: Purple }, [
  'flame',
  'ice',
  'lightning',
]);
choice(
  'hero-choice',
  { name: '自选船员碎片', desc: '写上谁的名字，谁就来。', quality: Purple, icon: 'scroll-purple' },
  [
    'hero/beilu',
    'hero/luosha',
    'hero/tiemao',
    'hero/guoguo',
    'hero/xiaodouzi',
    'hero/hupo',
    'hero/laohai',
    'hero/feiyu',
    'hero/amu',
  ],
);
choice('pass-violet', { name: '自选令牌', desc: '任选一枚挑战令牌。', quality: Purple, icon: 'pass-violet' }, [
  'city-token',
  'mine-token',
  'trial-token',
  'exp-token',
]);

pieces('key-piece', { name: '钥匙碎片', desc: '五片拼成一把旧船舱钥匙。', quality: Green, icon: 'puzzle' }, 5, 'key');
pieces(
  'map-piece',
  { name: '藏宝图残片', desc: '集齐十片，宝箱自己会出现。', quality: Blue, icon: 'map' },
  10,
  'chest-gold',
);
pieces(
  'star-chip',
  { name: '星辰碎屑', desc: '十粒碎屑，一颗星辰石。', quality: Blue, icon: 'moon' },
  10,
  'star-stone',
);
