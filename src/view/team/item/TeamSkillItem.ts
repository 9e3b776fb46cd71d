import { getAsset } from '#frame/tables/AssetsRefMgr';
import { StrUtil } from '#frame/util/StrUtil';
import { TeamProxy } from '#guild/team/TeamProxy';
import { TeamRefMgr } from '#guild/team/TeamRefMgr';
import type { TeamSkillRef } from '#guild/team/teamRefs';
import { mui } from '#mui';

/** Something that the team has learned, or will with a level. */
export class TeamSkillItem extends mui.ui.team.item.TeamSkillItemUI {
  setData({ refId, icon, name, desc }: TeamSkillRef) {
    const level = TeamRefMgr.it.getSkillUnlockLv(refId);
    const isKnown = (TeamProxy.re.team?.lv ?? 0) >= level;
    this.imgIcon.skin = getAsset(icon);
    this.lblName.text = name;
    this.lblName.color = isKnown ? '#f05400' : '#4f5661';
    this.lblLv.text = isKnown ? '' : `(${StrUtil.format('{0}级解锁', level)})`;
    this.lblDesc.text = desc;
    this.imgLock.visible = !isKnown;
  }
}
