import { Graphics } from 'pixi.js';
import { Skeleton } from '#engine/animation/Skeleton';
import { clock } from '#engine/clock';
import type { List } from '#engine/controls/List';
import type { Node } from '#engine/Node';
import type { Stage } from '#engine/Stage';
import { strongOut } from '#engine/tween/ease';
import { tween } from '#engine/tween/Tween';
import { mui } from '#mui';
import { surroundings } from '#world/map/surroundings';
import { strait } from '../../../content/maps/islands/crews';
import { crewPage, face, fitted } from '../crewSamples';
import { gifts } from '../goods';
import type { Entry } from '../main';
import { overMain, type Tabs } from '../pages';
import { type Parts, present } from '../present';
import { Tableau } from '../tableau';
import { fillIn } from './fight';
import { openMaps } from './island';
import { openGame } from './mainScreen';
import { dim, fill } from './windows';

const { pvp } = mui.ui;
const window: Tabs = {
  title: '阵营战场',
  functions: ['Varazizazu', 'VuzOzozuz', 'PvpShop'],
  frame: () => new pvp.PvpMainUI(),
};

const crew = ['xiaojin', 'luosha', 'beilu', 'tiemao', 'xingzhi'];

/** The line-up's places are filled by code of their own. */
const lineUp: Parts = {
  // The line-up's own script has nobody to count.
  lblPower: node => void clock.once(300, node, () => Object.assign(node, { text: '12.8万' })),
  listBattle: list => {
    for (const [index, name] of crew.entries()) {
      const body = (list.parent as Node).addChild(new Skeleton());
      body.load(`spine/hero/${name}.sk`);
      body.play('idle');
      const away = Math.abs(index - 2);
      Object.assign(body, { x: 360 + (index - 2) * 128, y: 340 - away * 16, scaleX: 1.36 - away * 0.1 });
      body.scaleY = body.scaleX;
      body.zOrder = 10 - away;
    }
    (list as List).visible = false;
  },
};

const captain = (lblName: string, score: number, isOwn = false): Parts => ({
  lblName,
  lblScore: String(score),
  lbl1: `${Math.round(score / 30)}/${Math.round(score / 22)}/${(score % 5) + 1}`,
  lbl2: String(Math.round(score * 0.4)),
  ...(isOwn && { lblName: { text: lblName, color: '#147b00' } }),
});
const crewOf = (names: string, best: number) =>
  names.split(' ').map((name, place) => captain(name, Math.round(best * 0.78 ** place), name === '海风船长'));
const blue = crewOf('罗莎 海风船长 小金 小豆子 浪花朵朵 铁锚老张 小鱼干 胖厨子', 412);
const red = crewOf('独眼阿宽 甜酱船长 大胡子老葛 半夜起锚 灯塔看守 三个火枪 晒网渔夫 红鼻子', 398);
const camp = (rows: Parts[], lblName: string, skin: string): Parts => ({
  img: skin,
  lblName,
  list: rows.map((row, index) => ({ ...row, img: `ui/jgg/jgg_1${index % 2 ? 0 : 1}.png` })),
});

const column = (rows: Parts[], own: boolean): Parts => ({
  img: `single/varazizazu/dszz_1${own ? 3 : 4}.png`,
  imgIconColor: `ui/main/dszz_0${own ? 4 : 5}.png`,
  imgIcon: `ui/main/dszz_0${own ? 4 : 5}_01.png`,
  imgWin: `ui/main/dszz_${own ? 18 : 20}.png`,
  lblDesc: own ? '蓝帆阵营资源: 2000' : '红帆阵营资源: 1640',
  list: rows.map((row, index) => ({
    ...row,
    ...(typeof row.lblName === 'object' && { lblName: { ...row.lblName, color: '#36ff36' } }),
    imgMvp: own && !index,
    img: `single/varazizazu/dszz_1${own ? 5 : 6}.png`,
  })),
});

const record = (own: boolean, won: boolean): Parts => ({
  img: `single/varazizazu/dszz_03${own ? '' : '_01'}.png`,
  uiHeadLeft: own ? face('captain', 'gold') : false,
  uiHeadRight: own ? false : face('captain', 'gold'),
  imgColorLeft: `ui/main/dszz_0${own ? 4 : 5}.png`,
  imgColorRight: `ui/main/dszz_0${own ? 5 : 4}.png`,
  imgWinLeft: `ui/main/dszz_${won ? 18 : 20}.png`,
  imgWinRight: `ui/main/dszz_${won ? 20 : 18}.png`,
});

/** Over the whole screen, on a dark veil. */
const veiled = (name: string, make: () => Node, parts: Parts, alpha = 0.82): Entry => ({
  name,
  async show(stage) {
    await showStrait(stage);
    dim(stage, alpha);
    Object.assign(stage.addChild(present(make(), parts)), { centerX: 0, centerY: 0 });
  },
});

const lost = (holder: Node) => {
  const words = holder.addChild(new Skeleton());
  words.load('spine/result/ui_zdsb.sk', () => words.play(0, false));
  words.position.set(0, 190);
};

const tile = 64;
const fort = { x: strait.points.fort[0] * tile, y: strait.points.fort[1] * tile };
/** The corner of the screen: the fort stands in its middle. */
const [left, top] = [fort.x - 360, fort.y - 600];

const states = {
  neutral: ['#ff6816', 'dszz_0000'],
  own: ['#4a9bff', 'dszz_0001'],
  other: ['#db0000', 'dszz_0002'],
} as const;

function point(ground: Node, [x, y]: readonly [number, number], state: keyof typeof states) {
  const [colour, skin] = states[state];
  const view = ground.addChild(present(new pvp.item.PvpPosUI(), { img: `single/varazizazu/${skin}.png` }));
  Object.assign(view, { x: x * tile, y: y * tile, zOrder: y * tile });
  const ring = ground.addChild(new Graphics());
  ring.ellipse(0, 0, 190, 150).fill({ color: colour, alpha: 0.22 }).stroke({ color: colour, width: 7, alpha: 0.9 });
  ring.position.set(x * tile, y * tile);
  ring.zIndex = -1;
  Object.assign(ring, { zOrder: -1 });
}

/** Two crews at the fort in the middle of the strait. */
async function showStrait(stage: Stage) {
  await openGame();
  surroundings.isRegionUnlock = () => true;
  const island = await openMaps(stage, 96);
  island.scrollTo(left, top);
  const ground = surroundings.objLayer()!;
  point(ground, strait.points.fort, 'own');
  point(ground, strait.points.market, 'own');
  point(ground, strait.points.mine, 'other');
  const scene = new Tableau(ground, left, top);
  const own = ['beilu', 'tiemao', 'luosha', 'xingzhi'];
  own.forEach((name, index) => {
    const place = { x: 96 + (index % 2) * 120, y: 500 + index * 66 };
    scene.fighter({
      file: `hero/${name}`,
      ...place,
      act: 'attack',
      at: 0.3 + index * 0.08,
      right: true,
      scale: 0.84,
      height: 200,
      side: 'own',
      life: 0.9 - index * 0.17,
      ring: index ? 'jiaoxia' : 'duizhang',
    });
  });
  ['feiyu', 'hupo', 'honglong', 'langhua'].forEach((name, index) => {
    const place = { x: 616 - (index % 2) * 110, y: 560 + index * 62 };
    scene.fighter({
      file: `hero/${name}`,
      ...place,
      act: 'attack',
      at: 0.25 + index * 0.09,
      scale: 0.84,
      height: 200,
      life: 0.7 - index * 0.12,
    });
  });
  scene.effect('effect/strike', 480, 620, { at: 0.2, scale: 0.8 });
  scene.effect('effect/rage', 260, 600, { at: 0.3, scale: 0.7 });
  scene.number('-640', 'dealt', 500, 500);
  scene.number('暴击', 'critical', 350, 612, 0.7, -7);
  scene.number('-3120', 'critical', 356, 650, 1, -7);
}

const board = (name: string, state: '我方占领' | '敌方占领' | '中立', lblDesc: string): Parts => ({
  lblName: name,
  lblState: { text: state, color: { 我方占领: '#33de22', 敌方占领: '#ff7a6a', 中立: '#ffffff' }[state] },
  lblDesc,
});

const fight: Entry = {
  name: 'camp: fight',
  async show(stage) {
    await showStrait(stage);
    const view = fill(stage, new mui.ui.ins.InsMainViewUI());
    const over = present(new pvp.item.VarazizazuTopUI(), {
      uiTop: { imgLeft: 190, imgRight: 140, lblAddLeft: '+5' },
      uiTime: { lblStartTips: false, lblStartTime: false },
      uiPos: { lblName: '中央要塞', imgArrow: { x: 196 } },
    });
    view.addChild(over).position.set(102, 14);
    fillIn(view);
    present(view, {
      uiPos: {
        list: [
          board('灯塔', '中立', '+5/10s'),
          board('集市', '我方占领', '+5/10s'),
          board('要塞', '我方占领', '+8/10s'),
          board('矿洞', '敌方占领', '+5/10s'),
          board('码头', '中立', '+5/10s'),
        ],
      },
      uiNearest: {
        list: [
          { lblName: '独眼阿宽', btnAtk: false },
          { lblName: '甜酱船长', lblAtking: false },
          { lblName: '大胡子老葛', lblAtking: false },
        ],
      },
      lblAuto: false,
      miniMap: {
        lblName: '群岛海峡',
        imgMap: { skin: 'single/miniMap/sjdt_96.png', x: -10, y: -4 },
      },
    });
    view.uiPos.visible = view.uiNearest.visible = true;
  },
};

/** Both ships run in from their sides, then "VS" lands between them. */
function clash(place: Node) {
  const { own, other, versus } = place.parent as unknown as Record<'own' | 'other' | 'versus', Node>;
  own.x = -720;
  other.x = 720;
  for (const side of [own, other]) tween(side, { x: 0 }, 300, { ease: strongOut });
  const { x, y, width, height } = versus;
  Object.assign(versus, { alpha: 0, x: x - width * 0.3, y: y - height * 0.3, scaleX: 1.6, scaleY: 1.6 });
  tween(versus, { alpha: 1, x, y, scaleX: 1, scaleY: 1 }, 180, { delay: 300 });
}

/** One crew before a beast of the volcano, which another camp holds. */
const volcanoFight: Entry = {
  name: 'camp: volcano fight',
  async show(stage) {
    const [left, top] = [408, 384];
    await openGame();
    surroundings.isRegionUnlock = () => true;
    (await openMaps(stage, 92)).scrollTo(left, top);
    const scene = new Tableau(surroundings.objLayer()!, left, top);
    scene.shade('#b080b0');
    scene.light(648, 262, 460);
    scene.light(98, 1072, 460);
    scene.fighter({
      file: 'boss/citun',
      x: 380,
      y: 640,
      act: 'attack',
      at: 0.4,
      scale: 1.2,
      ring: 'bossjiaoxia',
      ringScale: 1.9,
    });
    for (const [index, name] of ['beilu', 'tiemao', 'luosha', 'xingzhi'].entries())
      scene.fighter({
        file: `hero/${name}`,
        x: 340 + (index % 2) * 170 + index * 16,
        y: 830 + Math.floor(index / 2) * 130,
        act: 'attack',
        at: 0.25 + index * 0.08,
        ring: index ? 'jiaoxia' : 'duizhang',
        right: true,
        scale: 0.84,
        height: 200,
        side: 'own',
        life: 0.9 - index * 0.15,
      });
    scene.effect('effect/rage', 420, 700, { at: 0.3, scale: 0.8 });
    scene.number('-1840', 'dealt', 500, 600);
    const view = fill(stage, new mui.ui.ins.InsMainViewUI());
    fillIn(view);
    const above = present(new pvp.item.VuzOzozuzTopUI(), {
      uiTop: { imgLeft: 150, imgRight: 180, lblNum1: '', lblNum2: '', lblScore1: '860', lblScore2: '1040' },
      uiTime: { lblStartTips: false, lblStartTime: false },
      uiBossHp: { imgHead: 'icon/generalIcon/citun.png' },
      lblBossName: '刺鲀大王',
      uiAtk: { uiHead: face('boy', 'fire'), lblTips: false, lblTips2: false },
      imgIconColor: 'ui/main/dszz_05.png',
      imgIcon: 'ui/main/dszz_05_01.png',
    });
    view.addChild(above).position.set(102, 14);
    const beasts: [string, string][] = [
      ['刺鲀大王', '+80资源'],
      ['龙虾元帅', '+120资源'],
      ['沧海龙', '00:42'],
    ];
    present(view, {
      lblAuto: false,
      uiPos: { lblName: '战场首领', list: beasts.map(([lblName, lblDesc]) => ({ lblName, lblState: '', lblDesc })) },
    });
    Object.assign(view.uiPos, { visible: true, height: 168 });
  },
};

export const camps = [
  volcanoFight,
  veiled('camp: beaten', () => new pvp.PvpRebirthWaitUI(), { box: lost }, 0.72),
  crewPage('camp: islands', window, 'Varazizazu', () => new pvp.VarazizazuSubUI(), {
    uiFightList: lineUp,
    joinServer: false,
    lblMatchTime: '01:42:18后开启',
  }),
  crewPage('camp: volcano', window, 'VuzOzozuz', () => new pvp.VuzOzozuzSubUI(), {
    uiFightList: lineUp,
    joinServer: false,
    lblTips: '击败火山首领，资源多的一方获胜',
    btnMatch: '取消匹配',
    lblMatchTime: '00:42',
  }),
  fight,
  veiled('camp: found', () => new pvp.VarazizazuMatchDialogUI(), {
    lblTips: '群岛争霸匹配成功，马上开战！',
    btnConfirm: '确认(08)',
    clash,
  }),
  veiled(
    'camp: settlement',
    () => new pvp.VarazizazuResultDialogUI(),
    { uiCamp1: column(blue, true), uiCamp2: column(red, false) },
    0.86,
  ),
  overMain(
    'camp: state',
    () => new pvp.VarazizazuDataDialogUI(),
    {
      camp1: camp(blue, '蓝帆阵营资源: 1280', 'single/worldBoss/sjboss_07_04.png'),
      camp2: camp(red, '红帆阵营资源: 960', 'single/worldBoss/sjboss_07_01.png'),
    },
    { tab: 0, view: () => new pvp.item.VarazizazuCampDataUI() },
  ),
  overMain('camp: records', () => new pvp.VarazizazuRecordDialogUI(), {
    list: fitted([record(true, true), record(false, true), record(true, false), record(false, false)]),
  }),
  overMain('camp: rewards', () => new pvp.VarazizazuRewardDialogUI(), {
    list0: ['1', '2~3', '4~10', '11~未上榜'].map((range, index) => ({
      lbDesc: `战场个人积分第${range}名`,
      listItem: gifts([
        ['diamond', 300 - index * 70],
        ['gold', 80_000 - index * 15_000],
        ['star-stone', 12 - index * 2],
      ]),
    })),
  }),
  overMain('camp: come back', () => new pvp.PvpReconnectDialogUI(), {
    lblTips: '群岛争霸还没有结束，队友在等你，要回去吗？',
  }),
];
