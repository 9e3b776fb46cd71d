import type { Node } from '#engine/Node';
import { mui } from '#mui';
import { beast, cost, face, fitted, flag } from '../crewSamples';
import { gift, gifts } from '../goods';
import { overMain } from '../pages';
import { type Parts, present } from '../present';

const { guild } = mui.ui;
const info = () => new guild.GuildInfoMainUI();

const member = (
  head: string,
  frame: string,
  lblName: string,
  level: number,
  power: string,
  done: number,
  job: number,
) => ({
  uiHead: face(head, frame),
  lblName,
  lblLevel: `${level}级`,
  lblPower: power,
  lblContribute: String(done),
  imgJobType: `ui/guild/dct_02_0${job}.png`,
});

const away = (text: string): Parts => ({ text, color: '#ff0000' });

const members: Parts[] = [
  { ...member('captain', 'gold', '海风船长[橘子湾]', 36, '12.8万', 6420, 1), lblOnline: false, btnAppoint: false },
  member('rosa', 'flower', '罗莎[橘子湾]', 41, '15.2万', 5980, 2),
  member('goldie', 'shell', '小金[橘子湾]', 38, '11.6万', 4310, 3),
  { ...member('boatswain', 'anchor', '铁锚老张[雾笛湾]', 35, '9.7万', 2870, 3), lblOnline: away('[3小时前]') },
  { ...member('boy', 'wood', '小豆子[橘子湾]', 29, '6.4万', 1250, 3), lblOnline: away('[2天前]') },
  member('girl', 'wood', '浪花朵朵[橘子湾]', 27, '5.9万', 980, 3),
];

const log = (lblTime: string, htmlDesc: string): Parts => ({ lblTime: `2026/12/24 ${lblTime}`, htmlDesc });
const bold = (words: string) => `<font color='#b35407'>${words}</font>`;
const logs = [
  log('20:15:08', `${bold('浪花朵朵')} 加入了船团`),
  log('18:40:51', `船团升到了 ${bold('12')} 级，今晚加菜`),
  log('12:03:27', `${bold('小豆子')} 加入了船团`),
  log('09:22:10', `${bold('独眼阿宽')} 离开了船团`),
  log('08:01:44', `${bold('铁锚老张')} 加入了船团`),
  log('07:30:02', `船团升到了 ${bold('11')} 级`),
];

const rival = (
  [cloth, badge]: [string, string],
  lblName: string,
  level: number,
  lblCount: string,
  lblPower: string,
  lblNotice: string,
  more: Parts = {},
): Parts => ({
  guildIcon: flag(cloth, badge),
  lblName,
  lblLevel: String(level),
  lblCount,
  lblPower,
  lblNotice,
  lblApproval: false,
  ...more,
});
const rivals = [
  rival(['orange', 'anchor'], '橘帆船团', 12, '26/30', '268万', '风往哪儿吹，我们往哪儿开。'),
  rival(['purple', 'octopus'], '八爪鱼号', 11, '30/30', '241万', '人手不够？我们有八只。', { lblApproval: true }),
  rival(['teal', 'whale'], '鲸落湾', 9, '18/27', '176万', '慢慢划，鱼等人。'),
  rival(['sunrise', 'skull'], '红日骑浪', 8, '21/26', '150万', '早起的船长有肉吃。', { btnApply: '取消' }),
  rival(['storm', 'parrot'], '鹦鹉学舌', 6, '9/24', '88万', '你说一句，我学一句。'),
];
const applied = (cell: Parts): Parts => ({ ...cell, btnApply: false });

const applicant = (head: string, lblName: string, level: number, lblPower: string): Parts => ({
  uiHead: face(head),
  lblName,
  lblLevel: `${level}级`,
  lblPower,
});

const badges = ['anchor', 'skull', 'parrot', 'octopus', 'whale', 'compass', 'trident', 'crab', 'shark', 'turtle'];

const build = () => new guild.GuildBuildMainUI();

/** What the game puts into boxes by code. */
const inside = (make: () => Node, rows: Parts[], place: (index: number) => object) => (box: Node) =>
  rows.forEach((row, index) => void Object.assign(box.addChild(present(make(), row)), place(index)));

const donation = (kind: number, lblName: string, exp: number, icon: string, lblReward: string, more: Parts): Parts => ({
  imgBg: `ui/guild/dct_05_0${kind}.png`,
  lblName,
  lblDesc: `船团经验+${exp}`,
  imgReward: `icon/item/${icon}.png`,
  lblReward,
  ...more,
});
const donations = [
  donation(1, '钉几块木板', 100, 'gold', '免费', {
    list: gifts([
      ['token-guild', 50],
      ['gold', 500],
    ]),
  }),
  donation(2, '缝一面帆', 300, 'gold', '5万', {
    list: gifts([
      ['token-guild', 150],
      ['meat', 800],
    ]),
  }),
  donation(3, '送一门炮', 800, 'diamond', '100', {
    list: gifts([
      ['token-guild', 400],
      ['star-stone', 5],
    ]),
    btnBuild: false,
    imgFinish: true,
    lblCount: '0',
  }),
];
const chests: Parts[] = [1000, 2400, 4000, 6000].map((target, index) => ({
  lblActive: String(target),
  imgLight: index === 1,
  imgGet: index === 0,
}));
const workLog = (lblTime: string, who: string, what: string, exp: number): Parts => ({
  lblTime: `2026/12/24 ${lblTime}`,
  htmlDesc: `${bold(who)} ${what}，船团经验+${exp}`,
});

const skill = (
  lblName: string,
  icon: string,
  lblLevel: string,
  now: string,
  next: string,
  more: Parts = {},
): Parts => ({
  lblName,
  imgSkill: `ui/function/${icon}.png`,
  lblLevel,
  htmlDesc: `${now}<br><font color='#2a8e1c'>下级+${next}</font>`,
  ...more,
});

const poster = (name: string, lblName: string, level: number): Parts => ({
  imgIcon: beast(name),
  lblName,
  lblDifficulty: `难度${level}`,
});

export const guilds = [
  overMain(
    'guild: yard',
    build,
    {
      prog: inside(
        () => new guild.GuildBuildBoxItemUI(),
        chests,
        index => ({ x: (540 * [1000, 2400, 4000, 6000][index]) / 6000, y: 10 }),
      ),
      box: inside(
        () => new guild.GuildBuildItemUI(),
        donations,
        index => ({ x: 207 * index, y: 0 }),
      ),
      listLog: [
        workLog('20:15:00', '罗莎', '缝了一面帆', 300),
        workLog('19:58:12', '小金', '送来一门炮', 800),
        workLog('19:20:41', '小豆子', '钉了几块木板', 100),
      ],
    },
    { tab: 0, view: () => new guild.GuildBuildSubUI() },
  ),
  overMain(
    'guild: skills',
    build,
    {
      list: [
        skill('硬甲板', 'Equip', '5/40', '生命+500', '600'),
        skill('快磨刀', 'GeneralMain', '4/40', '攻击+80', '100'),
        skill('望远镜', 'FnPreview', '8/20', '命中+16', '18', {
          btnUpgrade: '升级',
          lblLock: '船团13级解锁上限',
          lblCost: '',
          imgCost: false,
        }),
        skill('顺风耳', 'Notice', '2/20', '闪避+4', '6'),
      ],
    },
    { tab: 1, view: () => new guild.GuildSkillUI() },
  ),
  overMain('guild: beasts', () => new guild.GuildBossUI(), {
    imgBoss: false,
    listBoss: [
      poster('xiewang', '巨钳蟹王', 1),
      poster('wuzei', '深海巨乌贼', 2),
      poster('kulouwang', '骷髅船长', 3),
      poster('canglong', '沧海龙', 4),
    ],
  }),
  overMain('guild: hunt', () => new guild.GuildBossUI(), {
    imgList: false,
    imgNone: false,
    lblTips: false,
    imgModel: beast('xiewang'),
  }),
  overMain('guild: nobody to hunt', () => new guild.GuildBossUI(), {
    imgList: false,
    lblStatus: '',
    lblTime: '',
    lblName: '风平浪静',
    lblDifficulty: '',
  }),
  overMain('guild: drops', () => new guild.GuildBossRewardUI(), {
    list: [1, 2, 3].map(level => ({
      lblDifficulty: `难度${level}`,
      listReward: gifts([
        ['token-guild', level * 200],
        ['gold', level * 20_000],
        ['star-stone', level * 3],
        ['drop-of-sea', level],
        ['blossom', level],
      ]),
    })),
  }),
  overMain('guild: group buy', () => new guild.GuildGroupPurchaseUI(), {
    good1: gift('star-stone', 20),
    good2: gift('diamond', 60),
    lblName1: '星辰石',
    lblName2: '钻石',
    lbl1: '12/20',
    lbl2: '1/1',
    lblTime: '05:42:18',
    list: ['罗莎', '小金', '铁锚老张', '小豆子', '浪花朵朵', '独眼阿宽'].map(lblTips => ({ lblTips })),
  }),
  overMain('guild: list', () => new guild.GuildListDialogUI(), { listGuild: rivals }),
  overMain('guild: found', () => new guild.GuildFoundDialogUI(), {
    guildIcon: flag('purple', 'octopus'),
    inputName: '八爪鱼号',
    inputDesc: '人手不够？我们有八只。',
    uiCost: cost(500),
  }),
  overMain('guild: flag', () => new guild.GuildChangeIconUI(), {
    guildIcon: flag('sunrise', 'parrot'),
    list: badges.map((name, index) => ({
      img: `ui/guild/badge-${name}.png`,
      imgSelected: name === 'parrot',
      imgLock: index > 6,
      lblLock: index > 6 ? `船团${index - 2}级解锁` : '',
    })),
  }),
  overMain('guild: hall', info, {}, { tab: 0, view: () => new guild.GuildInfoSubUI() }),
  overMain('guild: members', info, { list: members }, { tab: 1, view: () => new guild.GuildMemberSubUI() }),
  overMain('guild: log', info, { list: logs }, { tab: 2, view: () => new guild.GuildLogSubUI() }),
  overMain(
    'guild: others',
    info,
    { listGuild: rivals.map(applied) },
    { tab: 3, view: () => new guild.GuildListSubUI() },
  ),
  overMain('guild: applications', () => new guild.GuildApplyDialogUI(), {
    list: fitted([
      applicant('girl', '小鱼干', 28, '6.2万'),
      applicant('boy', '独眼阿宽', 31, '7.5万'),
      applicant('goldie', '甜酱船长', 24, '4.1万'),
    ]),
  }),
  overMain('guild: words', () => new guild.GuildModifyDialigUI(), {
    inputDesc: '风往哪儿吹，我们往哪儿开。每晚八点一起讨伐，迟到的人洗甲板。',
  }),
  overMain('guild: name', () => new guild.GuildChangeNameUI(), {
    inputName: '橘帆船团',
    uiCost: cost(200),
  }),
];
