import { vi } from 'vitest';
import { clock } from '#engine/clock';
import { Node } from '#engine/Node';
import { freshStage } from '#engine/testing';
import { AppFacade } from '#frame/AppFacade';
import { EAttrType } from '#frame/enums/EAttrType';
import { SysLog } from '#frame/log/loggers';
import { services } from '#frame/services';
import { SceneTick } from '#frame/settings/ClientConst';
import { SettingProxy } from '#frame/sound/SettingProxy';
import { MonsterRefMgr } from '#frame/tables/MonsterRefMgr';
import { RefLoader } from '#frame/tables/RefLoader';
import type { Row, TableName } from '#frame/tables/TableRows';
import { CommonProxy } from '#frame/values/CommonProxy';
import { GeneralVO } from '#hero/general/GeneralVO';
import { resetInstances } from '#mvc/instances';
import { BoxProxy } from '#world/box/BoxProxy';
import { MapFacade } from '#world/facade/MapFacade';
import { MapGroupData } from '#world/path/MapGroupData';
import { Scene } from '#world/scene/Scene';
import { ScenePos } from '#world/scene/ScenePos';
import { SceneProxy } from '#world/scene/SceneProxy';
import { whereabouts } from '#world/scene/whereabouts';
import { drawWorld } from '#world/testing';
import type { Sprite } from './actor/Sprite';
import { EActorState } from './enums';
import { SpriteFactory } from './SpriteFactory';

type Tables = { readonly [N in TableName]?: readonly Partial<Row<N>>[] };
type Strength = { [A in keyof typeof EAttrType]?: number };

const player = 1234;
const cells = 64;
/** Of the field, where the squad stands; pixels. */
export const middle = (cells * 32) / 2;

/** A field of 64 by 64 cells for fights without a screen: time passes with the clock. `#` in its map is a wall. */
export class Battlefield {
  readonly scene: Scene;

  constructor(
    private readonly tables: Tables,
    wallAt: (column: number, row: number) => boolean = () => false,
  ) {
    freshStage();
    resetInstances();
    whereabouts.clear();
    SysLog.level = 'silent';
    RefLoader.it.put(tables as never);
    const { GlobalRef = [], SceneLootRef = [] } = tables;
    drawWorld([{ sceneId: 1, group: 1, map: ['....'] }], {
      GlobalRef: [...GlobalRef],
      SceneLootRef: [...SceneLootRef],
    });
    for (const type of [CommonProxy, SceneProxy, BoxProxy, SettingProxy])
      AppFacade.it.registerProxy(new type(type.NAME));
    vi.spyOn(services.player, 'playerId').mockReturnValue(player);
    const ground = Array.from({ length: cells }, (_, column) =>
      Array.from({ length: cells }, (__, row) => ({ s: 1, b: wallAt(column, row) ? 2 : 0, r: 0, a: 0, g: 1 })),
    );
    MapGroupData.it.initData(1, ground, cells, cells);
    MapFacade.it.initActorPoint(middle, middle);
    const [below, above] = [new Node(), new Node()];
    Object.assign(MapFacade.it, { objLayer: below, effectBLayer: below, effectLayer: above, topLayer: above });
    this.scene = new Scene(1);
    this.scene.ref.strategy = 0;
    whereabouts.sceneMap.set(1, this.scene);
    whereabouts.curScene = 1;
  }

  /** Everybody lives from now on; who stands on the field already is found at once. */
  begin() {
    this.scene.startFrameUpdate();
    for (let layer = 0; layer < 4; layer++) this.scene.resetMapPartition();
    clock.loop(SceneTick, this.scene, this.scene.tick);
  }

  /** One of ours, or of another player. */
  hero(generalId: number, strength: Strength, x = middle, y = middle, owner = player) {
    const general = new GeneralVO(generalId);
    for (const [name, value] of Object.entries(strength))
      general.attr.set(EAttrType[name as keyof Strength], value ?? 0);
    const skills = String(this.tables.GeneralRef?.find(({ refId }) => refId === generalId)?.skill || '');
    general.skillIds = skills.split('#').filter(Boolean).map(Number);
    return this.place(SpriteFactory.createActor(owner, general)!, x, y);
  }

  monster(refId: number, x = middle, y = middle) {
    return this.place(SpriteFactory.createMonster(MonsterRefMgr.it.getMonsterRef(refId)!, null), x, y);
  }

  /** A tree to fell or a rock to mine. */
  find(refId: number, x = middle, y = middle) {
    const loot = SpriteFactory.createLoot(refId, new ScenePos(x, y), 0)!;
    loot.objSprite = new Node();
    this.place(loot, x, y);
    loot.changeVisible();
    return loot;
  }

  private place<S extends Sprite>(sprite: S, x: number, y: number): S {
    sprite.birthPos = new ScenePos(x, y);
    sprite.setPos(x, y);
    sprite.changeState(EActorState.Idle);
    sprite.enterScene(this.scene);
    sprite.addToMap();
    return sprite;
  }
}
