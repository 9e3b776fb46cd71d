import { InsProxy } from '#instance/ins/InsProxy';
import { C_Player } from '#player/player/PlayerVO';
import type { ChatVO } from '#social/chat/ChatVO';
import { PvpChannel } from '#social/chat/PvpChannel';

const campOf = (playerId: number) => InsProxy.re.getPlayerDesc(playerId)?.campId;

/** Of a writer's name: in a battle of camps it tells friend from foe. */
export function nameColour({ channel, sender, isMy }: ChatVO): string {
  if (!PvpChannel.includes(channel)) return '#ffffff';
  if (isMy) return '#26d33e';
  const camp = campOf(sender!.playerId);
  if (camp === undefined) return '#ffffff';
  return camp === campOf(C_Player.playerId) ? '#4a9bff' : '#db0000';
}
