import type { Node } from '#engine/Node';
import type { Label } from '#engine/text/Label';
import { ServersVO } from '#login/account/ServersVO';
import type { net } from '#protocol';

// What is shown in the same way wherever a battle of camps is told.

/** Blue for the own camp, red for the other. */
export const colourMark = (isOwn: boolean) => `ui/main/dszz_0${isOwn ? 4 : 5}.png`;
/** Each camp's own sign. */
export const campSign = (isFirst: boolean) => `ui/main/dszz_0${isFirst ? 4 : 5}_01.png`;
/** Of a status: 0 draw, 1 won, 2 lost. */
export const resultMark = (status: number) => `ui/main/dszz_${[19, 18, 20][status] ?? 19}.png`;

export const serverOf = (serverId: number) => `[${ServersVO.getServerName1(serverId)}]`;

/** A row of somebody who was there, with what he has done. */
export function writeMember(row: Node, colour: string, info: net.CmdPlayerSettleInfo) {
  const { playerName, serverId, score, kda, occupyScore } = info;
  const { kill = 0, assist = 0, death = 0 } = kda ?? {};
  const texts: Readonly<Record<string, string | number>> = {
    lblName: playerName,
    lblServer: serverOf(serverId),
    lblScore: score,
    lbl1: [kill, assist, death].join('/'),
    lbl2: occupyScore,
  };
  for (const [name, text] of Object.entries(texts)) {
    const label = row.getNodeByName(name) as Label | null;
    if (label) Object.assign(label, { text: String(text), color: colour });
  }
}
