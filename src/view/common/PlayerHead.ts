import { Skeleton } from '#engine/animation/Skeleton';
import type { PointerEvent } from '#engine/Pointer';
import { AppFacade } from '#frame/AppFacade';
import { AniMgr } from '#frame/animation/AniMgr';
import { SysLog } from '#frame/log/loggers';
import { NotifyName } from '#frame/names/NotifyName';
import { getAsset } from '#frame/tables/AssetsRefMgr';
import { PersonalityRefMgr } from '#frame/tables/PersonalityRefMgr';
import { ResetUIUtil } from '#frame/ui/ResetUIUtil';
import { ObjPool } from '#frame/util/ObjPool';
import { mui } from '#mui';
import { C_Player } from '#player/player/PlayerVO';
import { RPMgr } from '#player/redpoint/RPMgr';

/** Two rows of `PersonalityRef`. */
export interface Face {
  avatarRefId: number;
  avatarFrameRefId: number;
}

interface Target {
  playerId: number;
  serverId: number;
  menu?: number;
}

/** A player's face in his frame, wherever players appear. A tap can open the menu on him. Pooled. */
export class PlayerHead extends mui.ui.common.PlayerHeadUI {
  private frameAnimation: Skeleton | null = null;
  private target: Target | null = null;

  static createFromObjPool(): PlayerHead {
    return ObjPool.it.getUIObj(PlayerHead);
  }

  /** The player's own. */
  setThisData() {
    if (C_Player.personality) this.setPersonality(C_Player.personality);
  }

  setPersonality({ avatarRefId, avatarFrameRefId }: Face) {
    this.setIconById(avatarRefId);
    this.setFrame(avatarFrameRefId);
  }

  setIconById(id: number) {
    const row = PersonalityRefMgr.it.getPersonalityRef(id);
    if (row) this.setIcon(getAsset(row.icon));
    else SysLog.error('找不到头像配置 setIconById:', id);
  }

  setIcon(path: string) {
    this.imgHead.skin = path;
  }

  setFrame(id: number) {
    const row = PersonalityRefMgr.it.getPersonalityRef(id);
    this.setFrameSpine(row?.spine ? getAsset(row.spine) : '');
    this.setFrameSkin(row?.icon && !row.spine ? getAsset(row.icon) : '');
  }

  setFrameSkin(path: string) {
    this.imgFrame.skin = path;
  }

  setFrameSpine(path: string) {
    if (path) {
      this.frameAnimation ??= this.imgFrame.addChild(new Skeleton());
      this.frameAnimation.position.set(this.imgFrame.width / 2, this.imgFrame.height / 2);
      AniMgr.it.changeSpine(this.frameAnimation, path, 'PlayerHead');
    }
    if (this.frameAnimation) this.frameAnimation.visible = !!path;
  }

  setSelected(selected: boolean) {
    this.imgSelect.visible = selected;
  }

  /** `menu`: 1 to look and talk, 2 to look and befriend, all without one. */
  addClickEvent(playerId: number, serverId: number, menu?: number) {
    this.removeClickEvent();
    this.target = { playerId, serverId, menu };
    this.on('click', this.openMenu, this);
  }

  removeClickEvent() {
    this.off('click', this.openMenu, this);
  }

  private openMenu({ stageX, stageY }: PointerEvent) {
    const { playerId, serverId, menu } = this.target!;
    if (playerId !== C_Player.playerId)
      AppFacade.it.sendNotification(NotifyName.PlayerBtns, [playerId, serverId, stageX, stageY, menu]);
  }

  onRecycle() {
    this.frameAnimation?.destroy();
    this.frameAnimation = null;
    RPMgr.removeRPIcon(this);
    this.setIcon('');
    this.setFrameSkin('');
    this.imgHead.gray = this.imgFrame.gray = false;
    this.setSelected(false);
    ResetUIUtil.offEvents(this).reset(this);
  }

  override destroy() {
    ObjPool.it.recycleUIObj(this);
  }
}
