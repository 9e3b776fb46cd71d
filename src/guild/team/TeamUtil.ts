import type { Image } from '#engine/controls/Image';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/text/Label';
import { getAsset } from '#frame/tables/AssetsRefMgr';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { GoodsUtils } from '#items/item/GoodsUtils';
import { ItemFactory } from '#items/item/ItemFactory';
import type { net } from '#protocol';
import { ShieldWordUtil } from '#social/shield/ShieldWordUtil';
import { TeamRefMgr } from './TeamRefMgr';

export type TeamRow = Node &
  Record<'lblIdx' | 'lblName' | 'lblAuto' | 'lblLeader' | 'lblNum', Label> & { imgIcon: Image };

/** What several screens of teams need. */
export class TeamUtil {
  /** Fills a row of a list of teams; the first one has the index 1. */
  static teamInfoUI(row: TeamRow, team: net.CmdTeamVO | null | undefined, index: number) {
    if (!team) return;
    row.imgIcon.skin = getAsset(TeamRefMgr.it.getTeamIconRef(team.avatarRefId)?.icon ?? 0);
    row.lblIdx.text = String(index);
    row.lblName.text = `${team.name}  Lv.${team.lv}`;
    row.lblAuto.visible = !team.autoJoin;
    row.lblLeader.text = TeamUtil.getLeaderName(team);
    row.lblNum.text = `${team.members?.length ?? 0}/${TeamRefMgr.it.getTeamMemberLimit(team.lv)}`;
  }

  static getLeader({ members, leaderId }: Pick<net.CmdTeamVO, 'members' | 'leaderId'>): net.CmdTeamMemberVO | null {
    return members?.find(({ base }) => base.id === leaderId) ?? null;
  }

  static getLeaderName(team: Pick<net.CmdTeamVO, 'members' | 'leaderId'>): string {
    return TeamUtil.getLeader(team)?.base.name ?? '';
  }

  /** The hero who stands for the team. */
  static getLeaderMainRole(team: Pick<net.CmdTeamVO, 'members' | 'leaderId'>): number {
    const leader = TeamUtil.getLeader(team);
    return leader?.base.generalId || leader?.generals?.[0]?.refId || 0;
  }

  /** Whether a name may be used; else the player is told why not. */
  static async canChangeText(text: string, longest = 0, cost = ''): Promise<boolean> {
    if (!text) {
      UIUtil.showTips('输入不能为空');
      return false;
    }
    if (longest && text.length > longest) {
      UIUtil.showTips(StrUtil.format('最长输入{0}个字符', longest));
      return false;
    }
    if (cost && !GoodsUtils.goodesCheck(ItemFactory.it.key2Items(cost))) return false;
    return !(await ShieldWordUtil.isHaveShieldWordAndTips(text));
  }
}
