import { Skeleton } from '#engine/animation/Skeleton';
import { AniMgr } from '#frame/animation/AniMgr';
import { battleOwner } from './battleOwner';

const files = { own: 'jiaoxia', leader: 'duizhang', rival: 'dijiaoxia', boss: 'bossjiaoxia' };

/** Lies on the ground under somebody who fights, and tells whose side he is on. */
export class FootRing extends Skeleton {
  constructor(kind: keyof typeof files) {
    super();
    const path = `spine/buff/${files[kind]}.sk`;
    this.mouseEnabled = false;
    AniMgr.it.saveSpine2Mediator(path, battleOwner);
    this.load(path);
  }
}
