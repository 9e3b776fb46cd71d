import { DActivityProxy } from '#activity/delivery/DActivityProxy';
import { DActivityRef } from '#activity/delivery/DActivityRef';
import type { DActivityVO } from '#activity/delivery/DActivityVO';
import type { ModuleActivityRefMgr } from '#activity/moduleActivity/ModuleActivityRefMgr';
import type { ModuleActivityRef } from '#activity/moduleActivity/moduleActivityRefs';
import { ModuleConsumeRankProxy } from '#activity/moduleConsumeRank/ModuleConsumeRankProxy';
import { ModuleSignProxy } from '#activity/moduleSign/ModuleSignProxy';
import { AppFacade } from '#frame/AppFacade';
import { NotifyName } from '#frame/names/NotifyName';
import { UIUtil } from '#frame/ui/UIUtil';
import { openWindow } from '#frame/window/openWindow';
import { SMediator } from '#frame/window/SMediator';
import type { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { net } from '#protocol';

const { ModuleSign, ZhanLingActivity, ModuleConsumeRank, CollectWord } = net.CmdEnumActivityType;

/** Whose tables name the function that shows them. */
const findByTable = (
  type: number,
  table: `${'zhanLingConfigRef' | 'collectWordConfigRef'}.json`,
  fnId: number,
): DActivityVO | null =>
  DActivityProxy.re.getActivityVOs(type)?.find(activity => activity.safeGetRef(table)?.[0]?.fnId === fnId) ?? null;

const sources: Readonly<Record<number, (fnId: number) => DActivityVO | null | undefined>> = {
  [ModuleSign]: fnId => ModuleSignProxy.re.getRefMgrByfnId(fnId)?.getActVO(),
  [ModuleConsumeRank]: fnId => ModuleConsumeRankProxy.re.getRefMgrByfnId(fnId)?.getActVO(),
  [ZhanLingActivity]: fnId => findByTable(ZhanLingActivity, DActivityRef.zhanLingConfigRef, fnId),
  [CollectWord]: fnId => findByTable(CollectWord, DActivityRef.collectWordConfigRef, fnId),
};

/** A place on a festival's ground, and the activity behind it. The tasks are those of the wishes. */
export class ModuleActivityName extends SMediator<mui.ui.moduleActivity.ModuleActivityNameUI> {
  static override readonly NAME = '#ModuleActivityName';
  actVO: DActivityVO | null = null;
  private wishes = 0;

  protected override reactions(): Reactions {
    return {
      [NotifyName.DActivityUpdate]: ({ type }) => {
        if (type === (this.row?.activityType || ModuleConsumeRank)) this.flush();
      },
    };
  }

  override onRegister() {
    this.view.on('click', this.onTap, this);
  }

  private get row(): ModuleActivityRef | null {
    return this.view.dataSource as ModuleActivityRef | null;
  }

  flush(hub: ModuleActivityRefMgr | null = null) {
    const { row, view } = this;
    if (!row) return;
    view.lblName.text = row.activityName;
    view.imgIcon.skin = row.icon;
    view.boxTips.visible = false;
    this.wishes = hub?.getRefs().find(({ activityType }) => activityType === ModuleConsumeRank)?.refId ?? this.wishes;
    const [type, fnId] = row.activityType ? [row.activityType, row.refId] : [ModuleConsumeRank, this.wishes];
    this.actVO = sources[type]?.(fnId) ?? null;
  }

  private onTap() {
    const { row, actVO } = this;
    if (!row || !actVO) UIUtil.showTips('活动未开启');
    else if (!actVO.isUse) UIUtil.showTips('活动已结束');
    else if (row.activityType) AppFacade.it.sendJumpByFnId(row.refId);
    else openTasks(actVO.activityId);
  }
}

function openTasks(activityId: string) {
  openWindow('ActTaskTwoView', {
    title: '活动任务',
    type: 1,
    tasks: ModuleConsumeRankProxy.re.getInfo(activityId)?.getTasks() ?? [],
    activityId,
    bg: ModuleConsumeRankProxy.re.getRefMgr(activityId)?.getConfig()?.taskBg ?? '',
  });
}
