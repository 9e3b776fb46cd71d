import { FrameAnimation, frameFiles } from '#engine/animation/FrameAnimation';
import { Skeleton } from '#engine/animation/Skeleton';
import { skeletonTemplates } from '#engine/animation/SkeletonTemplate';
import type { Node } from '#engine/Node';
import { single } from '#mvc/instances';
import { Dictionary } from '../containers/Dictionary';
import { SysLog } from '../log/loggers';
import { PathUtil } from '../tables/PathUtil';
import { Lang } from '../texts/Lang';

type Loaded = (skeleton: Skeleton) => void;

/**
 * Animations on screens. Files stay in memory as long as a window or script that used them lives, so that the next use
 * shows at once; owners are named.
 */
export class AniMgr {
  /** Animation name -> who has used it. */
  private readonly users = new Dictionary<string[]>();
  private readonly idle = new Dictionary<FrameAnimation[]>();
  private readonly spineUsers = new Dictionary<string[]>();

  static get it(): AniMgr {
    return single(AniMgr);
  }

  // ---- frame animations

  /** Plays at once, and loops. */
  addAni(name: string, parent: Node, owner: string): FrameAnimation {
    const animation = this.createAni(name, parent, owner);
    animation.play(0, true);
    return animation;
  }

  createAni(name: string, parent: Node, owner: string): FrameAnimation {
    const url = PathUtil.getAniFile(name);
    const animation = this.idle.get(name)?.pop() ?? new FrameAnimation();
    animation.name = name;
    animation.load(url);
    if (!this.users.get(name)?.includes(owner)) {
      this.users.set2Arr(name, owner);
      void frameFiles.request(url, owner);
    }
    return parent.addChild(animation);
  }

  /** Keeps it for the next `addAni` of its name; one that went with its parent is of no use any more. */
  recycleUiAni(animation: FrameAnimation) {
    if (animation.destroyed) return;
    animation.clear();
    animation.removeSelf();
    animation.visible = true;
    this.idle.set2UniqArr(animation.name, animation);
  }

  // ---- skeletons

  addSpine(url: string, parent: Node, x = 0, y = 0, owner = '', loaded?: Loaded): Skeleton {
    const skeleton = new Skeleton();
    skeleton.position.set(x, y);
    parent.addChild(skeleton);
    this.changeSpine(skeleton, url, owner, loaded);
    return skeleton;
  }

  /** `failed` hears of a file that cannot be had. */
  loadSpine(skeleton: Skeleton, url: string, loaded?: Loaded, owner = '', failed?: () => void) {
    this.saveSpine2Mediator(url, owner);
    skeleton.load(url, success => (success ? loaded?.(skeleton) : failed?.()));
  }

  /** Does nothing, and calls nobody, when the figure shows that file already. */
  changeSpine(skeleton: Skeleton, url: string, owner = '', loaded?: Loaded, force = false): Skeleton | undefined {
    if (skeleton.url === url && !force) return undefined;
    this.loadSpine(skeleton, url, loaded, owner);
    return skeleton;
  }

  saveSpine2Mediator(url: string, owner: string) {
    if (!owner || !url || this.spineUsers.get(url)?.includes(owner)) return;
    this.spineUsers.set2Arr(url, owner);
    void skeletonTemplates.request(url, owner);
  }

  // ---- the end of an owner

  removeNoUseAnis(owner: string) {
    this.leave(this.users, owner, (name, last) => {
      frameFiles.release(PathUtil.getAniFile(name), owner);
      if (!last) return;
      for (const animation of this.idle.get(name) ?? []) animation.destroy();
      this.idle.remove(name);
      SysLog.debug(Lang.p134, name);
    });
    this.leave(this.spineUsers, owner, url => void skeletonTemplates.release(url, owner));
  }

  private leave(users: Dictionary<string[]>, owner: string, released: (name: string, last: boolean) => void) {
    users.each((owners, name) => {
      if (!owners.includes(owner)) return;
      const others = owners.filter(each => each !== owner);
      if (others.length) users.set(name, others);
      else users.remove(name);
      released(name, !others.length);
    });
  }
}
