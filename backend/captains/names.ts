/** Captains who are known by name: name, what he says of himself, gender, server. They come first. */
export const known: readonly (readonly [nickname: string, desc: string, gender: 1 | 2, serverId: number])[] = [
  ['独眼老鲍', '左眼看海图，右眼看菜单', 1, 1],
  ['灯塔阿婆', '迷路了就往亮处走', 2, 1],
  ['铁钩小满', '握手请换另一只', 2, 1],
  ['柠檬一箱', '再来一箱就起锚', 1, 1],
  ['海盐糖', '甜的是我，咸的是海', 2, 1],
  ['罗盘失灵', '我说这边，就是这边', 1, 1],
  ['三枚金币', '一枚买船，两枚买故事', 1, 1],
  ['浪里白鹅', '嘎', 2, 1],
  ['翻车鱼', '今天也在努力不翻船', 1, 1],
  ['云上捕鲸人', '鲸鱼说它也想飞', 1, 2],
  ['午夜钟声', '敲到第十二下就出发', 2, 2],
  ['咸鱼船长', '翻个身，另一面也晒晒', 1, 2],
];

const join = (first: readonly string[], second: readonly string[]) =>
  second.flatMap((end, row) => first.map((_, index) => first[(index + row) % first.length] + end));

/** The others' names, each of them once; neighbours don't sound alike. */
export const names: readonly string[] = interleave([
  join(
    ['一勺', '半碗', '两斤', '三片', '七颗', '一网'],
    ['海风', '月光', '浪花', '海盐', '贝壳', '星星', '潮声', '晚霞'],
  ),
  join(
    ['海豚', '鲸鱼', '螃蟹', '海鸥', '章鱼', '企鹅', '水母', '河豚'],
    ['不加班', '爱睡觉', '会唱歌', '在散步', '戴帽子', '也晕船', '要左转'],
  ),
  join(
    ['爱笑的', '迷路的', '缺牙的', '红帽子', '大嗓门', '慢半拍'],
    ['阿满', '小舟', '老盐', '阿螺', '小鲤', '大壮', '阿礁', '豆包'],
  ),
  join(
    ['逐浪', '听潮', '追风', '望月', '破雾', '拾贝'],
    ['水手', '舵手', '厨师', '大副', '领航员', '瞭望员', '修帆匠'],
  ),
]);

function interleave(lists: readonly string[][]): string[] {
  const longest = Math.max(...lists.map(({ length }) => length));
  return Array.from({ length: longest }, (_, index) => lists.flatMap(list => list[index] ?? [])).flat();
}

export const sayings: readonly string[] = [
  '风往哪吹，我往哪睡',
  '船小，胆子大',
  '今天的浪不错',
  '欠我三个椰子的，自觉点',
  '先吃饭，再出海',
  '地图拿反了也能到',
  '收留一切爱唱歌的鹦鹉',
  '宝藏是路上捡的朋友',
  '睡醒再打螃蟹',
  '不赶路，看海',
  '帆是我自己补的',
  '请勿投喂船长',
];
