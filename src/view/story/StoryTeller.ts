import type { TaskVO } from '#activity/task/TaskVO';
import type { TaskMainRef } from '#activity/task/taskRefs';
import type { IDisplay } from '#combat/displays';
import { clock } from '#engine/clock';
import type { Node } from '#engine/Node';
import { EFnId } from '#frame/enums/EFnId';
import { SoundMgr } from '#frame/sound/SoundMgr';
import { tran } from '#frame/texts/translate';
import { ViewMgr } from '#frame/window/ViewMgr';
import { single } from '#mvc/instances';
import { GuideMgr } from '#player/guide/GuideMgr';
import { Surprises } from '#player/popup/Surprises';
import { net } from '#protocol';
import { cast } from '#world/cast';
import { MapFacade } from '#world/facade/MapFacade';
import { SceneMgr } from '#world/scene/SceneMgr';
import { TipsMgr } from '../tips/TipsMgr';
import { type Speaker, Speech } from './Speech';

/** How often it looks whether he who has something to say is near, and how near that is; ms and pixels. */
const interval = 250;
const earshot = { x: 300, y: 230 };

/** Heroes who have stayed on the ship let another one speak. */
function findSpeaker(id: number): Speaker | null {
  const npc = SceneMgr.it.findNpc(id);
  if (npc) return ofNode(npc);
  const hero = cast.heroOf(id) ?? cast.heroes()[0];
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

/** Tells the story behind the main task, once when it comes. Who stands on an island waits until the crew is near. */
export class StoryTeller {
  private untold: TaskMainRef | null = null;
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
    return speaker?.isThere && isNear(speaker) ? speaker : null;
  }

  hear(task: TaskVO<TaskMainRef> | null) {
    const ref = task?.getRef();
    if (task?.state !== net.TaskState.Accepted) this.untold = null;
    else if (ref && ref.refId !== this.heard) {
      this.heard = ref.refId;
      this.untold = ref.desc ? ref : null;
    }
    if (this.untold) clock.loop(interval, this, this.tell);
    else clock.clear(this, this.tell);
  }

  /** The next player begins his own story. */
  end() {
    clock.clearAll(this);
    this.speech?.leave();
    this.untold = null;
    this.heard = 0;
  }

  /** Neither behind a window nor into the tutorial's words. */
  private tell() {
    const { untold } = this;
    const { it } = MapFacade;
    if (!untold) return clock.clear(this, this.tell);
    if (ViewMgr.it.getTop()?.fnId !== EFnId.MainCity || ViewMgr.it.has('LoginMain')) return;
    if (Surprises.it.isShown('opening') || GuideMgr.it.isRunning() || TipsMgr.it.tellsPlace || it.mapMoving) return;
    const speaker = this.findSpeaker();
    if (!speaker || !it.topLayer) return;
    this.untold = null;
    this.speech?.leave();
    this.speech = it.topLayer.addChild(new Speech(speaker, tran(untold.desc)));
    SoundMgr.it.playSound('tip');
  }
}

const isNear = ({ x, y }: Speaker) => MapFacade.it.isNearActorPoint(x, y, earshot.x, earshot.y);
