import { DActivityProxy } from '#activity/delivery/DActivityProxy';
import type { DActivityVO } from '#activity/delivery/DActivityVO';
import { ModuleActivityProxy } from '#activity/moduleActivity/ModuleActivityProxy';
import type { ModuleActivityRefMgr } from '#activity/moduleActivity/ModuleActivityRefMgr';
import { ModuleConsumeRankProxy } from '#activity/moduleConsumeRank/ModuleConsumeRankProxy';
import { clock } from '#engine/clock';
import type { Node } from '#engine/Node';
import type { PointerEvent } from '#engine/Pointer';
import type { Label } from '#engine/text/Label';
import { backOut } from '#engine/tween/ease';
import { tween } from '#engine/tween/Tween';
import { NotifyName } from '#frame/names/NotifyName';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { TimeUtil } from '#frame/util/TimeUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { ViewMgr } from '#frame/window/ViewMgr';
import { ServersVO } from '#login/account/ServersVO';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { RPMgr } from '#player/redpoint/RPMgr';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';
import { net } from '#protocol';
import { ModuleActivityName } from './ModuleActivityName';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    /** The function of the hub. */
    ModuleActivityMain: number;
  }
}

const { ModuleActivity, ModuleConsumeRank } = net.CmdEnumActivityType;
const places = [1, 2, 3, 4, 5] as const;
/** Plates drop onto the ground one after the other. */
const drop = { height: 60, ms: 320, delay: 70 };
const markPlace = { right: 5, y: 160 };

/** The ground of a festival, with up to five places that lead on. */
export class ModuleActivityMain extends BaseMediator<mui.ui.moduleActivity.ModuleActivityMainUI, number> {
  static readonly NAME = 'ModuleActivityMain';
  private refMgr: ModuleActivityRefMgr | null = null;
  private activity: DActivityVO | null = null;

  init() {
    this.fnId = this._args;
    this._atlasNames = ['res/atlas/ui/moduleActivity.atlas'];
    this.viewComponent = new mui.ui.moduleActivity.ModuleActivityMainUI();
  }

  protected override reactions(): Reactions {
    return {
      [NotifyName.DActivityClose]: (type, activityId) => {
        if (type !== ModuleActivity || activityId !== this.activity?.activityId) return;
        UIUtil.showTips('活动已结束', false); // several of its windows may be open
        ViewMgr.it.popTopByName(this.mediatorName);
      },
    };
  }

  onInitUI() {
    const { view } = this;
    const { imgServer, lblSee, list } = view;
    const stop = (event: PointerEvent) => event.stopPropagation();
    view.on('click', () => (imgServer.visible = false));
    imgServer.on('click', stop);
    lblSee.on('click', (event: PointerEvent) => {
      stop(event);
      imgServer.visible = !imgServer.visible;
    });
    list.renderHandler = (cell, index) => {
      (cell.getNodeByName('lblName') as Label).text = list.getItem(index);
    };
    this.refMgr = ModuleActivityProxy.re.getRefMgrByfnId(this._args);
    this.activity = this.refMgr && DActivityProxy.re.getActivityVO(ModuleActivity, this.refMgr.activityId!);
    const config = this.refMgr?.getConfig();
    if (!this.activity || !config) return;
    if (config.nameTitle) view.imgTitle.skin = config.nameTitle;
    this.collectAsset(config.bg);
    view.imgBg.skin = config.bg;
    this._ruleId = config.ruleId;
    clock.frameOnce(3, this, () => this.setTitle(config.name));
    this.updateUI();
  }

  override onClose() {
    for (const { refId } of this.refMgr?.getRefs() ?? []) RPMgr.removeNode(RPPathMgr.prePath(refId));
    ViewMgr.it.popByName('ModuleActivityLogin');
  }

  private updateUI() {
    const { view, refMgr, activity } = this;
    const rows = refMgr!.getRefs();
    let shown = 0;
    for (const place of places) {
      const node = view[`itemName${place}`];
      const row = rows[place - 1];
      node.visible = !!row;
      if (!row) continue;
      if (row.pos) node.position.set(...(StrUtil.split2Float(row.pos, '#') as [number, number]));
      node.dataSource = row;
      const plate = UIUtil.regScript(node, ModuleActivityName)!;
      plate.flush(refMgr);
      node.visible = !!plate.actVO;
      if (!plate.actVO) continue;
      const callback = (icon: Node) => void Object.assign(icon, markPlace);
      RPMgr.setNode(node, RPPathMgr.prePath(row.refId), undefined, { callback });
      land(node, drop.delay * shown++);
    }
    const { startTime, endTime } = activity!;
    view.lblTime.text = StrUtil.format(
      '活动时间:{0}-{1}',
      TimeUtil.format(startTime, 'YYYY年MM月DD日 HH:mm'),
      TimeUtil.format(endTime, 'MM月DD日 HH:mm'),
    );
    this.showServers();
  }

  /** Of several that rank together. */
  private showServers() {
    const { boxServer, lblServer, list } = this.view;
    const wishes = this.refMgr!.getRefs().find(({ activityType }) => activityType === ModuleConsumeRank);
    const activityId = wishes && ModuleConsumeRankProxy.re.getRefMgrByfnId(wishes.refId)?.activityId;
    const servers = (activityId && ModuleConsumeRankProxy.re.getInfo(activityId)?.servers) || [];
    const names = servers.map(id => ServersVO.getServerName1(id));
    boxServer.visible = names.length > 1;
    lblServer.text = StrUtil.format('参与区服:{0}', names.join('、'));
    list.array = names;
  }
}

function land(node: Node, delay: number) {
  const { y } = node;
  Object.assign(node, { y: y - drop.height, alpha: 0 });
  tween(node, { y, alpha: 1 }, drop.ms, { delay, ease: backOut });
}
