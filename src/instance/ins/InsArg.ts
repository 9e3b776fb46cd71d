import type { WorldBossVO } from '#pvp/worldBoss/WorldBossVO';
import { SceneRefMgr } from '#world/scene/SceneRefMgr';
import { InsRefMgr } from './InsRefMgr';
import { EFinishType, type InsLvRef, type InsRef } from './insRefs';

/** What the upper edge of a fight counts: nothing, items (1) or things to gather (2). */
export interface Counted {
  type: number;
  ids: number[];
}

/** With what an instance opens: the level, and what is particular about this fight. `ext` is for its result. */
export class InsArg<Ext = unknown> {
  /** Three seconds are counted down before the fight. */
  battleCD = false;
  /** The client notices the end, and the server judges; else the server alone says when it is over. */
  clientEnd: boolean;
  /** A fight of the arena's season, which ends as soon as the client notices. */
  arenaPre = false;
  arenaFinals = false;
  leaveConfirm = true;
  /** What a boss or a stage belongs to. */
  subActivityId = '';
  /** The boss of the world or of the guild who is fought. */
  worldBossVO: WorldBossVO | null = null;
  guildBossVO: object | null = null;
  /** Other players fight for the boss, too. */
  isNeutrality = false;
  ext?: Ext;

  constructor(
    public ref: InsLvRef,
    public insRef: InsRef,
  ) {
    this.clientEnd = insRef.finishType !== EFinishType.Server;
  }

  static argInsIdLv(insId: number, lv: number): InsArg | null {
    const row = InsRefMgr.it.getInsLvRef(insId, lv);
    return row && InsArg.argInsLvRef(row);
  }

  static argInsLvRef(row: InsLvRef): InsArg | null {
    const insRef = InsRefMgr.it.getInsRef(row.insId);
    return insRef && new InsArg(row, insRef);
  }

  noConfirm(): this {
    this.leaveConfirm = false;
    return this;
  }

  /** The server has chosen another level. */
  changeLevel(insId: number, lv: number) {
    const other = InsArg.argInsIdLv(insId, lv);
    if (other) Object.assign(this, { ref: other.ref, insRef: other.insRef });
  }

  // ---- of the tables

  get insId(): number {
    return this.ref.insId;
  }

  get insLv(): number {
    return this.ref.lv;
  }

  get insName(): string {
    return this.insRef.name;
  }

  get insType(): number {
    return this.insRef.type;
  }

  get insTimeType(): number {
    return this.insRef.timeType;
  }

  get fbFnId(): number {
    return this.insRef.fnId;
  }

  get finishType(): EFinishType {
    return this.insRef.finishType;
  }

  /** In ms; -1 without one. */
  get insTimeLimit(): number {
    return this.insRef.time > -1 ? this.insRef.time * 1000 : -1;
  }

  get resCfg(): Counted {
    const [type, ids] = this.insRef.res.split('_');
    return ids ? { type: Number(type), ids: ids.split('#').map(Number) } : { type: 0, ids: [] };
  }

  // ---- of the place

  get sceneId(): number {
    return this.ref.sceneId;
  }

  private get scene() {
    return SceneRefMgr.it.getSceneRef(this.sceneId);
  }

  get sceneMapId(): number {
    return this.scene?.mapId ?? 0;
  }

  get sceneGroupId(): number {
    return this.scene?.group ?? 0;
  }

  get bgm(): string {
    return SceneRefMgr.it.getSceneBgm(this.sceneId);
  }

  get tipsType(): number {
    return SceneRefMgr.it.getSceneGroupRef(this.sceneGroupId)?.tipsType ?? 0;
  }
}
