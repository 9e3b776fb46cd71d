import { CmdCode } from '#net/CmdCode';
import { Feature } from '../Feature';
import type { Player } from '../Player';

/** Screens that are told of changes only while they are open. */
export const viewsFeature = new Feature('views');

const openViews = viewsFeature.memory(() => new Set<number>());

/** By `CmdViewDefine`. */
export const isViewOpen = (player: Player, view: number): boolean => player.isOnline && openViews(player).has(view);

viewsFeature.handle(CmdCode.ViewOpen, (player, { view }) => void openViews(player).add(view));
viewsFeature.handle(CmdCode.ViewClose, (player, { view }) => void openViews(player).delete(view));
viewsFeature.on('entered', player => openViews(player).clear());
