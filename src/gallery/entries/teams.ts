import { Image } from '#engine/controls/Image';
import type { Node } from '#engine/Node';
import { mui } from '#mui';
import { beast, crewPage, face, fitted } from '../crewSamples';
import { gift, gifts } from '../goods';
import { overMain, type Tabs } from '../pages';
import { type Parts, present } from '../present';

const { team } = mui.ui;
const window: Tabs = {
  title: '战队',
  functions: ['Team', 'TeamBoss', 'TeamArena', 'TeamShop'],
  frame: () => new team.TeamMainUI(),
};

const row = (
  lblIdx: number,
  icon: string,
  lblName: string,
  lblLeader: string,
  lblNum: string,
  more: Parts = {},
): Parts => ({
  lblIdx: String(lblIdx),
  imgIcon: `ui/team/icon-${icon}.png`,
  lblName,
  lblLeader,
  lblNum,
  lblAuto: false,
  ...more,
});
const rows = [
  row(1, 'shark', '浪里白条', '海风船长', '4/5'),
  row(2, 'lion', '狮子开船', '罗莎', '5/5', { lblAuto: true }),
  row(3, 'penguin', '热带企鹅', '小金', '2/5', { btnJoin: false, btnCancel: true }),
  row(4, 'eagle', '一行大雁', '铁锚老张', '3/4'),
];

const member = (head: string, frame: string, lblName: string, lblPower: string, more: Parts = {}): Parts => ({
  uiHead: face(head, frame),
  lblName,
  lblPower,
  imgLeader: false,
  lblRule: false,
  btnLeave: false,
  btnDisband: false,
  ...more,
});
const members = [
  member('captain', 'gold', '海风船长', '12.8万', {
    imgLeader: true,
    lblRule: true,
    btnTransfer: false,
    btnKick: false,
    btnDisband: true,
  }),
  member('rosa', 'flower', '罗莎', '15.2万'),
  member('goldie', 'shell', '小金', '11.6万'),
  member('boatswain', 'anchor', '铁锚老张', '9.7万'),
];

const best = (lblName: string, hero: string, place = 1): Parts => ({
  lblName,
  img: `ui/team/zd_11${place ? '_01' : ''}.png`,
  imgSk: beast(hero, 'hero'),
});

export const teams = [
  crewPage('team: join', window, 'Team', () => new team.sub.TeamListSubUI(), { list: rows }),
  crewPage('team: own', window, 'Team', () => new team.sub.TeamInfoSubUI(), { list: members }),
  crewPage('team: tower', window, 'TeamBoss', () => new team.sub.TeamBossSubUI(), {
    imgSk: beast('wuzei'),
    panelHp: 262,
    lblHp: '62.5%',
    listReward: gifts([
      ['token-team', 120],
      ['gold', 30_000],
      ['star-stone', 6],
      ['drop-of-sea', 2],
    ]),
  }),
  crewPage('team: match', window, 'TeamArena', () => new team.sub.TeamPkSubUI(), {
    boxView: holder => {
      const view = present(new team.sub.TeamPkEnterSubUI(), {
        lblTips1: '我的战队排名:18',
        lblTips2: '前64名进入淘汰赛',
        lblStageTime: false,
      });
      holder.addChild(Object.assign(view, { left: 0, right: 0, top: 0, bottom: 0 }));
    },
  }),
  crewPage('team: best four', window, 'TeamArena', () => new team.sub.TeamPkSubUI(), {
    img: 'single/team/zd_bg_04.jpg',
    boxView: holder =>
      void holder.addChild(
        Object.assign(
          present(new team.sub.TeamPkEndSubUI(), {
            uiTop0: best('狮子开船', 'beilu', 0),
            uiTop1: best('浪里白条', 'luosha'),
            uiTop2: best('热带企鹅', 'xiaojin'),
            uiTop3: best('一行大雁', 'tiemao'),
          }),
          { left: 0, right: 0, top: 0, bottom: 0 },
        ),
      ),
  }),
  overMain('team: found', () => new team.TeamCreateDialogUI(), { inputName: '浪里白条', boxIcon: carousel }),
  overMain('team: list', () => new team.TeamListDialogUI(), {
    list: fitted(rows.map(each => ({ ...each, btnJoin: false, btnCancel: false }))),
  }),
  overMain('team: applications', () => new team.TeamApplyDialogUI(), {
    list: fitted(
      [
        { uiHead: face('girl'), lblName: '小鱼干', lblPower: '6.2万' },
        { uiHead: face('boy'), lblName: '独眼阿宽', lblPower: '7.5万' },
      ].map(each => ({ ...each, lblLevel: '', labServer: '[橘子湾]' })),
    ),
  }),
  overMain('team: supper', () => new team.TeamBuildDialogUI(), {
    list: [
      { uiItem: gift('meat', 500), lblName: '烤肉', lblExp: '+50', lblReward: '+20', lblCount: '3/5' },
      { uiItem: gift('wood', 200), lblName: '木材', lblExp: '+40', lblReward: '+15', lblCount: '5/5' },
      { uiItem: gift('gold', 20_000), lblName: '金币', lblExp: '+30', lblReward: '+10', lblCount: '0/5' },
      { uiItem: gift('diamond', 100), lblName: '钻石', lblExp: '+200', lblReward: '+80', lblCount: '' },
    ],
  }),
  overMain('team: skills', () => new team.TeamSkillDialogUI(), {
    uiNext: { lblLv: 'Lv.9', lblAttack: '攻击+280', lblHp: '生命+2800' },
    list: [
      star('同舟共济', 'Skill', '队友受伤时，全队防御提升5%。'),
      star('齐声号子', 'Recruit', '开战时，全队攻速提升8%。'),
      star('风雨无阻', 'Voyage', '海怪的大招少疼一成。', 10),
      star('满载而归', 'DailySupply', '战队挑战多得一成金币。', 15),
    ],
  }),
  overMain('team: rounds', () => new team.TeamArenaListDialogUI(), {
    list: [
      ['浪里白条', '热带企鹅', '大鱼小鱼', '三个火枪'],
      ['狮子开船', '一行大雁', '螃蟹横行', '甜酱联盟'],
      ['八爪鱼队', '晒网渔夫', '半夜起锚', '灯塔看守'],
    ].map((names, index) => ({
      lblName: `小组${index + 1}`,
      list: names.map((name, place) => ({
        lblName: `${name}(橘子湾)`,
        imgWin: !place,
        img: `ui/team/zd_14${place ? '_1' : ''}.png`,
      })),
    })),
  }),
  overMain('team: week', () => new team.TeamWeekRewardUI(), {
    list: [1, 11, 21, 31].map(from => ({
      lblName: `第${from}-${from + 9}层`,
      imgCurr: from === 21,
      listReward: gifts([
        ['token-team', from * 20 + 100],
        ['gold', from * 3000 + 20_000],
        ['star-stone', from + 4],
        ['diamond', 50],
      ]),
    })),
  }),
  overMain('team: horn', () => new team.TeamInspireDialogUI()),
  overMain('team: places', () => new mui.ui.worldBoss.wbPrizeUI(), {
    lblTitle: '奖励预览',
    panel: holder => {
      for (const [index, name] of ['冠军', '2强', '4强', '8强'].entries()) {
        const card = present(new team.item.TeamArenaRewardItemUI(), {
          lblRank: name,
          img: `single/worldBoss/sjboss_07_0${index + 1}.png`,
          imgRank: index < 3 && `ui/gg/medal-${index + 1}.png`,
          list: gifts([
            ['token-team', 800 - index * 150],
            ['diamond', 500 - index * 100],
            ['star-stone', 20 - index * 4],
            ['drop-of-sea', 3],
          ]),
        });
        holder.addChild(Object.assign(card, { y: 10 + index * 220 }));
      }
    },
  }),
];

function carousel(holder: Node) {
  ['eagle', 'wolf', 'tiger', 'lion', 'bear', 'shark', 'penguin'].forEach((name, slot) => {
    const away = Math.abs(slot - 3);
    const icon = holder.addChild(new Image());
    const scale = 1 - 0.2 * away;
    Object.assign(icon, { skin: `ui/team/icon-${name}.png`, width: 156, height: 202, anchorX: 0.5, anchorY: 0.5 });
    Object.assign(icon, { x: 291 + (slot - 3) * 160 * (away > 1 ? 0.9 : 1), y: 118, scaleX: scale, scaleY: scale });
    icon.zOrder = -away;
  });
}

function star(lblName: string, icon: string, lblDesc: string, level = 0): Parts {
  return {
    lblName,
    lblDesc,
    imgIcon: `ui/function/${icon}.png`,
    lblLv: level ? `(${level}级解锁)` : '',
    imgLock: level > 0,
  };
}
