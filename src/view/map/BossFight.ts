import { ActorManager } from '#combat/ActorManager';
import type { Sprite } from '#combat/actor/Sprite';
import { EInsType, ESpriteType } from '#combat/enums';
import { SceneFactory } from '#combat/SceneFactory';
import { clock } from '#engine/clock';
import type { Node } from '#engine/Node';
import { CellPixel, Second } from '#frame/settings/ClientConst';
import { UIUtil } from '#frame/ui/UIUtil';
import { cellOf } from '#frame/util/geometry';
import { TimeUtil } from '#frame/util/TimeUtil';
import { openWindow } from '#frame/window/openWindow';
import { InsRefMgr } from '#instance/ins/InsRefMgr';
import { GoodsUtils } from '#items/item/GoodsUtils';
import { ItemFactory } from '#items/item/ItemFactory';
import { mui } from '#mui';
import type { net } from '#protocol';
import { cast } from '#world/cast';
import { MapFacade } from '#world/facade/MapFacade';
import { SceneFence } from '#world/path/SceneFence';
import type { Scene } from '#world/scene/Scene';
import { SceneMgr } from '#world/scene/SceneMgr';
import { ScenePos } from '#world/scene/ScenePos';
import { InsTimeScript } from '../instance/panels/InsTimeScript';

/** Of the ring, in cells; it is drawn for a radius of 100 pixels. */
const FenceRadius = 20;
const drawnRadius = 100;
const timeTop = 250;
/** After the end of the time, in ms: the server's verdict may have been lost with the line. */
const patience = 5 * Second;

/** Whoever can be told to get out of the way. */
interface Resting {
  setHideAndStop(flag: boolean): void;
}

/**
 * A fight on the islands against whoever guards somebody there. All others step aside meanwhile, nobody leaves the ring,
 * and the server says how it ended.
 */
export class BossFight {
  private scene: Scene | null = null;
  private resting: Resting[] = [];
  private ring: Node | null = null;
  private time: mui.ui.ins.InsTimeUI | null = null;

  constructor(private readonly screen: () => Node) {}

  get isOn(): boolean {
    return !!this.scene;
  }

  start({ refId, sprites }: Pick<net.CmdInsData, 'refId' | 'sprites'>) {
    const scene = SceneMgr.it.curSceneObj;
    if (!scene || this.scene) return;
    this.scene = scene;
    const { context } = scene;
    context.insType = EInsType.NpcUnlockBoss;
    context.startTime = TimeUtil.serverTime;
    const others = [...scene.monsters.values, ...scene.loots.values, ...scene.rebirths.values];
    const isWild = ({ type }: { type: ESpriteType }) => type === ESpriteType.Monster || type === ESpriteType.Loot;
    const wild = others.filter(each => isWild(each) && !each.isHideAndStop()) as Sprite[];
    this.resting = [...new Set(wild), ...scene.npcList];
    for (const each of this.resting) each.setHideAndStop(true);
    let boss: Sprite | null = null;
    for (const record of sprites) {
      if (record.type !== ESpriteType.Monster) continue;
      boss = SceneFactory.addInsMonster(scene, record);
      if (boss) context.npcBoss.push(boss);
    }
    if (boss) this.fenceIn(boss);
    const ref = InsRefMgr.it.getInsRef(refId);
    const limit = (ref?.time ?? 0) * Second;
    this.showTime(scene, ref?.name ?? '', limit);
    fullState(scene);
    if (limit > 0) clock.once(limit + patience, this, this.end, undefined);
  }

  private fenceIn({ x, y }: Sprite) {
    MapFacade.it.fence = new SceneFence(cellOf(x), cellOf(y), FenceRadius);
    const ring = new mui.ui.map.MapFocusUI();
    ring.position.set(x, y);
    ring.scale.set((FenceRadius * CellPixel) / drawnRadius);
    MapFacade.it.topLayer?.addChild(ring);
    this.ring = ring;
  }

  private showTime(scene: Scene, name: string, limit: number) {
    const time = new mui.ui.ins.InsTimeUI();
    this.time = time;
    this.screen().addChild(time);
    Object.assign(time, { centerX: 0, y: timeTop });
    time.lblTile.text = name;
    const script = UIUtil.regScript(time.lblTime, InsTimeScript);
    script?.flush(scene, limit);
    script?.startLeftTime();
  }

  /** Without a verdict it is lost. */
  end(push?: Partial<net.CmdInsDataBC>) {
    const { scene } = this;
    if (!scene) return;
    this.stop();
    fullState(scene);
    const rewards = ItemFactory.it.data2Items(push?.data?.rewards ?? []).sort(GoodsUtils.sortFn);
    const result = { isFb: true, ...(rewards.length && { rewards }) };
    openWindow(push?.success ? 'BattleResultWin' : 'BattleResultFail', result);
  }

  /** Everything is as before, and nobody hears of it. */
  stop() {
    const { scene } = this;
    clock.clear(this, this.end);
    if (!scene) return;
    this.scene = null;
    scene.context.insType = null;
    for (const boss of scene.context.npcBoss) ActorManager.it.recycleById(boss.getID());
    scene.context.npcBoss = [];
    for (const each of this.resting) if (!(each as Partial<Node>).destroyed) each.setHideAndStop(false);
    this.resting = [];
    MapFacade.it.fence = null;
    for (const node of [this.ring, this.time]) if (node && !node.destroyed) node.destroy();
    this.ring = this.time = null;
  }
}

/** The crew begins and ends at its best, beside the captain. */
function fullState(scene: Scene) {
  const { x, y } = MapFacade.it.actorPoint;
  MapFacade.it.actorPointInSafe = MapFacade.it.isSafeArea(x, y);
  for (const hero of cast.heroes()) {
    hero.birthPos = new ScenePos(x, y);
    if (hero.isDead()) hero.onRebirth(scene);
    else hero.initHp();
  }
}
