import { getAsset } from '#frame/tables/AssetsRefMgr';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { EGuildIconType, EModifyType } from '#guild/guild/enums';
import { GuildProxy } from '#guild/guild/GuildProxy';
import { GuildRefMgr } from '#guild/guild/GuildRefMgr';
import type { GuildBadgeRef } from '#guild/guild/guildRefs';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { spend } from '#net/spend';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    GuildChangeIcon: undefined;
  }
}

/** By tab. */
const kinds = [EGuildIconType.Badge, EGuildIconType.BaseMap];

/** One of the halves that a flag can have. */
export class GuildChangeIconItem extends mui.ui.guild.GuildChangeIconItemUI {
  update({ resources, guildLevel }: GuildBadgeRef, isSelected: boolean) {
    const isLocked = (GuildProxy.re.getGuildInfoVO()?.level ?? 1) < guildLevel;
    this.img.skin = getAsset(resources);
    this.img.gray = this.imgLock.visible = isLocked;
    this.lblLock.text = isLocked ? StrUtil.format('船团{0}级解锁', guildLevel) : '';
    this.imgSelected.visible = isSelected;
  }
}

/** Chooses a flag: for a guild that is about to be founded, or for the player's own. */
export class GuildChangeIcon extends BaseMediator<mui.ui.guild.GuildChangeIconUI> {
  static readonly NAME = 'GuildChangeIcon';

  private readonly chosen = [0, 0];

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.guild.GuildChangeIconUI();
  }

  protected override reactions(): Reactions {
    const close = () => this.destroy();
    return { [CmdCode.GuildExit]: close, [CmdCode.GuildJoinBc]: close };
  }

  onInitUI() {
    const { tab, list, btnAction, guildIcon } = this.view;
    list.itemRender = GuildChangeIconItem;
    list.renderHandler = (cell: GuildChangeIconItem, index) =>
      cell.update(list.getItem(index), index === this.chosen[tab.selectedIndex]);
    list.selectHandler = index => {
      if (index < 0) return;
      const isNew = this.chosen[tab.selectedIndex] !== index;
      this.chosen[tab.selectedIndex] = index;
      list.renderItems();
      this.showFlag();
      if (!isNew) return;
      if (kinds[tab.selectedIndex] === EGuildIconType.Badge) guildIcon.stampBadge();
      else guildIcon.hoist();
    };
    tab.selectHandler = index => {
      if (index < 0) return;
      list.selectedIndex = -1;
      list.array = this.rowsOf(index);
      list.selectedIndex = this.chosen[index];
    };
    tab.selectedIndex = 0;
    this.showFlag();
    btnAction.on('click', () => this.confirm());
  }

  private rowsOf(tab: number): GuildBadgeRef[] {
    return GuildRefMgr.it.getGuildBadgeRefs(kinds[tab]);
  }

  private get flag(): [badge: GuildBadgeRef, baseMap: GuildBadgeRef] {
    return [this.rowsOf(0)[this.chosen[0]], this.rowsOf(1)[this.chosen[1]]];
  }

  private showFlag() {
    const [badge, baseMap] = this.flag;
    this.view.guildIcon.show({ badgeRefId: badge.refId, baseMapRefId: baseMap.refId });
  }

  private confirm() {
    const info = GuildProxy.re.getGuildInfoVO();
    const [badgeRef, baseMapRef] = this.flag;
    if (info) {
      void spend(this.view.btnAction, async () => {
        const changes: [EModifyType, number, number][] = [
          [EModifyType.Badge, badgeRef.refId, info.badgeRefId],
          [EModifyType.baseMap, baseMapRef.refId, info.baseMapRefId],
        ];
        for (const [type, refId, before] of changes)
          if (refId !== before) void GuildProxy.re.sendGuildChangeBaseInfo(type, String(refId));
        this.destroy();
      });
      return;
    }
    if (badgeRef.guildLevel > 1 || baseMapRef.guildLevel > 1) return UIUtil.showTips('船团等级不足');
    this.sendNotification('GuildChangeIcon', { badgeRef, baseMapRef });
    this.destroy();
  }
}
