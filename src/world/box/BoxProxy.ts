import { AppFacade } from '#frame/AppFacade';
import { BaseProxy, type InitReqFn } from '#frame/BaseProxy';
import { Dictionary } from '#frame/containers/Dictionary';
import { NotifyName } from '#frame/names/NotifyName';
import { showGains } from '#items/item/showGains';
import { proxyOf } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { mayForget } from '#net/forgotten';
import { initData } from '#net/initData';
import { NetMgr } from '#net/NetMgr';
import type { net, Replies } from '#protocol';
import { BoxVO } from './BoxVO';

/** The chests on all maps, and how many the player has opened today. The server decides where they lie. */
export class BoxProxy extends BaseProxy {
  static readonly NAME = 'BoxProxy';

  private count = 0;
  private readonly boxes = new Dictionary<BoxVO>();

  static get re(): BoxProxy {
    return proxyOf(this);
  }

  override onRegister() {
    NetMgr.it.on(CmdCode.BoxRefreshBc, this, ({ vos }) => this.onBoxRefresh(vos));
  }

  override getInitReqFns(): InitReqFn {
    return initData(CmdCode.BoxInfo, reply => this.onBoxInfo(reply));
  }

  /** A new day. */
  override dealOClock() {
    this.count = 0;
  }

  clear() {
    this.count = 0;
    this.boxes.clear();
  }

  /** Opened today. */
  get sceneCount(): number {
    return this.count;
  }

  getSceneBox(sceneId: number): BoxVO[] {
    return this.boxes.filter(box => box.sceneId === sceneId && box.canOpen);
  }

  // ---- what lies there

  private onBoxInfo({ sceneCount, vos }: Replies['50201']) {
    this.count = sceneCount;
    this.onBoxChange(vos);
  }

  /** An empty list is no news. */
  private onBoxRefresh(vos: readonly net.BoxVO[]) {
    if (!vos.length) return;
    this.drop(() => true);
    this.onBoxChange(vos);
  }

  /** More of them, or other words about those that are known. */
  onBoxChange(records?: readonly net.BoxVO[]) {
    if (!records) return;
    const added: BoxVO[] = [];
    for (const record of records) {
      const known = this.boxes.get(record.uid);
      const box = (known ?? new BoxVO()).setData(record);
      if (known || !box.canOpen) continue;
      this.boxes.set(box.uid, box);
      added.push(box);
    }
    if (added.length) AppFacade.it.eventAll(NotifyName.MapSceneBoxNew, added);
    this.drop(box => !box.canOpen);
  }

  private drop(isGone: (box: BoxVO) => boolean) {
    const uids = this.boxes.filter(isGone).map(({ uid }) => uid);
    for (const uid of uids) this.boxes.remove(uid);
    if (uids.length) AppFacade.it.eventAll(NotifyName.MapSceneBoxDel, uids);
  }

  // ---- requests

  /** The squad has entered another scene: its chests are laid out anew, and what bosses dropped stays behind. */
  sendBoxInfo(): Promise<void> {
    return mayForget(
      NetMgr.it.send(CmdCode.BoxInfo, undefined, true).then(reply => {
        this.drop(() => true);
        this.onBoxInfo(reply);
        this.drop(({ boss }) => boss);
      }),
    );
  }

  /** `rate` 2 gives twice as much. */
  async sceneBoxOpen(uid: number, rate: number, sceneId: number): Promise<void> {
    const { rewards, sceneCount } = await NetMgr.it.send(CmdCode.BoxOpen, { uid, rate, sceneId });
    showGains(rewards);
    this.count = sceneCount;
    this.drop(box => box.uid === uid);
  }
}
