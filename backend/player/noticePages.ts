// What the back end tells before anybody has published something.

/** A page of a notice, with markup. The client sets the text in this colour, size and line spacing. */
export interface NoticePage {
  title: string;
  content: string;
  color: string;
  size: number;
  lineHeight: number;
}

export const page = (title: string, ...lines: string[]): NoticePage => ({
  title,
  content: lines.join('<br>'),
  color: '#5a2e0e',
  size: 23,
  lineHeight: 10,
});
export const heading = (words: string) => `<font color='#1b6fc4' size='27'>${words}</font>`;
export const strong = (words: string) => `<font color='#d3271b'>${words}</font>`;
export const name = (words: string) => `<font color='#8434d1'>${words}</font>`;

/** Its text comes from the calendar whenever somebody is told. */
export const thisWeek = page('本周活动');

export const loginPages = [
  page(
    '橘帆起航',
    heading('亲爱的船长：'),
    '海风正好，橘色的船帆已经升起。选一片海域，召集船员，出发吧！',
    '',
    heading('新的航线'),
    `一、${name('贝壳滩')}的螃蟹又多了起来，新船长正好拿它们练手。`,
    `二、${name('橘帆港的码头')}重新铺了石板，骑着坐骑也不会颠得掉帽子了。`,
    '三、每座岛上都藏着几只没人认领的木桶。打开之前，请先敲三下。',
    '',
    heading('船员们的心愿'),
    '一、厨师希望晚饭前没有人偷吃椰子派。',
    '二、炮手希望有人帮他找到左脚的靴子，最后一次见到它是在甲板上。',
    '三、鹦鹉希望大家不要再教它唱歌，它已经会唱四首了。',
    '',
    heading('风浪与礁石'),
    `遇到${strong('海怪')}时请不要慌张：先让伙伴们靠拢，再看准它抬起触手的那一刻。打不过也不丢人，港口的热汤永远给晚归的人留着。`,
    '',
    '愿风一直从船尾吹来。',
  ),
  page(
    '船长须知',
    '这里是本地的海。点错了也不要紧，浪会把它抹平。',
    '',
    `${heading('出海之前')}`,
    `请带好${name('经验药水')}和足够的木材。背包满了，船就重了。`,
  ),
  thisWeek,
  page('海上安全', '夜里航行请点灯。', `看见漩涡请${strong('绕行')}，它不喜欢被人围观。`),
];

export const gamePages = [page('今日天气', '晴，西南风三级。宜出海，宜寻宝，忌空着肚子。')];

export const channelPages = [page('港口来信', '码头新到了一批缆绳和橘子。船员们都说，橘子更要紧。')];
