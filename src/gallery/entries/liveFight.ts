import { EActorState } from '#combat/enums';
import { SpriteFactory } from '#combat/SpriteFactory';
import { clock } from '#engine/clock';
import type { Panel } from '#engine/controls/Panel';
import { Node } from '#engine/Node';
import type { Stage } from '#engine/Stage';
import { EAttrType } from '#frame/enums/EAttrType';
import { services } from '#frame/services';
import { SceneTick } from '#frame/settings/ClientConst';
import { addViews } from '#frame/start/registry';
import { GeneralRefMgr } from '#frame/tables/GeneralRefMgr';
import { MonsterRefMgr } from '#frame/tables/MonsterRefMgr';
import { GeneralVO } from '#hero/general/GeneralVO';
import { InsProxy } from '#instance/ins/InsProxy';
import { MapFacade } from '#world/facade/MapFacade';
import { MapGroupData } from '#world/path/MapGroupData';
import { Scene } from '#world/scene/Scene';
import { ScenePos } from '#world/scene/ScenePos';
import { whereabouts } from '#world/scene/whereabouts';
import { hero as reference, starFor } from '../../../content/balance/balance';
import items from '../../../content/tables/ids/ItemRef.json';
import monsters from '../../../content/tables/ids/MonsterRef.json';
import type { Entry } from '../bareStage';
import { openMain } from '../sampleGame';

/** The upper left corner of the screen on the maps of arenas, and the middle of the fight. */
const [left, top] = [408, 384];
const middle = { x: left + 360, y: top + 700 };
const sceneId = 2;
const cells = 80;

/** Where heroes begin, around the middle. */
const formation = [
  [0, 0],
  [-110, 40],
  [110, 40],
  [-60, 150],
  [70, 150],
];

/**
 * A fight that fights itself, to judge skills and how blows feel:
 * `?entry=fight: live&heroes=beilu,luosha&monsters=boss/xiewang/10,xie/10,xie/10`; with `&target` all heroes shine
 */
export const liveFight: Entry = {
  name: 'fight: live',
  async show(stage: Stage) {
    const query = new URLSearchParams(location.search);
    const listOf = (name: string, usual: string) => (query.get(name) ?? usual).split(',').filter(Boolean);
    const ground = await openMain(stage, left, top, 91);
    addViews((await import('#view/battle/views')).default);
    const world = ground.parent!;
    const panel = world.parent as Panel;
    const [below, above, numbers] = [0, 1, 2].map(() => world.addChild(new Node()));
    world.setChildIndex(below, world.getChildIndex(ground));
    MapFacade.it.init(panel, below, ground, above, below, above, numbers);
    MapFacade.it.initActorPoint(middle.x, middle.y);
    const cell = { s: sceneId, b: 0, r: 0, a: 0, g: 1 };
    const field = Array.from({ length: cells }, () => Array.from({ length: cells }, () => ({ ...cell })));
    MapGroupData.it.initData(sceneId, field, cells, cells);
    const scene = new Scene(sceneId);
    whereabouts.sceneMap.set(sceneId, scene);
    whereabouts.curScene = sceneId;

    const foes = listOf('monsters', 'boss/xiewang/10,xie/10,xie/10,xie/10,zhangyu/12,zhangyu/12');
    const level = Math.max(...foes.map(name => Number(name.split('/').at(-1))));
    const place = (sprite: ReturnType<typeof SpriteFactory.createMonster>, x: number, y: number) => {
      sprite.birthPos = new ScenePos(x, y);
      sprite.setPos(x, y);
      sprite.changeState(EActorState.Idle);
      sprite.enterScene(scene);
      sprite.addToMap();
      sprite.setActorScale();
      sprite.changeVisible();
    };
    const { attack, hp } = reference(level);
    listOf('heroes', 'beilu,luosha,tiemao,xingzhi,guoguo').forEach((name, index) => {
      const general = new GeneralVO(items[`hero/${name}` as keyof typeof items]);
      general.attr.set(EAttrType.attack, attack);
      general.attr.set(EAttrType.hp, hp);
      Object.assign(general, { level, star: starFor(level) });
      general.skillIds = GeneralRefMgr.it.getGeneralRef(general.generalId)!.skill.split('#').map(Number);
      const [x, y] = formation[index % formation.length];
      place(SpriteFactory.createActor(services.player.playerId(), general) as never, middle.x + x, middle.y + y);
    });
    foes.forEach((name, index) => {
      const ref = MonsterRefMgr.it.getMonsterRef(monsters[name as keyof typeof monsters])!;
      const way = -Math.PI / 2 + (index % 2 ? 1 : -1) * Math.ceil(index / 2) * 0.55;
      place(
        SpriteFactory.createMonster(ref, null),
        middle.x + Math.cos(way) * 250,
        middle.y - 60 + Math.sin(way) * 260,
      );
    });
    if (query.has('target')) InsProxy.re.setIAtkTarget(services.player.playerId());
    scene.startFrameUpdate();
    for (let layer = 0; layer < 4; layer++) scene.resetMapPartition();
    clock.loop(SceneTick, scene, scene.tick);
  },
};
