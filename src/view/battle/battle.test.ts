import '#engine/headless';
import { beforeEach, expect, test, vi } from 'vitest';
import type { Sprite } from '#combat/actor/Sprite';
import type { IShown } from '#combat/displays';
import { EAtkStrategy, ESpriteType } from '#combat/enums';
import type { ISprite } from '#combat/ISprite';
import type { Skeleton } from '#engine/animation/Skeleton';
import { clock } from '#engine/clock';
import { loader } from '#engine/load/Loader';
import { serveFiles } from '#engine/load/testFiles';
import { logger } from '#engine/log';
import { Node } from '#engine/Node';
import '#engine/controls';
import { stage } from '#engine/Stage';
import { addScenes } from '#engine/scene/scenes';
import { freshStage, pass } from '#engine/testing';
import type { BitmapLabel } from '#engine/text/BitmapLabel';
import { AppFacade } from '#frame/AppFacade';
import { EFnId } from '#frame/enums/EFnId';
import { SysLog } from '#frame/log/loggers';
import { NotifyName } from '#frame/names/NotifyName';
import { RefLoader } from '#frame/tables/RefLoader';
import { UIUtil } from '#frame/ui/UIUtil';
import { ObjPool } from '#frame/util/ObjPool';
import type { BaseMediator } from '#frame/window/BaseMediator';
import { ViewMgr } from '#frame/window/ViewMgr';
import { resetInstances } from '#mvc/instances';
import { cast } from '#world/cast';
import { MapFacade } from '#world/facade/MapFacade';
import battleHp from '../../../content/scenes/ui/map/BattleHp';
import { BattleMusic } from './BattleMusic';
import { BossMoment } from './BossMoment';
import { CircleWarning } from './CircleWarning';
import type { ComBattleHp } from './ComBattleHp';
import { cheer } from './cheer';
import { DisplayActor } from './DisplayActor';
import { DisplayMonster } from './DisplayMonster';
import { DisplayPlayer } from './DisplayPlayer';
import { styleOf } from './HurtNum';
import { HurtNumManager } from './HurtNumManager';
import { Part } from './Part';
import { PartMgr } from './PartMgr';
import { showDeath } from './showDeath';
import { showHurt } from './showHurt';
import { TransAni } from './TransAni';

const figure = (...names: string[]) => ({
  atlases: [],
  bones: [{ name: 'root' }],
  slots: [],
  animations: names.map(name => ({ name, duration: 300 })),
});
const [horse, whale] = [1, 2];
/** Until a file is given up. */
const patience = 2500;

beforeEach(() => {
  freshStage();
  resetInstances();
  SysLog.level = 'silent';
  vi.spyOn(logger, 'warn').mockImplementation(() => {});
  addScenes({ 'ui/map/BattleHp': battleHp().node });
  serveFiles({
    'hero.sk': figure('idle', 'move', 'attack', 'zuoqi'),
    'wolf.sk': figure('idle', 'attack', 'howl'),
    'spark.sk': figure('play'),
    'horse.sk': figure('idle_hou', 'idle_qian', 'move_hou', 'move_qian'),
    'spine/chuansong.sk': figure('chu', 'ru'),
  });
  RefLoader.it.put({
    MountRef: [
      { refId: horse, spineId: 1, ridePos: '1_5_-60' },
      { refId: whale, spineId: 2, ridePos: '' },
    ],
    SpineStyleRef: [
      { refId: 1, name: 11 },
      { refId: 2, name: 12 },
    ],
    AssetsRef: [
      { refId: 11, group: 0, name: 'horse', type: 0 },
      { refId: 12, group: 0, name: 'lost', type: 0 },
    ],
    AssetsTypeRef: [{ refId: 0, type: 'sk' }],
    AssetsGroupRef: [],
    MonsterRef: [{ refId: 5, name: '红钳蟹', level: 10 }],
  });
});

type Somebody = { -readonly [K in keyof IShown]: IShown[K] };

/** On the stage, with an owner whose fields the test may change. */
function somebody<T extends DisplayActor>(display: T, fields: Partial<IShown> = {}) {
  const owner = { x: 10, y: 20, dir: 0, aniPath: 'hero.sk', mountId: 0, scale: 0.5, ...fields } as Somebody;
  display.owner = owner as IShown;
  stage.addChild(display);
  return { display, owner };
}

const bodyOf = ({ body }: DisplayActor) => body.nodes.find(node => node.visible) as Skeleton | undefined;

test('a new body takes the place of the old one when it can be drawn', async () => {
  const { display, owner } = somebody(new DisplayActor());
  display.play('idle', true);
  await pass(50);
  const old = bodyOf(display)!;
  expect(old.url).toBe('hero.sk');
  owner.aniPath = 'wolf.sk';
  display.reloadSkeSkin();
  expect(bodyOf(display)).toBe(old);
  display.play('howl', true); // while it loads
  await pass(50);
  expect(display.body.nodes).toHaveLength(1);
  expect([bodyOf(display)!.url, bodyOf(display)!.animationName, old.destroyed]).toEqual(['wolf.sk', 'howl', true]);
});

test('a body that cannot be had ends its stroke, leaves the old one, and is asked for again', async () => {
  const { display, owner } = somebody(new DisplayActor());
  const done = vi.fn();
  owner.aniPath = 'lost.sk';
  display.play('attack', false, done);
  await pass(patience);
  expect(done).toHaveBeenCalledTimes(1);
  owner.aniPath = 'hero.sk';
  display.play('idle', true);
  await pass(50);
  owner.aniPath = 'lost.sk';
  await pass(5000);
  display.play('attack', false, done);
  await pass(patience);
  expect([bodyOf(display)!.url, bodyOf(display)!.animationName]).toEqual(['hero.sk', 'attack']);
  await pass(400);
  expect(done).toHaveBeenCalledTimes(2);
  const asked = vi.spyOn(loader, 'load');
  await pass(5000);
  display.play('attack', false);
  await pass(50);
  expect(asked).toHaveBeenCalledWith('lost.sk', expect.anything());
});

test('each stroke ends once: a repeated one again, a replaced one never, a hidden one all the same', async () => {
  const { display } = somebody(new DisplayMonster());
  const [first, second, third] = [vi.fn(), vi.fn(), vi.fn()];
  display.play('attack', false, first);
  await pass(700);
  display.play('attack', false, second);
  await pass(100);
  display.play('idle', true);
  await pass(700);
  expect([first, second].map(each => each.mock.calls.length)).toEqual([1, 0]);
  display.visible = false;
  expect(bodyOf(display)!.stopFlag).toBe(true);
  display.play('attack', false, third);
  await pass(700);
  expect(third).toHaveBeenCalledTimes(1);
});

test('one mounts after three quiet seconds, and a blow throws him off', async () => {
  const { display } = somebody(new DisplayActor(), { mountId: horse });
  display.play('idle', true);
  for (let blow = 0; blow < 2; blow++) {
    await pass(2500);
    display.play('attack', false);
    await pass(400);
    display.play('idle', true);
  }
  expect(display.body.isRiding).toBe(false);
  await pass(3200);
  expect([display.body.isRiding, display.body.seatHeight]).toEqual([true, 60]);
  const playing = () => display.body.nodes.map(node => (node as Skeleton).animationName).sort();
  expect(playing()).toEqual(['idle_hou', 'idle_qian', 'zuoqi']);
  const turnInto = async (path: string) => {
    display.body.reload(path);
    await pass(50);
  };
  await turnInto('wolf.sk');
  expect(playing()).toEqual(['idle', 'idle_hou', 'idle_qian']);
  await turnInto('hero.sk');
  display.play('move', true);
  expect(playing()).toEqual(['move_hou', 'move_qian', 'zuoqi']);
  display.play('attack', false);
  expect([playing(), bodyOf(display)!.y]).toEqual([['attack'], 0]);
});

test('whose mount has no picture stays on foot', async () => {
  const { display } = somebody(new DisplayActor(), { mountId: whale });
  display.play('idle', true);
  await pass(3200);
  expect([display.body.isRiding, bodyOf(display)!.animationName]).toEqual([false, 'idle']);
});

test('facing follows the direction in tenths of a radian; art looks to the left', () => {
  const { display, owner } = somebody(new DisplayMonster());
  const faces = (dir: number) => {
    owner.dir = dir;
    display.updateDir();
    return display.body.scaleX === -1 ? 'right' : 'left';
  };
  expect([0, Math.PI, Math.PI / 2, -Math.PI / 2, 180].map(faces)).toEqual(['right', 'left', 'right', 'left', 'left']);
  expect(display.buffCom!.scaleX).toBe(display.body.scaleX);
});

test('behind trees a body is half transparent; one that was faded out stays so', async () => {
  const { display, owner } = somebody(new DisplayActor());
  const isShield = vi.spyOn(MapFacade.it, 'isShield').mockImplementation(x => x > 100);
  const at = async (x: number) => {
    owner.x = x;
    display.update();
    await pass(200);
    return display.body.alpha;
  };
  expect([await at(200), await at(200), await at(50)]).toEqual([0.5, 0.5, 1]);
  expect(isShield).toHaveBeenCalledTimes(2);
  display.body.alpha = 0;
  expect([await at(200), await at(50)]).toEqual([0, 0]);
});

test('a bar with the name shows for five seconds after a wound, as large as on the screen', async () => {
  const { display } = somebody(new DisplayMonster(), { type: ESpriteType.Monster, id: 5 });
  display.initHitArea('-40#-90#80#90');
  display.setActorScale();
  display.updateHpCom(0.5);
  const bar = display.getCom(0) as ComBattleHp;
  expect([bar.visible, bar.scaleX, bar.y]).toEqual([true, 1, -51]);
  expect(bar.findNode('lblName')).toMatchObject({ text: '' });
  display.setAimed(true);
  expect(bar.findNode('lblName')).toMatchObject({ text: '红钳蟹 Lv.10' });
  await pass(4000);
  display.updateHpCom(0.4);
  await pass(4000);
  expect(bar.visible).toBe(true);
  await pass(1100);
  expect(bar.visible).toBe(false);
  display.updateHpCom(0);
  expect(bar.visible).toBe(false);
  expect(() => display.addActorCom(() => new Node())).toThrow('必须设置类型！！');
  display.clear();
  expect(bar.destroyed).toBe(true);
});

test('where all fight, who belongs to another captain stands on red', () => {
  const ground = new Node();
  Object.assign(MapFacade.it, { effectBLayer: ground });
  vi.spyOn(cast, 'heroes').mockReturnValue([{ camp: 1 }] as ReturnType<typeof cast.heroes>);
  const ringsIn = (strategy: EAtkStrategy, camp: number) => {
    const scene = { ref: { strategy } } as ISprite['scene'];
    const { display } = somebody(new DisplayPlayer(), { scene, camp, selfActor: camp === 1, isDead: () => false });
    display.update();
    const { length } = ground.nodes;
    display.clear();
    return length;
  };
  const { All, Peace } = EAtkStrategy;
  expect([ringsIn(All, 2), ringsIn(All, 1), ringsIn(Peace, 2)]).toEqual([1, 0, 0]);
  expect(ground.nodes).toEqual([]);
});

test('an effect goes back to its pool at its end, without its file, and with the body that it hangs on', async () => {
  const done = vi.fn();
  const pooled = () => ObjPool.it.census().find(([name]) => name === 'Part')?.[1] ?? 0;
  const layer = stage.addChild(new Node());
  expect(Part.create().oncePlay(1, done)).toBeNull();
  expect(PartMgr.it.size).toBe(0);
  Part.create().addTo(layer).setAni('lost.sk').oncePlay(1, done);
  Part.create().addTo(layer).setAni('spark.sk').oncePlay(1, done);
  await pass(patience);
  expect([done.mock.calls.length, pooled(), PartMgr.it.size]).toEqual([2, 2, 0]);

  const part = Part.create().addTo(layer).setAni('spark.sk').loopPlay();
  const held = part.hold();
  layer.destroy();
  expect([part.destroyed, pooled()]).toEqual([false, 2]);
  const next = Part.create().addTo(stage).setAni('spark.sk').loopPlay();
  expect(next).toBe(part);
  held.recycle(); // of its former life
  await pass(50);
  expect(next.parent).toBe(stage);
  PartMgr.it.recycle(next);
  PartMgr.it.recycle(next);
  await pass();
  expect([next.parent, pooled()]).toEqual([null, 2]);
});

test('effects rest while a fight is halted', async () => {
  const part = Part.create().addTo(stage).setAni('spark.sk').loopPlay();
  await pass(50);
  const skeleton = part.nodes[0] as Skeleton;
  AppFacade.dsp.send(NotifyName.BattlePause);
  expect(skeleton.isPlaying).toBe(false);
  AppFacade.dsp.send(NotifyName.BattleResume);
  expect(skeleton.isPlaying).toBe(true);
});

test.each([
  [[0], '+0', 'zhandouzi_0'],
  [[250.7], '+250', 'zhandouzi_0'],
  [[-12345.6], '-12345', 'zhandouzi_1'],
  [[-99, true], '-99', 'zhandouzi_2'],
  [[-99, true, '免疫'], '免疫', 'zhandouzi_3'],
  [[0, false, 'EXP5', true], 'EXP5', 'zhandouzi_4'],
] as const)('the number of %j', (hit, text, font) => {
  expect(styleOf(...(hit as unknown as Parameters<typeof styleOf>))).toEqual({ text, font });
});

test('numbers are used again, near each other, and a layer that has gone takes only its own', async () => {
  const layer = stage.addChild(new Node());
  const numbers = HurtNumManager.it;
  for (let count = 0; count < 20; count++) numbers.showDamageNum(-5, 100, 50, false, '', layer);
  const places = layer.nodes.map(({ x }) => x);
  expect(Math.min(...places)).toBeGreaterThanOrEqual(88);
  expect(Math.max(...places)).toBeLessThanOrEqual(112);
  const [first] = layer.nodes;
  await pass(950);
  expect([numbers.count, layer.nodes.length]).toEqual([0, 0]);
  numbers.showDamageNum(-5, 100, 50, false, '', null);
  expect(numbers.count).toBe(0);
  numbers.showDamageNum(-5, 100, 50, true, '', layer, false);
  expect([layer.nodes.length, layer.nodes[0].x, first.destroyed]).toEqual([1, 100, false]);
  layer.destroy();
  await pass(1100);
  expect(numbers.count).toBe(0);
  numbers.showDamageNum(-5, 0, 0, false, '', stage);
  expect(numbers.count).toBe(1);
});

test('each blow, dodge and healing in sight has a number of its own; what passes between others is told quietly', async () => {
  const layer = stage.addChild(new Node());
  MapFacade.it.topLayer = layer;
  const inSight = vi.spyOn(MapFacade.it, 'inMapWindow').mockReturnValue(true);
  const fighter = (type: ESpriteType, selfActor = false) =>
    ({ type, selfActor, x: 100, hurtPosX: 100, hurtPosY: 300, isBoss: false }) as unknown as Sprite;
  const [leader, mate, guest, crab] = [fighter(1, true), fighter(1, true), fighter(1), fighter(2)];
  for (const loss of [-30, -12, -8]) showHurt(crab, loss, false, '', mate);
  showHurt(crab, -90, true, '', leader);
  showHurt(crab, -50, false, '', guest);
  for (const each of [leader, mate, guest]) showHurt(each, -7, false, '', crab);
  showHurt(mate, 0, false, '闪避', crab);
  showHurt(mate, 25);
  const shown = layer.nodes.map(node => node.nodes[0] as BitmapLabel);
  expect(shown.map(({ text }) => text)).toEqual(
    ['-30', '-12', '-8', '-90', '-50', '-7', '-7', '-7', '闪避', '+25'], // in the order of the fight
  );
  expect(shown.filter(({ alpha }) => alpha < 1).map(({ text }) => text)).toEqual(['-50', '-7']);
  inSight.mockReturnValue(false);
  showHurt(crab, -1, false, '', mate);
  expect(layer.nodes.length).toBe(10);
  await pass(1000);
  expect(layer.nodes.length).toBe(0);
});

test('under a window one is told who of the crew falls on the islands', () => {
  const told = vi.spyOn(UIUtil, 'showTips').mockImplementation(() => {});
  const hero = { type: ESpriteType.Actor, id: 1, selfActor: true, isFb: false, display: null } as unknown as Sprite;
  const falls = (fnId: EFnId, who = hero) => {
    vi.spyOn(ViewMgr.it, 'getTop').mockReturnValue({ fnId } as BaseMediator);
    told.mockClear();
    showDeath(who, null);
    return told.mock.calls.length;
  };
  const guest = { ...hero, selfActor: false } as Sprite;
  expect([falls(EFnId.Bag), falls(EFnId.Bag, guest), falls(EFnId.MainCity)]).toEqual([1, 0, 0]);
});

test('time holds its breath when a boss falls, but never for a player who wants to go on', async () => {
  const boss = { type: ESpriteType.Monster, id: 5 } as unknown as Sprite;
  vi.spyOn(BattleMusic.it, 'result').mockReturnValue();
  vi.spyOn(cast, 'heroes').mockReturnValue([]);
  BossMoment.it.fall(boss);
  expect(clock.pace).toBeLessThan(0.5);
  await pass(1500);
  expect(clock.pace).toBe(1);
  BossMoment.it.fall(boss);
  AppFacade.it.eventAll(NotifyName.StartJoystickAngle);
  expect(clock.pace).toBe(1);
});

test('a warning waits, fills up and is gone', async () => {
  const warning = CircleWarning.createUI().setRadius(80).setPos(5, 6, stage).playAni(1000, 500);
  const fill = warning.children[1];
  await pass(450);
  expect([warning.visible, fill.visible, warning.zOrder]).toEqual([true, false, -1]);
  await pass(550);
  expect(fill.scale.x).toBeGreaterThan(0.4);
  expect(fill.scale.x).toBeLessThan(0.6);
  await pass(600);
  expect(warning.destroyed).toBe(true);
});

function traveller() {
  const { display } = somebody(new DisplayActor());
  return { display, sprite: { display, x: 0, y: 0, isDead: () => false } as unknown as ISprite };
}

test('the living crew leaps when a boss has fallen, and stands again', async () => {
  const [one, other] = [traveller(), traveller()];
  vi.spyOn(cast, 'heroes').mockReturnValue([one.sprite, { ...other.sprite, isDead: () => true }] as never);
  cheer();
  const heights = () => [one, other].map(({ display }) => Math.round(display.body.y));
  await pass(140);
  expect(heights()).toEqual([-34, 0]);
  await pass(1000);
  expect(heights()).toEqual([0, 0]);
});

test('a traveller vanishes in a light and appears in another', async () => {
  const { display, sprite } = traveller();
  const layer = stage.addChild(new Node());
  MapFacade.it.topLayer = layer;
  const seen = async (ms: number) => {
    await pass(ms);
    return display.visible;
  };
  TransAni.outAni(sprite);
  expect([await seen(100), await seen(200)]).toEqual([true, false]);
  TransAni.enterAni(sprite);
  expect([await seen(600), await seen(200), layer.nodes.length]).toEqual([false, true, 0]);
  TransAni.outAni(sprite);
  await pass(50);
  TransAni.enterAni(sprite); // he turns round
  expect(await seen(1000)).toBe(true);
});

test('he appears also without a light', async () => {
  serveFiles({});
  const { display, sprite } = traveller();
  MapFacade.it.topLayer = stage.addChild(new Node());
  display.visible = false;
  TransAni.enterAni(sprite);
  await pass(patience);
  expect([display.visible, MapFacade.it.topLayer.nodes.length]).toEqual([true, 0]);
  MapFacade.it.topLayer = null;
  TransAni.outAni(sprite);
  expect(display.visible).toBe(false);
});
