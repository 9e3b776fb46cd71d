import { EDirection } from '#combat/enums';
import { getDirection } from '#combat/rules/geometry';
import { Skeleton } from '#engine/animation/Skeleton';
import { Node } from '#engine/Node';
import { AniMgr } from '#frame/animation/AniMgr';
import { openWindow } from '#frame/window/openWindow';
import { ViewMgr } from '#frame/window/ViewMgr';

const owner = 'SceneShip';
const path = 'spine/map/chuan.sk';

/** Its picture for each direction; the right side is the left one in a mirror. */
const pictures: Readonly<Record<EDirection, [animation: string, scaleX: number]>> = {
  [EDirection.Down]: ['xia', 1],
  [EDirection.LeftDown]: ['zuoxia', 1],
  [EDirection.Left]: ['zuozhong', 1],
  [EDirection.LeftUp]: ['zuoshang', 1],
  [EDirection.Up]: ['shang', 1],
  [EDirection.RightUp]: ['zuoshang', -1],
  [EDirection.Right]: ['zuozhong', -1],
  [EDirection.RightDown]: ['zuoxia', -1],
};

/** The ship that carries the squad over the sea. While it sails a caption says so. */
export class SceneShip extends Node {
  private ske: Skeleton | null = null;
  private playing = '';

  protected override onShow() {
    if (this.ske) return;
    this.ske = this.addChild(new Skeleton());
    AniMgr.it.loadSpine(this.ske, path, () => this.playName('zuozhong'), owner);
    openWindow('SceneSailing');
  }

  setXYD(x: number, y: number, dir = 0) {
    this.position.set(x, y);
    this.zOrder = y;
    this.setDirection(dir);
  }

  setDirection(dir: number) {
    const [animation, scaleX] = pictures[getDirection(dir)];
    this.ske?.scale.set(scaleX, 1);
    this.playName(animation);
  }

  playName(name: string) {
    if (!this.ske?.ready || name === this.playing) return;
    this.playing = name;
    this.ske.play(name);
  }

  protected override onDestroy() {
    AniMgr.it.removeNoUseAnis(owner);
    ViewMgr.it.popByName('SceneSailing');
  }
}
