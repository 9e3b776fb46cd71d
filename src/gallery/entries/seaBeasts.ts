import type { Stage } from '#engine/Stage';
import { mui } from '#mui';
import { surroundings } from '#world/map/surroundings';
import { beast, cost, crewPage, face, fitted, flag } from '../crewSamples';
import { gifts } from '../goods';
import type { Entry } from '../main';
import { overMain, type Tabs } from '../pages';
import { type Parts, present } from '../present';
import { Tableau } from '../tableau';
import { fillIn } from './fight';
import { openMaps } from './island';
import { openGame } from './mainScreen';
import { fill } from './windows';

const { worldBoss, guildChallenge } = mui.ui;
const window: Tabs = {
  title: '海怪讨伐',
  functions: ['WorldBoss', 'WorldBossVip', 'WorldBossNeutrality', 'GuildChallenge'],
  frame: () => new worldBoss.WorldBossMainUI(),
};

const alive = (
  name: string,
  lblName: string,
  level: number,
  lblNum: string,
  life: number,
  more: Parts = {},
): Parts => ({
  imgHead: `icon/generalIcon/${name}.png`,
  lblName,
  lblLevel: `${level}阶`,
  lblNum,
  lblHp: `${life}%`,
  panelHp: 1.7 * life,
  ...more,
});
const beasts = [
  alive('tunchuan', '吞船鲸', 3, '32/50', 62, { imgSelect: true }),
  alive('citun', '刺鲀大王', 2, '', 0, { boxBoss: false, boxDead: true }),
  alive('longxiashuai', '龙虾元帅', 4, '8/50', 97),
  alive('canglong', '沧海龙', 5, '', 0, { boxBoss: false, boxLock: true }),
];

const guilds = [
  ['橘帆船团', 'orange', 'anchor'],
  ['八爪鱼号', 'purple', 'octopus'],
  ['鲸落湾', 'teal', 'whale'],
  ['红日骑浪', 'sunrise', 'skull'],
  ['鹦鹉学舌', 'storm', 'parrot'],
  ['半夜起锚', 'green', 'turtle'],
  ['三叉戟', 'blue', 'trident'],
] as const;
const guildTop = (index: number): Parts => {
  const [lbName, cloth, badge] = guilds[index];
  return {
    lbName,
    lbCountOne1: `总伤害:${2680 - index * 320}万`,
    guildIcon: flag(cloth, badge),
    imgBg: `ui/tower/pt_08_0${index + 1}.png`,
    imgBg1: `ui/tower/pt_08_0${index + 1}_01.png`,
  };
};
const guildRow = (place: number): Parts => {
  const [lblName, cloth, badge] = guilds[place - 1];
  return { lblRank: String(place), lblName, lblScore: `${2680 - place * 320}万`, guildIcon: flag(cloth, badge) };
};
const over: Parts = {
  uiTop1: guildTop(0),
  uiTop2: guildTop(1),
  uiTop3: guildTop(2),
  listRank: [4, 5, 6, 7].map(guildRow),
};
const ranks: Parts = { ...over, imgMy: guildRow(4) };

/** A hunt that stands still, with what lies over it. */
function hunt(name: string, parts: Parts, isNeutral = false): Entry {
  return {
    name,
    async show(stage) {
      await showHunt(stage);
      const view = fill(stage, new mui.ui.ins.InsMainViewUI());
      const above = present(new worldBoss.wbBattleTopUI(), {
        insTime: { lblTile: '龙虾元帅' },
        wbBossHp: { imgHead: 'icon/generalIcon/longxiashuai.png' },
        ...parts,
      });
      view.addChild(above).position.set(102, 14);
      if (isNeutral) above.wbAtk.visible = true;
      else
        present(above.wbBoard, {
          list: ['罗莎', '独眼阿宽', '小金', '海风船长'].map((who, index) => ({
            lbl1: `${index + 1}.${who}`,
            lbl2: `${268 - index * 31}万`,
          })),
        });
      fillIn(view);
      present(view, {
        lblAuto: false,
        uiNearest: {
          list: [
            { lblName: '独眼阿宽', lblAtking: false },
            { lblName: '甜酱船长', lblAtking: false },
          ],
        },
        miniMap: {
          lblName: '海心小岛',
          imgMap: 'single/miniMap/sjdt_91.png',
        },
      });
      view.uiNearest.visible = isNeutral;
    },
  };
}

async function showHunt(stage: Stage) {
  const [left, top] = [408, 384];
  await openGame();
  surroundings.isRegionUnlock = () => true;
  const island = await openMaps(stage, 91);
  island.scrollTo(left, top);
  const scene = new Tableau(surroundings.objLayer()!, left, top);
  scene.fighter({
    file: 'boss/longxiashuai',
    x: 360,
    y: 590,
    act: 'attack',
    at: 0.4,
    scale: 1.15,
    ring: 'bossjiaoxia',
    ringScale: 1.9,
  });
  const crew: [string, number, number][] = [
    ['beilu', 330, 800],
    ['tiemao', 468, 780],
    ['luosha', 196, 770],
    ['xingzhi', 250, 930],
    ['honglong', 420, 940],
  ];
  for (const [index, [name, x, y]] of crew.entries())
    scene.fighter({
      file: `hero/${name}`,
      x,
      y,
      act: 'attack',
      at: 0.2 + index * 0.08,
      ring: index ? 'jiaoxia' : 'duizhang',
      life: 0.95 - index * 0.13,
      height: 200,
      side: 'own',
      right: true,
      scale: 0.84,
    });
  scene.effect('effect/strike', 330, 600, { at: 0.2 });
  scene.effect('effect/rage', 430, 640, { at: 0.3, scale: 0.8 });
  scene.number('暴击', 'critical', 250, 470, 0.8, -7);
  scene.number('-8420', 'critical', 256, 514, 1.2, -7);
  scene.number('-1260', 'dealt', 470, 560);
}

export const seaBeasts = [
  crewPage('world boss: near seas', window, 'WorldBoss', () => new worldBoss.WorldBossSubUI(), {
    uiBoss: { imgSk: beast('tunchuan'), panelHp: 248, lblHp: '62%' },
    listBoss: beasts,
    listReward: gifts([
      ['gold', 50_000],
      ['star-stone', 8],
      ['drop-of-sea', 3],
      ['diamond', 100],
    ]),
    joinServer: false,
  }),
  crewPage('world boss: high seas', window, 'WorldBossNeutrality', () => new worldBoss.WorldBossSubUI(), {
    uiBoss: { imgSk: beast('citun'), lblName: '刺鲀大王', panelHp: 380, lblHp: '95%' },
    listBoss: [alive('citun', '刺鲀大王', 2, '9', 95, { imgSelect: true }), ...beasts.slice(2)],
    listReward: gifts([
      ['gold', 80_000],
      ['star-stone', 12],
      ['drop-of-sea', 5],
      ['diamond', 150],
    ]),
    joinServer: false,
    btnVipSetting: false,
    btnCrb: true,
  }),
  overMain('world boss: log', () => new worldBoss.WbPrizeLogUI(), {
    list: fitted(
      ['罗莎', '独眼阿宽', '海风船长', '小金', '铁锚老张'].map((lblName, index) => ({
        lblName,
        lblValue: `${268 - index * 31}万`,
      })),
    ),
  }),
  overMain('world boss: wanted', () => new worldBoss.WbCrbUI(), {
    list: fitted(
      ['独眼阿宽', '甜酱船长', '大胡子老葛', '罗莎', '小金', '铁锚老张'].map((lblName, index) => ({
        lblName,
        lblValue: String(18 - index * 3),
      })),
    ),
  }),
  overMain('world boss: multiple', () => new worldBoss.VipSettingUI(), {
    list: [
      { lblMulti: '2倍挑战', check: { selected: true } },
      { lblMulti: '3倍挑战', lblVipLimit: '(VIP6开启)' },
    ],
  }),
  crewPage('guild challenge', window, 'GuildChallenge', () => new guildChallenge.GuildChallengeSubUI(), {
    imgSk: node => {
      beast('longxiashuai')(node);
      node.scale.set(1.5);
    },
    panelHp: 286,
    lblProg: '68%',
  }),
  overMain('guild challenge: ranks', () => new guildChallenge.ChallengeRankUI(), ranks, {
    tab: 0,
    view: () => new guildChallenge.ChallengeRankSubUI(),
  }),
  overMain('guild challenge: over', () => new guildChallenge.GuildChallengeEndUI(), { ...over, uiRank: guildRow(4) }),
  overMain('guild challenge: so far', () => new guildChallenge.BattleRankUI(), {
    list: ['橘帆船团', '八爪鱼号', '鲸落湾', '红日骑浪', '鹦鹉学舌', '半夜起锚'].map((lblName, index) => ({
      lblRank: String(index + 1),
      lblName,
      lblScore: `${2680 - index * 320}万`,
    })),
  }),
  overMain('guild challenge: horn', () => new guildChallenge.GuildChallengeBuffUI(), {
    list: ['罗莎', '小金', '铁锚老张', '小豆子'].map(lblName => ({ lblName })),
    uiCost: cost(50),
  }),
  hunt('world boss: hunt', {}),
  hunt(
    'world boss: hunt on the high seas',
    { wbBoard: false, wbAtk: { uiHead: face('boy', 'fire'), lblTips: false, lblTips2: false } },
    true,
  ),
];
