import { AppFacade } from '#frame/AppFacade';
import { NotifyName } from '#frame/names/NotifyName';
import { AssetsRefMgr } from '#frame/tables/AssetsRefMgr';
import { Lang } from '#frame/texts/Lang';
import { tran } from '#frame/texts/translate';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { ViewMgr } from '#frame/window/ViewMgr';
import { mui } from '#mui';
import { SceneMgr } from '#world/scene/SceneMgr';
import { SceneProxy } from '#world/scene/SceneProxy';
import { SceneTransferArg } from '#world/scene/SceneTransferArg';
import type { SceneTransferRef } from '#world/scene/sceneRefs';

/** A place to which the squad can travel; a tap sets out. */
export class SceneListItem extends mui.ui.map.SceneListItemUI {
  constructor() {
    super();
    this.on('click', this.onClick, this);
  }

  override get dataSource(): SceneTransferRef | null {
    return super.dataSource as SceneTransferRef | null;
  }

  override set dataSource(ref: SceneTransferRef | null) {
    super.dataSource = ref;
    if (!ref) return;
    this.imgMap.skin = AssetsRefMgr.it.getAsset(ref.icon);
    this.lblName.text = ref.name;
    this.lblFight.text = StrUtil.format(tran(Lang.w101), StrUtil.brief(ref.power));
    this.imgCur.visible = this.isHere;
    this.imgLock.visible = this.isLocked;
  }

  private get isHere(): boolean {
    return this.dataSource?.refId === SceneMgr.it.nearTransferId;
  }

  private get isLocked(): boolean {
    const npcId = this.dataSource?.npcId ?? 0;
    return npcId > 0 && !SceneProxy.re.isNpcUnlock(npcId);
  }

  private onClick() {
    const ref = this.dataSource;
    if (!ref) return;
    if (this.isLocked) return UIUtil.showTips(Lang.z2);
    if (this.isHere) return;
    AppFacade.it.sendNotification(NotifyName.MapTransfer, SceneTransferArg.argTransferRef(ref));
    ViewMgr.it.popByName('SceneList');
  }
}
