import type { ActivityQuickOpen } from '#activity/delivery/ActivityQuickOpen';
import { ActivityRefMgr } from '#activity/delivery/ActivityRefMgr';
import type { BaseProxy } from '#frame/BaseProxy';
import { EFnId } from '#frame/enums/EFnId';
import { NotifyName } from '#frame/names/NotifyName';
import { Second } from '#frame/settings/ClientConst';
import { lateProxy } from '#frame/start/lateProxy';
import { getAsset } from '#frame/tables/AssetsRefMgr';
import { tran } from '#frame/texts/translate';
import { TimeUtil } from '#frame/util/TimeUtil';
import { ExpireTimerProxy } from '#frame/values/ExpireTimerProxy';
import { SMediator } from '#frame/window/SMediator';
import type { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { FnMgr } from '#player/fn/FnMgr';
import { FnRefMgr } from '#player/fn/FnRefMgr';
import { countDown } from '../../common/countDown';

declare module '#mvc/bodies' {
  interface NotificationBodies {
    /** The row of `ActivityQuickOpen` whose time has come. */
    MainQuickOpenShow: number;
  }
}

const onMainScreen = 1;
const sunday = 7;

/** Events begin by the server's clock, wherever the player is. */
const today = () => TimeUtil.serverZoneDate.day || sunday;
function timesOf({ starTime, endTime }: ActivityQuickOpen): [start: number, end: number] {
  const day = TimeUtil.serverZoneDate.at(0);
  return [day + starTime * Second, day + endTime * Second];
}

type Arena = BaseProxy & { arenaVO?: { enterFinals?: boolean } };

/** The finals are for those who have reached them. */
const mayShow = ({ fnId }: ActivityQuickOpen): boolean =>
  FnMgr.it.isOpen(fnId) && (fnId !== EFnId.Arena2 || !!lateProxy<Arena>('ArenaProxy')?.arenaVO?.enterFinals);

/** An event of the week, while it runs. */
export class MainQuickOpen extends SMediator<mui.ui.main.widgets.MainQuickOpenUI> {
  static override readonly NAME = 'MainQuickOpen';

  private _curRefId = 0;

  private get ref(): ActivityQuickOpen | null {
    return ActivityRefMgr.it.getActivityQuickOpenRef(this._curRefId);
  }

  override onRegister() {
    this.view.on('click', () => {
      if (this.view.visible && this.ref) this.facade.sendJumpByFnId(this.ref.fnId);
    });
  }

  /** Looks at the day's events. */
  flush() {
    for (const row of ActivityRefMgr.it.getActivityQuickOpenRefsByType(onMainScreen)) {
      if (row.week !== today()) continue;
      const [start, end] = timesOf(row);
      const now = TimeUtil.serverTime;
      if (now >= start && now < end) this._curRefId = row.refId;
      ExpireTimerProxy.re.add(start, { name: NotifyName.MainQuickOpenShow, body: row.refId });
    }
    this.update();
  }

  private update() {
    const { view, ref } = this;
    view.visible = false;
    if (!ref) return;
    const [start, end] = timesOf(ref);
    const now = TimeUtil.serverTime;
    if (!mayShow(ref) || ref.week !== today() || now < start || now >= end) {
      this._curRefId = 0;
      return;
    }
    view.uiFn.imgIcon.skin = getAsset(ref.icon);
    Object.assign(view.uiFn.lblName, { text: FnRefMgr.it.getFn(ref.fnId)?.getName() ?? '', bottom: 7 });
    view.visible = true;
    countDown(view.lblTime, end, { text: tran(ref.desc), onEnd: () => this.update() });
  }

  protected override reactions(): Reactions {
    return {
      [NotifyName.MainQuickOpenShow]: refId => {
        this._curRefId = refId;
        this.update();
      },
      [CmdCode.HourRefreshBc]: hour => hour === 0 && this.flush(),
    };
  }
}
