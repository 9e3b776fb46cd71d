import { Graphics } from 'pixi.js';
import type { Skeleton } from '#engine/animation/Skeleton';
import { Image } from '#engine/controls/Image';
import type { List } from '#engine/controls/List';
import type { ProgressBar } from '#engine/controls/ProgressBar';
import type { Node } from '#engine/Node';
import type { Stage } from '#engine/Stage';
import { Label } from '#engine/text/Label';
import { backOut } from '#engine/tween/ease';
import { tween } from '#engine/tween/Tween';
import { FontMgr } from '#frame/fonts/FontMgr';
import { addViews } from '#frame/start/registry';
import { mui } from '#mui';
import { earlyViews } from '#view/early';
import type { GoodsGrid } from '#view/goods/GoodsGrid';
import { surroundings } from '#world/map/surroundings';
import type { Entry } from '../main';
import { type Fighter, still, Tableau } from '../tableau';
import { openMaps } from './island';
import { openMain } from './mainScreen';
import { dim, fill, openSampleGame } from './windows';

/** The upper left corner of the screen on the maps of arenas. */
const [left, top] = [408, 384];

const crew: Fighter[] = [
  { file: 'hero/tiemao', name: '铁锚', x: 318, y: 636, act: 'attack', at: 0.2, life: 0.46 },
  { file: 'hero/beilu', name: '贝鲁船长', x: 400, y: 838, act: 'attack', at: 0.55, life: 0.82, ring: 'duizhang' },
  { file: 'hero/luosha', name: '罗莎', x: 292, y: 1022, act: 'attack', at: 0.5, life: 0.64 },
  { file: 'hero/xingzhi', name: '星织', x: 158, y: 690, act: 'attack', at: 0.5, life: 1 },
  { file: 'hero/honglong', name: '轰隆', x: 118, y: 930, act: 'attack', at: 0.3, life: 0.9 },
];

/** Who is unhurt has no bar, and only those who are aimed at have a name. */
const foes: Fighter[] = [
  { file: 'monster/xie', x: 534, y: 824, at: 0.1, life: 0.22 },
  { file: 'monster/xie', x: 640, y: 640, life: 0.6 },
  { file: 'monster/zhangyu', x: 668, y: 790 },
  { file: 'monster/xie', x: 448, y: 1030, act: 'attack', at: 0.4, life: 0.55, name: '红钳蟹' },
  { file: 'monster/zhangyu', x: 560, y: 985, life: 0.35, height: 112 },
  { file: 'monster/xie', x: 446, y: 640, act: 'attack', at: 0.35 },
  { file: 'monster/zhangyu', x: 676, y: 480 },
  { file: 'monster/xie', x: 534, y: 600, act: 'move', at: 0.5 },
  { file: 'monster/gui', x: 664, y: 884 },
  { file: 'monster/xie', x: 66, y: 560, act: 'move', at: 0.2, right: true },
];

/** Five against a dozen and their king, on an islet. */
export const fight: Entry = {
  name: 'fight',
  async show(stage: Stage) {
    const scene = new Tableau(await openMain(stage, left, top, 91), left, top);

    scene.fighter({
      file: 'boss/xiewang',
      name: '巨钳蟹王 Lv.15',
      x: 510,
      y: 470,
      act: 'skill1',
      at: 0.3,
      scale: 1.12,
      life: 0.7,
      side: 'boss',
      height: 226,
      ring: 'bossjiaoxia',
      ringScale: 1.7,
    });
    scene.danger(500, 470, 300, 0.62, [112, 162]);
    scene.effect('buff/xuli', 384, 250, { at: 0.3, scale: 0.8 });
    for (const foe of foes) scene.fighter(foe);
    for (const hero of crew)
      scene.fighter({ ring: 'jiaoxia', height: 200, side: 'own', right: true, scale: 0.84, ...hero });

    scene.effect('buff/jinzhao', 318, 558, { scale: 0.94 });
    scene.effect('effect/rage', 502, 778, { at: 0.3, scale: 0.8 });
    scene.effect('effect/cleave', 424, 980, { at: 0.3, scale: 0.6 });
    scene.effect('trajectory/huoliuxing', 316, 372, { angle: -16 });
    scene.effect('effect/blast', 530, 926, { at: 0.12, scale: 0.44 });
    scene.effect('buff/bingkuai', 640, 580, { scale: 0.82 });
    scene.effect('effect/mend', 322, 956, { at: 0.4, scale: 0.86 });
    scene.effect('effect/puff', 226, 316, { at: 0.35 });

    scene.number('暴击', 'critical', 540, 624, 0.8, -7);
    scene.number('-2860', 'critical', 546, 668, 1.2, -7);
    scene.number('-386', 'dealt', 572, 844);
    scene.number('-214', 'dealt', 456, 874, 0.9);
    scene.number('-95', 'suffered', 234, 476);
    scene.number('+320', 'healed', 206, 812);
    scene.booty(['gold', 'gold', 'gold', 'gold', 'gold'], [226, 300], [380, 52], 20);
    scene.booty(['ring', 'key'], [190, 300], [104, 170], 30);
  },
};

/** One cave of many, against the clock. */
export const instance: Entry = { name: 'fight: instance', show: stage => showInstance(stage) };

async function showInstance(stage: Stage, isOver = false) {
  await openSampleGame();
  await FontMgr.loadBMFonts();
  surroundings.isRegionUnlock = () => true;
  const island = await openMaps(stage, 92);
  island.scrollTo(left, top);
  const scene = new Tableau(surroundings.objLayer()!, left, top);
  scene.shade('#a070a8');
  scene.light(648, 262, 460);
  scene.light(98, 1072, 460);
  const foe = (file: string, x: number, y: number, more: Partial<Fighter> = {}) =>
    scene.fighter({ file: `monster/${file}`, x, y, ...more });
  scene.fighter({
    file: 'boss/xiewang',
    x: 400,
    y: 505,
    act: 'attack',
    at: 0.4,
    scale: 1.2,
    ring: 'bossjiaoxia',
    ringScale: 1.8,
  });
  scene.danger(330, 742, 132, 0.7);
  foe('xie', 604, 690, { life: 0.7 });
  foe('xie', 590, 900, { life: 0.4 });
  foe('fu', 150, 560, { right: true, height: 130 });
  foe('youling', 650, 800);
  for (const hero of [
    { file: 'hero/beilu', x: 330, y: 742, act: 'attack', at: 0.55, ring: 'duizhang', life: 0.72 },
    { file: 'hero/tiemao', x: 474, y: 776, act: 'attack', at: 0.2, life: 0.4 },
    { file: 'hero/luosha', x: 190, y: 776, act: 'attack', at: 0.5, life: 0.85 },
    { file: 'hero/xingzhi', x: 250, y: 950, act: 'attack', at: 0.5, life: 1 },
    { file: 'hero/honglong', x: 414, y: 956, act: 'attack', at: 0.3, life: 0.93 },
  ])
    scene.fighter({ ring: 'jiaoxia', height: 200, side: 'own', right: true, scale: 0.84, ...hero });
  scene.effect('effect/rage', 470, 552, { at: 0.3, scale: 0.8 });
  scene.effect('effect/strike', 580, 860, { at: 0.2 });
  scene.number('暴击', 'critical', 402, 188, 0.8, -7);
  scene.number('-5120', 'critical', 408, 232, 1.2, -7);
  scene.number('-640', 'dealt', 582, 768);
  const view = fill(stage, new mui.ui.ins.InsMainViewUI());
  view.addChild(new mui.ui.tower.sub.TowerBattleTopUI()).position.set(102, 14);
  view.addChild(new mui.ui.map.SceneTipsUI()).position.set(8, 372);
  fillIn(view);
  if (isOver) scene.calm();
}

const faces = ['beilu', 'tiemao', 'luosha', 'xingzhi', 'honglong'];

/** The crew's heads, and where the fight is. */
export function fillIn({ uiHero, miniMap, btnAuto, lblAuto }: InstanceType<typeof mui.ui.ins.InsMainViewUI>) {
  uiHero.nodes.forEach((node, index) => {
    const { imgHead, prgHp } = node as Node & { imgHead?: Image; prgHp: ProgressBar };
    if (!imgHead) return; // the fight itself fills the others
    imgHead.skin = `icon/generalIcon/${faces[index]}.png`;
    prgHp.value = [0.72, 0.4, 0.85, 1, 0.93][index];
  });
  btnAuto.selected = true;
  lblAuto.text = '自动战斗中...';
  miniMap.lblName.text = '熔岩洞窟';
  Object.assign(miniMap.imgMap, { skin: 'single/miniMap/sjdt_92.png', x: -20, y: -40 });
  const self = Object.assign(new Image(), { skin: 'ui/main/dszz_21.png', width: 26, height: 26 });
  miniMap.imgMap.addChild(self).position.set(77, 87);
}

const rewards = [
  ['crown', 7, ''],
  ['trident', 6, ''],
  ['compass', 5, '2'],
  ['ring', 4, '4'],
  ['diamond', 4, '50'],
  ['gold', 3, '1.2万'],
  ['key', 3, '3'],
  ['coconut', 2, '12'],
] as const;

/** The fight grows dim, and what came of it stands over it. */
async function end(stage: Stage, view: Node, [title, content]: [title: string, content: Node], veil: number) {
  await showInstance(stage, true);
  dim(stage, veil);
  fill(stage, view);
  const { img, box } = view as Node & Record<'img' | 'box', Node>;
  img.addChild(content);
  box.addChild(still(`result/${title}`, 0, 0.999));
}

/** The rewards land one after the other. */
export const win: Entry = {
  name: 'fight: won',
  async show(stage: Stage) {
    await openSampleGame();
    const { default: goodsViews } = await import('#view/goods/views');
    for (const views of [...earlyViews, goodsViews]) addViews(views);
    const content = new mui.ui.result.WinContentTUI();
    const { list }: { list: List } = content;
    list.itemRender = goodsViews.classes['view/goods/GoodsGrid'];
    list.renderHandler = (cell, index) => {
      const [item, quality, count] = rewards[index];
      (cell as GoodsGrid)
        .setIcon(`icon/item/${item}.png`)
        .setQualitySkin(`ui/itemBox/djk_0${quality}.png`)
        .setCount(count);
    };
    await end(stage, new mui.ui.result.BattleResultWinUI(), ['ui_zdsl', content], 0.86);
    list.array = [...rewards];
    list.cells.forEach((cell, index) => {
      const { y } = cell;
      Object.assign(cell, { alpha: 0, y: y - 60 });
      tween(cell, { alpha: 1, y }, 260, { delay: 300 + index * 110, ease: backOut });
    });
  },
};

export const failure: Entry = {
  name: 'fight: lost',
  async show(stage: Stage) {
    await openSampleGame();
    const view = new mui.ui.result.BattleResultFailUI();
    const [captain] = view.boxHero.nodes as Skeleton[];
    const fallen = still('hero/beilu', 'dead', 0.98);
    fallen.position.copyFrom(captain.position);
    fallen.scale.copyFrom(captain.scale);
    fallen.y -= 26;
    view.boxHero.addChild(fallen);
    const stars = still('buff/xuanyun', 0, 0.3);
    stars.position.set(fallen.x + 96, fallen.y - 128);
    view.boxHero.addChild(stars);
    captain.destroy();
    await end(stage, view, ['ui_zdsb', new mui.ui.result.FailContentWB3KillUI()], 0.84);
  },
};

/** The field of an instance on its sheet. */
export const field: Entry = {
  name: 'fight: map',
  async show(stage: Stage) {
    await showInstance(stage);
    dim(stage, 0.7);
    const view = new mui.ui.ins.InsMiniMapUI();
    stage.addChild(Object.assign(view, { centerX: 0, centerY: 0 }));
    Object.assign(view.imgMap, { skin: 'single/miniMap/sjdt_92.png', width: 560, height: 747, y: -40 });
    const marks = [
      ['dszz_21', 268, 400],
      ['dszz_22', 230, 436],
      ['dszz_22', 322, 440],
      ['dszz_23', 420, 300],
      ['dszz_23', 170, 250],
      ['insBoss', 280, 300],
    ] as const;
    for (const [name, x, y] of marks) {
      const size = name === 'insBoss' ? 52 : 30;
      const mark = view.imgMap.addChild(new Image());
      Object.assign(mark, { skin: `ui/main/${name}.png`, width: size, height: size, x: x - size / 2, y: y - size / 2 });
    }
  },
};

const shown = {
  effect: ['strike', 'wound', 'crit', 'cleave', 'rage', 'blast', 'freeze', 'mend', 'quake'],
  trajectory: ['huoliuxing', 'tiepao', 'zhanlipin'],
  buff: ['jinzhao', 'bingkuai', 'xuli', 'jiaoxia', 'duizhang', 'bossjiaoxia'],
};

/** Each effect of a fight at three moments. */
export const effects: Entry = {
  name: 'fight: effects',
  async show(stage: Stage) {
    await openSampleGame();
    stage.addChild(new Graphics().rect(0, 0, stage.width, stage.height).fill('#6fbf45'));
    const files = Object.entries(shown).flatMap(([folder, names]) => names.map(name => `${folder}/${name}`));
    files.forEach((file, index) => {
      const [x, y] = [(index % 2) * 360, Math.floor(index / 2) * 142];
      const title = Object.assign(new Label(), {
        text: file,
        font: 'Reading',
        fontSize: 17,
        color: '#17340c',
        x: x + 12,
        y: y + 4,
      });
      stage.addChild(title);
      [0.12, 0.4, 0.72].forEach((at, column) => {
        const effect = still(file, 0, at);
        effect.scale.set(/crit|blast|rage|cleave/.test(file) ? 0.42 : 0.5);
        effect.position.set(x + 66 + column * 114, y + (/xuli/.test(file) ? 104 : 84));
        stage.addChild(effect);
      });
    });
  },
};
