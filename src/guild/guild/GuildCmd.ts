import { AppFacade } from '#frame/AppFacade';
import { EFnId } from '#frame/enums/EFnId';
import { NotifyName } from '#frame/names/NotifyName';
import { getOpenName } from '#frame/names/openNames';
import { openWindow } from '#frame/window/openWindow';
import { InsArg } from '#instance/ins/InsArg';
import { SimpleCommand } from '#mvc/Command';
import type { Reactions } from '#mvc/Reactions';
import { GuildProxy } from './GuildProxy';
import { GuildRefMgr } from './GuildRefMgr';

/** The ways to the guild's screens. Whoever belongs to one comes into its hall. */
export class GuildCmd extends SimpleCommand {
  static readonly hears: Reactions = {
    [getOpenName(EFnId.Guild)]: openGuild,
    [getOpenName(EFnId.GuildInfo)]: () => openForMembers('GuildInfoMain'),
    [getOpenName(EFnId.GuildConstruct)]: () => openForMembers('GuildBuildMain'),
    [getOpenName(EFnId.GuildBoss)]: () => openForMembers('GuildBoss'),
    [getOpenName(EFnId.GuildGroupBuy)]: () => openForMembers('GuildGroupPurchase'),
    [NotifyName.GuildFoundDialog]: () => openWindow('GuildFoundDialog'),
  };
}

function openGuild() {
  const launch = InsArg.argInsIdLv(GuildRefMgr.it.getGuildConfigRef().insId, 1);
  if (!GuildProxy.re.isHaveGuild()) openWindow('GuildListDialog');
  else if (launch) AppFacade.it.sendNotification(NotifyName.MapInsOpen, launch.noConfirm());
}

/** Ways to goods lead here too, also those who have no guild: they find one first. */
function openForMembers(window: 'GuildInfoMain' | 'GuildBuildMain' | 'GuildBoss' | 'GuildGroupPurchase') {
  openWindow(GuildProxy.re.isHaveGuild() ? window : 'GuildListDialog');
}
