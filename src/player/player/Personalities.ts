import { Dictionary } from '#frame/containers/Dictionary';
import { TimeUtil } from '#frame/util/TimeUtil';
import { CommonName } from '#frame/values/CommonName';
import { CommonProxy } from '#frame/values/CommonProxy';
import type { net } from '#protocol';

type Info = net.CmdPersonalityInfoVO;

/** The avatars, frames and titles that the player may wear. New ones are marked until he has seen them. */
export class Personalities {
  private readonly infos = new Dictionary<Info>();

  set(info: Info) {
    if (info.activeFlag) this.infos.set(info.refId, info);
    else this.infos.remove(info.refId);
  }

  /** The same, when it has just changed. */
  change(info: Info) {
    this.set(info);
    const marked = CommonProxy.re.getJson<number[]>(CommonName.PersonalityActive, []);
    if (marked.includes(info.refId) === info.activeFlag) return;
    const next = info.activeFlag ? [...marked, info.refId] : marked.filter(refId => refId !== info.refId);
    void CommonProxy.re.sendPlayerAppendInfoSave(CommonName.PersonalityActive, JSON.stringify(next), true);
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
