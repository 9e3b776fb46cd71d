import type { Node } from '#engine/Node';
import { Script } from '#engine/Script';
import type { Label } from '#engine/text/Label';
import type { net } from '#protocol';
import type { PlayerHead } from '../../common/PlayerHead';

/** One side of a match. Without a face of its own it shows the player's. */
export class ArenaVsDataScript extends Script {
  flushTarget(side: net.CmdArenaPlayer | undefined) {
    if (side) this.flush(side.nickname, side.score, side.avatarRefId, side.avatarFrameRefId);
  }

  flush(name: string, score: number, avatarRefId: number, avatarFrameRefId: number) {
    const part = <N extends Node>(each: string) => this.node.findNode(each) as N;
    part<Label>('lblName').text = name;
    part<Label>('lblScore').text = score;
    const head = part<PlayerHead>('uiHead');
    if (avatarRefId) head.setPersonality({ avatarRefId, avatarFrameRefId });
    else head.setThisData();
  }
}
