import { FrameAnimation, frameFiles } from '#engine/animation/FrameAnimation';
import { files } from '#engine/load/files';
import { single } from '#mvc/instances';
import { Dictionary } from '../containers/Dictionary';

/** Frame animations of figures on the map: which file each of them shows, so that unused files can go. */
export class RoleAniMgr {
  private readonly shown = new Dictionary<FrameAnimation[]>();

  static get it(): RoleAniMgr {
    return single(RoleAniMgr);
  }

  create(name: string, suffix: string, loop = true): FrameAnimation {
    const animation = new FrameAnimation();
    this.refresh(animation, name, suffix, loop);
    return animation;
  }

  /** Shows another file from its first picture; the same one again only with `replay`. */
  refresh(animation: FrameAnimation, name: string, suffix: string, loop = true, replay = true) {
    if (!name) return;
    const url = `ani/${name}${suffix}.ani`;
    if (animation.url !== url) {
      this.clearAni(animation);
      animation.load(url);
      this.shown.set2Arr(url, animation);
    } else if (!replay) return;
    animation.play(0, loop);
  }

  clearAni(animation: FrameAnimation) {
    const users = this.shown.get(animation.url);
    if (users)
      this.shown.set(
        animation.url,
        users.filter(each => each !== animation),
      );
    animation.load('');
  }

  removeNoUseAnis() {
    this.shown.each((users, url) => {
      if (users.some(animation => !animation.destroyed)) return;
      frameFiles.drop(url);
      this.shown.remove(url);
    });
  }

  /** Drops what has not arrived yet. */
  cancelLoadAni() {
    for (const url of this.shown.keys) files.withdraw(url);
  }
}
