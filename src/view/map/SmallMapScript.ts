import { ENpcType } from '#combat/enums';
import { Image } from '#engine/controls/Image';
import type { Node } from '#engine/Node';
import { Label } from '#engine/text/Label';
import { NotifyName } from '#frame/names/NotifyName';
import { MonsterRefMgr } from '#frame/tables/MonsterRefMgr';
import { SMediator } from '#frame/window/SMediator';
import type { mui } from '#mui';
import type { Point } from '#world/map/MapData';
import { MapModel } from '#world/map/MapModel';
import { SceneRefMgr } from '#world/scene/SceneRefMgr';
import { waysOut } from './waysOut';

/** The size of a map's picture beside the map. */
const scale = 0.14;
const bossSpawn = 2;
/** Marks and their names are so much larger on the whole map, where they are read and tapped. */
const wholeMark = 1.35;
const [exit, bossMark] = ['Trans', 'Boss'];
const bossColour = '#ffb3a3';

interface Spot {
  mapIndex: number;
  posX: number;
  posY: number;
}

/** By the number of the mark on the map. */
type Marks = { get(index: string): Point | null } | null;

/**
 * Marks the ways out and the bosses on a scene's picture. The node's data is the scene. On the whole map a tap on a way out
 * says where it leads, and one on a boss shows him.
 */
export class SmallMapScript extends SMediator<mui.ui.miniMap.scene.SmallMapUI> {
  static override readonly NAME = '#SmallMapScript';
  private drawings = 0;
  /** Marks don't grow with the picture. */
  private markScale = 1;
  private isWhole = false;

  /** Shows the picture larger than it is. */
  enlarge(scale: number) {
    const { imgMap } = this.view;
    this.markScale = wholeMark / scale;
    this.isWhole = true;
    imgMap.scale.set(scale);
    for (const mark of imgMap.nodes) {
      mark.scale.set(this.markScale);
      mark.mouseEnabled = mark.name === exit || mark.name === bossMark;
    }
  }

  flush() {
    void this.draw(Number(this.view.dataSource), ++this.drawings);
  }

  override onRemove() {
    this.drawings++;
  }

  private async draw(sceneId: number, drawing: number) {
    const { imgMap, imgMy } = this.view;
    for (const child of imgMap.nodes) if (child.name === exit || child.name === bossMark) child.destroy();
    imgMy.zOrder = 3;
    const ref = SceneRefMgr.it.getSceneRef(sceneId);
    const map = ref?.monsterPosition === 1 ? SceneRefMgr.it.getMapRef(ref.mapId) : null;
    const data = map && (await MapModel.it.getMapData(map.name).catch(() => null));
    if (drawing !== this.drawings) return;
    this.markExits(sceneId, data?.npcPosMap ?? null);
    this.markBosses(sceneId, data?.monsterPosMap ?? null);
  }

  private markExits(sceneId: number, marks: Marks) {
    for (const npc of SceneRefMgr.it.getNpcRefs(sceneId)) {
      if (npc.type !== ENpcType.Transfer && npc.type !== ENpcType.DirectTrans) continue;
      const mark = this.mark(exit, 'ui/map/dt_03_02.png', 2, npc, marks);
      mark.mouseEnabled = this.isWhole;
      mark.on('click', () => waysOut.tell(npc.refId));
      if (!npc.showName) continue;
      const name = nameLabel(npc.showName);
      mark.addChild(name);
      const isAtEdge = mark.x + mark.width / 2 + name.width > this.view.imgMap.width;
      name.position.set(isAtEdge ? -name.width : mark.width, name.height / 2);
    }
  }

  private markBosses(sceneId: number, marks: Marks) {
    for (const id of SceneRefMgr.it.getRefreshRefIds(sceneId)) {
      const spawn = SceneRefMgr.it.getRefreshRef(id);
      if (spawn?.type !== bossSpawn) continue;
      const { posX, posY, monsterId } = spawn;
      const mark = this.mark(bossMark, 'ui/map/dt_03_01.png', 1, spawn, marks);
      mark.mouseEnabled = this.isWhole;
      mark.on('click', () =>
        this.sendNotification(NotifyName.MapGuideStart, [`${sceneId}#${posX}#${posY}`, monsterId]),
      );
      const name = nameLabel(MonsterRefMgr.it.getMonsterRef(monsterId)?.name ?? '', bossColour);
      mark.addChild(name);
      name.position.set((mark.width - name.width) / 2 - 2, 48);
    }
  }

  private mark(name: string, skin: string, zOrder: number, { mapIndex, posX, posY }: Spot, marks: Marks): Node {
    const { x, y } = marks?.get(String(mapIndex)) ?? { x: posX, y: posY };
    const image = new Image();
    Object.assign(image, {
      name,
      skin,
      width: 44,
      height: 44,
      anchorX: 0.5,
      anchorY: 0.5,
      zOrder,
      mouseEnabled: false,
    });
    image.position.set(x * scale, y * scale);
    image.scale.set(this.markScale);
    return this.view.imgMap.addChild(image);
  }
}

const nameLabel = (text: string, color = '#ffffff'): Label =>
  Object.assign(new Label(), { text, fontSize: 20, color, stroke: 5, strokeColor: '#00233f' });
