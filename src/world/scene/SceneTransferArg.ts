import { StrUtil } from '#frame/util/StrUtil';
import { SceneProxy } from './SceneProxy';
import { SceneRefMgr } from './SceneRefMgr';
import type { SceneRef, SceneTransferRef } from './sceneRefs';
import { whereabouts } from './whereabouts';

interface Point {
  x: number;
  y: number;
}

/** One journey of the squad. The builders whose names begin with arg also make it the pending one of the scene proxy. */
export class SceneTransferArg {
  /** With exit, glide and arrival. */
  isAni = true;
  readonly fromSceneId = whereabouts.curScene;
  private scenes: SceneRef[] | null = null;

  constructor(
    readonly toSceneId: number,
    /** In the world. */
    readonly toPoint: Readonly<Point>,
  ) {}

  static argSceneId(sceneId: number, mapPos?: string): SceneTransferArg {
    const transfer = new SceneTransferArg(sceneId, SceneTransferArg.mapPos2worldPos(sceneId, mapPos));
    SceneProxy.re.transfer = transfer;
    return transfer;
  }

  static argTransferRef({ sceneId, pos }: SceneTransferRef): SceneTransferArg {
    return SceneTransferArg.argSceneId(sceneId, pos);
  }

  static argSceneGroup(group: number): SceneTransferArg {
    return SceneTransferArg.argSceneId(SceneRefMgr.it.getSceneGroupRef(group)?.initScene ?? 0);
  }

  static argBackCity(): SceneTransferArg {
    return SceneTransferArg.argSceneId(SceneProxy.re.enterSceneId);
  }

  /** "x_y" or "x#y", in the pixels of the scene's map; its birth place if none is given. */
  static toMapPos(sceneId: number, mapPos?: string): Point {
    const text = mapPos || SceneRefMgr.it.getSceneRef(sceneId)?.birthPos || '0_0';
    const [x, y] = StrUtil.split2Int(text, text.includes('_') ? '_' : '#');
    return { x, y };
  }

  static mapPos2worldPos(sceneId: number, mapPos?: string): Point {
    const [left, top] = StrUtil.split2Int(SceneRefMgr.it.getSceneRef(sceneId)?.splice || '0_0', '_');
    const { x, y } = SceneTransferArg.toMapPos(sceneId, mapPos);
    return { x: left + x, y: top + y };
  }

  get sameSceneGroup(): boolean {
    return SceneRefMgr.it.isSameGroup(this.fromSceneId, this.toSceneId);
  }

  get toSceneRef(): SceneRef | null {
    return SceneRefMgr.it.getSceneRef(this.toSceneId);
  }

  get toSceneGroup(): number {
    return this.toSceneRef?.group ?? 0;
  }

  get sameGroupScenes(): readonly SceneRef[] {
    this.scenes ??= SceneRefMgr.it.getSceneRefs(this.toSceneGroup);
    return this.scenes;
  }

  toString(): string {
    return `[f:${this.fromSceneId} t:${this.toSceneId} tx:${this.toPoint.x} ty:${this.toPoint.y} ]`;
  }
}
