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
import { FontMgr } from '#frame/fonts/FontMgr';
import { addViews } from '#frame/start/registry';
import { mui } from '#mui';
import { surroundings } from '#world/map/surroundings';
import type { Entry } from '../main';
import { openMaps } from './island';

/** The market place of the harbour. */
const [left, top] = [1300, 4000];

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
    this.body.scaleX = x < this.x ? -1 : 1;
    this.body.play('move');
    tween(this, { x, y, zOrder: y }, time, { done: () => this.body.play('idle') });
  }

  strike(target: Figure) {
    this.body.scaleX = target.x < this.x ? -1 : 1;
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

/** The main screen as it is played, with a fight on the market place. */
export const mainScreen: Entry = {
  name: 'main screen',
  async show(stage: Stage) {
    addViews((await import('#view/player/views')).default);
    const island = await openMaps(stage, 2);
    await FontMgr.loadBMFonts();
    const view = new mui.ui.main.MainViewUI();
    stage.addChild(Object.assign(view, { left: 0, right: 0, top: 0, bottom: 0 }));
    view.uiMap.removeChildren();
    view.uiMap.addChild(island);
    island.scrollTo(left, top);
    people(surroundings.objLayer()!);
  },
};

function people(ground: Node) {
  const add = (file: string, name: string, x: number, y: number, height: number, bar = 'green') =>
    ground.addChild(new Figure(file, name, left + x, top + y, height, bar));
  const crew = [
    add('hero/beilu', '船长 贝鲁', 352, 690, 194),
    add('hero/luosha', '罗莎', 238, 610, 190),
    add('hero/tiemao', '铁锚', 262, 790, 190),
    add('hero/xiaojin', '小金', 140, 720, 190),
  ];
  const crabs = [
    add('monster/xie', '红钳蟹 Lv.10', 480, 700, 94, 'red'),
    add('monster/xie', '红钳蟹 Lv.10', 580, 790, 94, 'red'),
    add('monster/zhangyu', '章鱼怪 Lv.12', 430, 850, 110, 'red'),
  ];
  const act = () => {
    const hero = crew[randomInt(0, crew.length - 1)];
    const crab = crabs[randomInt(0, crabs.length - 1)];
    if (Math.hypot(hero.x - crab.x, hero.y - crab.y) < 170) hero.strike(crab);
    else hero.walk(crab.x - 110 - randomInt(0, 30), crab.y + randomInt(-30, 30));
    if (randomInt(0, 2) === 0) crab.strike(crew[0]);
  };
  crew[0].strike(crabs[0]);
  clock.loop(700, ground, act);
}
