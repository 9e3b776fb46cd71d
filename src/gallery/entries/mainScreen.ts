import { Skeleton } from '#engine/animation/Skeleton';
import { clock } from '#engine/clock';
import { ProgressBar } from '#engine/controls/ProgressBar';
import { Node } from '#engine/Node';
import { randomInt } from '#engine/random';
import type { Stage } from '#engine/Stage';
import { BitmapLabel } from '#engine/text/BitmapLabel';
import { Label } from '#engine/text/Label';
import { backOut } from '#engine/tween/ease';
import { tween } from '#engine/tween/Tween';
import { EAttrType } from '#frame/enums/EAttrType';
import { EFnId } from '#frame/enums/EFnId';
import { EItemRefId } from '#frame/enums/EItemRefId';
import { EPersonalityType } from '#frame/enums/shared';
import { FontMgr } from '#frame/fonts/FontMgr';
import { services } from '#frame/services';
import { registerProxies } from '#frame/start/BootstrapModels';
import { addViews, installFeatures, loadViews } from '#frame/start/registry';
import { PersonalityRefMgr } from '#frame/tables/PersonalityRefMgr';
import { RefLoader } from '#frame/tables/RefLoader';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';
import { earlyViews } from '#view/early';
import { surroundings } from '#world/map/surroundings';
import type { Entry } from '../main';
import { openMaps } from './island';
import { fill, openSampleGame } from './windows';

/** The lawn between the market and the pier. */
const [left, top] = [1500, 4380];

/** A figure with its name and life above its head. */
class Figure extends Node {
  readonly body = this.addChild(new Skeleton());
  private readonly life = this.addChild(new ProgressBar());

  constructor(file: string, name: string, x: number, y: number, height: number, bar: string) {
    super();
    this.body.load(`spine/${file}.sk`);
    this.body.play('idle');
    const title = this.addChild(new Label());
    Object.assign(title, {
      text: name,
      font: 'BenmoJianzi',
      fontSize: 20,
      color: '#ffffff',
      stroke: 4,
      strokeColor: '#3a1f0b',
    });
    title.position.set(-title.width / 2, -height - 34);
    Object.assign(this.life, {
      skin: `ui/gg/bar-${bar}-small.png`,
      width: 72,
      height: 12,
      x: -36,
      y: -height - 8,
      value: 1,
    });
    this.stand(x, y);
  }

  /** Who stands further down is in front. */
  private stand(x: number, y: number) {
    this.position.set(x, y);
    this.zOrder = y;
  }

  walk(x: number, y: number) {
    const time = Math.hypot(x - this.x, y - this.y) * 7;
    this.body.scaleX = x < this.x ? 1 : -1;
    this.body.play('move');
    tween(this, { x, y, zOrder: y }, time, { done: () => this.body.play('idle') });
  }

  strike(target: Figure) {
    this.body.scaleX = target.x < this.x ? 1 : -1;
    this.body.play('attack', false, () => this.body.play('idle'));
    clock.once(300, target, target.suffer, randomInt(180, 1400));
  }

  private suffer(damage: number) {
    const isHard = damage > 1000;
    this.life.value = this.life.value > 0.3 ? this.life.value - damage / 6000 : 1;
    const number = this.addChild(new BitmapLabel());
    Object.assign(number, { font: isHard ? 'zhandouzi_2' : 'zhandouzi_1', text: `${isHard ? '暴击' : ''}-${damage}` });
    number.position.set(-number.width / 2 + randomInt(-30, 30), -120);
    number.scale.set(0.4);
    tween(number, { scaleX: 1, scaleY: 1, y: -170 }, 220, {
      ease: backOut,
      done: () => tween(number, { y: -230, alpha: 0 }, 600, { delay: 150, done: () => number.destroy() }),
    });
  }
}

/** The game with its code, and somebody who has played for weeks. */
export async function openGame() {
  for (const views of earlyViews) addViews(views);
  FontMgr.init();
  await openSampleGame();
  installFeatures(Object.values(await import('../../features')));
  registerProxies();
  await Promise.all([loadViews(), RefLoader.it.loadPreRef(), RefLoader.it.loadMainRef(), FontMgr.loadBMFonts()]);
  const wears = (type: EPersonalityType, number: number) => PersonalityRefMgr.it.getRefsByType(type)[number].refId;
  services.player.login({
    nickname: '海风船长',
    level: 36,
    vipLevel: 3,
    attrs: [{ attrType: EAttrType.power, attrValue: 128_560 }],
    personality: {
      avatarRefId: wears(EPersonalityType.Avatar, 0),
      avatarFrameRefId: wears(EPersonalityType.AvatarFrame, 1),
      title: 0,
    },
  });
  const holds = [
    [EItemRefId.Gold, 364_000],
    [EItemRefId.Diamond, 3280],
    [EItemRefId.Exp, 53_500],
  ];
  NetMgr.it.event(CmdCode.ItemBc, { itemList: holds.map(([refId, count]) => ({ refId, count, attrs: [] })) });
  services.player.setOpenFunctions(Object.values(EFnId).map(Number));
}

/** The main screen with its own code over a place in the world. Returns the layer on which figures stand. */
export async function openMain(stage: Stage, x = left, y = top, group = 2): Promise<Node> {
  await openGame();
  surroundings.isRegionUnlock = () => true;
  const island = await openMaps(stage, group);
  const { MainViewUIExt } = await import('#view/main/MainViewUIExt');
  const view = fill(stage, new MainViewUIExt());
  view.createBoxRTLower();
  view.createBoxRTUpper();
  view.btnGm.visible = false;
  view.uiMap.removeChildren();
  view.uiMap.addChild(island);
  island.scrollTo(x, y);
  // The sample player has no crew in his records yet.
  for (const [name, text] of Object.entries({ lbNum1: '5', lbNum2: '/6' })) {
    const part = view.findNode(name) as Label | null;
    if (part) Object.assign(part, { text, color: '#000000' });
  }
  return surroundings.objLayer()!;
}

/** A fight on the market place. */
export const mainScreen: Entry = {
  name: 'main screen',
  show: async stage => people(await openMain(stage)),
};

/** Each of the crew has an opponent; between blows they move about. */
function people(ground: Node) {
  const add = (file: string, name: string, x: number, y: number, height: number, bar = 'green') =>
    ground.addChild(new Figure(file, name, left + x, top + y, height, bar));
  const crabs = [
    add('monster/xie', '红钳蟹 Lv.10', 500, 590, 94, 'red'),
    add('monster/xie', '红钳蟹 Lv.10', 600, 690, 94, 'red'),
    add('monster/zhangyu', '章鱼怪 Lv.12', 470, 790, 110, 'red'),
  ];
  const crew = [
    add('hero/beilu', '贝鲁船长', 370, 640, 194),
    add('hero/luosha', '罗莎', 236, 560, 190),
    add('hero/tiemao', '铁锚', 290, 790, 190),
    add('hero/xiaojin', '小金', 140, 700, 190),
  ];
  const homes = crew.map(({ x, y }) => ({ x, y }));
  const act = () => {
    const index = randomInt(0, crew.length - 1);
    const [hero, home] = [crew[index], homes[index]];
    if (randomInt(0, 2)) hero.strike(crabs[index % crabs.length]);
    else hero.walk(home.x + randomInt(-24, 24), home.y + randomInt(-24, 24));
    if (!randomInt(0, 2)) crabs[index % crabs.length].strike(hero);
  };
  crew[0].strike(crabs[0]);
  clock.loop(600, ground, act);
}
