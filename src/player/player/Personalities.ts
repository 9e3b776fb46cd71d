import { Dictionary } from '#frame/containers/Dictionary';
import { TimeUtil } from '#frame/util/TimeUtil';
import { CommonName } from '#frame/values/CommonName';
import { CommonProxy } from '#frame/values/CommonProxy';
import type { net } from '#protocol';

type Info = net.CmdPersonalityInfoVO;

/** The avatars, frames and titles that the player may wear. New ones are marked until he has seen them. */
export class Personalities {
  private readonly infos = new Dictionary<Info>();
  /** Several may change at once, and each save builds on the one before. */
  private marking: Promise<void> = Promise.resolve();

  set(info: Info) {
    if (info.activeFlag) this.infos.set(info.refId, info);
    else this.infos.remove(info.refId);
  }

  /** The same, when it has just changed. */
  change(info: Info) {
    this.set(info);
    this.saveMarks(marked => {
      const rest = marked.filter(id => id !== info.refId);
      return info.activeFlag ? [...rest, info.refId] : rest;
    });
  }

  /** The player has looked at it. */
  see(refId: number) {
    this.saveMarks(marked => marked.filter(id => id !== refId));
  }

  /** What has ended need not be looked at any more. */
  dropEndedMarks() {
    this.saveMarks(marked => marked.filter(id => this.isActive(id)));
  }

  private saveMarks(change: (marked: number[]) => number[]) {
    this.marking = this.marking.then(() => save(change)).catch(() => {});
  }

  get(refId: number): Info | null {
    return this.infos.get(refId);
  }

  isActive(refId: number): boolean {
    const info = this.infos.get(refId);
    return !!info?.activeFlag && info.endTime > TimeUtil.serverTime;
  }

  clear() {
    this.infos.clear();
  }
}

async function save(change: (marked: number[]) => number[]) {
  const marked = CommonProxy.re.getJson<number[]>(CommonName.PersonalityActive, []);
  const next = change(marked);
  if (next.length !== marked.length)
    await CommonProxy.re.sendPlayerAppendInfoSave(CommonName.PersonalityActive, JSON.stringify(next), true);
}
