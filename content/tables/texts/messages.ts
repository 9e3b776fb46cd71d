// Texts that the server names by number.
import { type ErrorCode, errorTexts } from '../../../backend/ErrorCode';
import { table } from '../table';

const harbour = '港口管理处';

table(
  'MailRef',
  [
    {
      refId: 1,
      title: '欢迎登船，{0}！',
      desc: '船沉了，帽子还在，那就不算输。先收下这份礼物，我们在橘帆港等你。',
    },
    { refId: 2, title: '维护补偿', desc: '服务器刚刚靠岸检修，耽误了你的航程，请收下这份补偿。' },
    { refId: 3, title: '背包已满', desc: '你的背包装不下了，我们把多出来的物品寄存在这封信里。请在{0}天内取走。' },
    { refId: 4, title: '竞技场赛季奖励', desc: '本赛季你排在第{0}名，这是你应得的奖励。' },
    { refId: 5, title: '海怪讨伐奖励', desc: '在讨伐【{0}】的战斗中你排在第{1}名，港口居民向你致谢。' },
    { refId: 6, title: '船团试炼奖励', desc: '你的船团在试炼中排在第{0}名，奖励由全体成员分享。' },
    { refId: 7, title: '冲榜奖励', desc: '恭喜你在【{0}】中排在第{1}名！' },
    { refId: 8, title: '拍卖退款', desc: '有人为【{0}】出了更高的价，你的出价已经退回。' },
    { refId: 9, title: '拍卖成交', desc: '你拍下了【{0}】，请查收。' },
    { refId: 10, title: '好友的礼物', desc: '{0}托海鸥给你捎来一份礼物。', signature: '一只饿着肚子的海鸥', type: 0 },
    { refId: 11, title: '你已离开船团', desc: '{1}请你离开了【{0}】。海很大，总会找到同路人。' },
    { refId: 12, title: '加入船团', desc: '【{0}】欢迎你！今晚船团大厅有炖菜。' },
    { refId: 13, title: '海鸥捎来的口信', desc: '{0}', signature: '一只饿着肚子的海鸥', type: 0 },
    {
      refId: 15,
      title: '灯塔阿婆的信',
      desc: '{0}缺一张嘴，来不来？橘帆港挂大船团旗的那座房子，推门就是。碗给你留好了。',
      signature: '灯塔阿婆',
      type: 0,
    },
    { refId: 14, title: '竞技场预赛奖励', desc: '上个赛季的预赛，你排在第{0}名。没来得及领的奖励都在这里。' },
    { refId: 43, title: '战队挑战周奖励', desc: '上周你的战队打到了第{0}层。海里的家伙们养好了伤，又在等你们了。' },
    { refId: 44, title: '战队竞技奖励', desc: '【{0}】在本周的战队竞技中获得{1}，奖励人人有份。' },
    { refId: 60, title: '忘了领的礼物', desc: '【{0}】的礼物一直没人来领，海鸥给你捎来了。' },
    { refId: 47, title: '战场上的那一份', desc: '【{0}】打完时你不在场，可你出过力，排在第{1}名。你的那一份在这里。' },
    { refId: 46, title: '公海上的辛苦费', desc: '【{0}】归了别人，可你也出过力。港口居民凑了一份谢礼。' },
    { refId: 45, title: '第{0}层打过了', desc: '你的战友补上了最后一刀，这是你的那一份。' },
  ],
  { defaults: { mailHead: '尊敬的船长：', signature: harbour, type: 1 } },
);

table(
  'GameServerMsgRef',
  [
    [1, '{0}招募到了【{1}】，酒馆里响起一片掌声！'],
    [2, '{0}升到了{1}级！'],
    [3, '{0}第一个登上了云霄塔第{1}层！'],
    [4, '【{0}】出现了，各位船长小心！'],
    [5, '{0}击败了【{1}】！'],
    [6, '{0}创建了船团【{1}】，正在招人。'],
    [7, '{0}在竞技场终结了{1}的连胜！'],
    [8, '{0}把【{1}】升到了{2}星！'],
    [9, '{0}锻造出了【{1}】！'],
    [10, '{0}加入了船团。'],
    [11, '{0}离开了船团。'],
    [12, '{0}被任命为{1}。'],
    [13, '{0}的船团【{1}】正在招人。'],
    [20, '服务器将在{0}分钟后靠岸检修，请提前安排航程。'],
    [40, '获得了【{0}】'],
    [41, '{0}获得了【{1}】，手气真好！'],
    [60, '{0}点着了一支满天星，整片海都亮了！'],
    [50, '{0}打开黄金宝箱，获得{goodsId={1}}'],
  ].map(([refId, msg]) => ({ refId: Number(refId), msg: String(msg) })),
);

table(
  'ErrorCodeRef',
  Object.entries(errorTexts)
    .filter(([, desc]) => desc)
    .map(([code, desc]) => ({ code: Number(code) as ErrorCode, desc })),
  { key: ['code'] },
);
