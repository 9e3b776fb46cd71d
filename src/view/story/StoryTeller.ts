import type { TaskVO } from '#activity/task/TaskVO';
import type { TaskMainRef } from '#activity/task/taskRefs';
import type { IDisplay } from '#combat/displays';
import { clock } from '#engine/clock';
import type { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { EFnId } from '#frame/enums/EFnId';
import { SoundMgr } from '#frame/sound/SoundMgr';
import { tran } from '#frame/texts/translate';
import { ViewMgr } from '#frame/window/ViewMgr';
import { single } from '#mvc/instances';
import { GuideMgr } from '#player/guide/GuideMgr';
import { PopUps } from '#player/popup/PopUps';
import { net } from '#protocol';
import { cast } from '#world/cast';
import { MapFacade } from '#world/facade/MapFacade';
import { SceneMgr } from '#world/scene/SceneMgr';
import { SceneRefMgr } from '#world/scene/SceneRefMgr';
import { overSigns } from '../map/overSigns';
import { TipsMgr } from '../tips/TipsMgr';
import { type Speaker, Speech } from './Speech';

/** How often it looks whether he who has something to say can be seen; ms. */
const interval = 250;
/** Where his head has to be for that: from the upper edge, from the others, and from the lower one in screens. */
const sight = { top: 340, side: 60, bottom: 0.38 };

/** Heroes who have fallen, or have stayed on the ship, let another one speak. */
function findSpeaker(id: number): Speaker | null {
  if (SceneRefMgr.it.getNpcRef(id)) {
    const npc = SceneMgr.it.findNpc(id);
    return npc && ofNode(npc); // nobody else says it before the crew has come to his island
  }
  const hero = [cast.heroOf(id), ...cast.heroes()].find(each => each && !each.isDead());
  if (!hero) return null;
  const display = () => (hero as { display?: IDisplay | null }).display;
  return {
    get x() {
      return hero.x;
    },
    get y() {
      return hero.y;
    },
    get height() {
      return -(display()?.posHead[1] ?? -130);
    },
    get isThere() {
      return !!display() && !hero.isDead();
    },
  };
}

const ofNode = (npc: Node): Speaker => ({
  get x() {
    return npc.x;
  },
  get y() {
    return npc.y;
  },
  get height() {
    return npc.height;
  },
  get isThere() {
    return !npc.destroyed && npc.visible;
  },
});

/**
 * Tells the story behind the main task, once when it comes; again when a window has opened over it. Who stands on an
 * island waits until he can be seen.
 */
export class StoryTeller {
  private untold: TaskMainRef | null = null;
  /** What is being said. */
  private told: TaskMainRef | null = null;
  private heard = 0;
  private speech: Speech | null = null;

  static get it(): StoryTeller {
    return single(StoryTeller);
  }

  /** Somebody speaks, or is about to: the tutorial lets him finish. */
  hasWord(): boolean {
    return (!!this.speech && !this.speech.destroyed) || !!this.findSpeaker();
  }

  private findSpeaker(): Speaker | null {
    const speaker = this.untold && findSpeaker(this.untold.speaker ?? 0);
    return speaker?.isThere && isSeen(speaker) ? speaker : null;
  }

  hear(task: TaskVO<TaskMainRef> | null) {
    const ref = task?.getRef();
    if (task?.state !== net.TaskState.Accepted) this.untold = null;
    else if (ref && ref.refId !== this.heard) {
      this.heard = ref.refId;
      this.speech?.leave(); // of the task before
      this.untold = ref.desc ? ref : null;
    }
    if (this.untold) clock.loop(interval, this, this.tell);
  }

  /** The next player begins his own story. */
  end() {
    clock.clearAll(this);
    this.speech?.leave();
    this.untold = null;
    this.heard = 0;
  }

  /** Neither behind a window nor into the tutorial's words, and after what has just been gained. */
  private tell() {
    const { speech, untold } = this;
    const isCovered = ViewMgr.it.getTop()?.fnId !== EFnId.MainCity || ViewMgr.it.has('LoginMain');
    const isAway = isCovered || MapFacade.it.mapMoving; // the camera shows another place
    if (speech && !speech.destroyed) {
      if (isAway && !speech.isRead) this.untold ??= this.told;
      if (isAway) speech.leave();
      return;
    }
    if (!untold) return clock.clear(this, this.tell);
    if (isAway || PopUps.it.precede('function')) return;
    if (GuideMgr.it.isRunning() || TipsMgr.it.tellsPlace) return;
    const speaker = this.findSpeaker();
    const screen = overSigns();
    if (!speaker || !screen) return;
    this.told = untold;
    this.untold = null;
    this.speech = screen.addChild(new Speech(speaker, tran(untold.desc)));
    SoundMgr.it.playSound('tip');
  }
}

function isSeen({ x, y, height }: Speaker): boolean {
  const { topLayer } = MapFacade.it;
  if (!topLayer || topLayer.destroyed) return false; // between two maps
  const head = topLayer.toGlobal({ x, y: y - height });
  const isAcross = head.x > sight.side && head.x < stage.width - sight.side;
  return isAcross && head.y > sight.top && head.y < stage.height * (1 - sight.bottom);
}
