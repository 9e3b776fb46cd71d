import type { Image } from '#engine/controls/Image';
import type { Node } from '#engine/Node';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { InsProxy } from '#instance/ins/InsProxy';
import { mui } from '#mui';
import { C_Player } from '#player/player/PlayerVO';
import type { net } from '#protocol';
import { campBattleOf } from '#pvp/camps/campBattles';
import type { CampRef } from '#pvp/camps/campRefs';
import { PvpUtil } from '#pvp/camps/PvpUtil';
import { campSign, colourMark, resultMark, writeMember } from '../looks';

const looks = {
  own: { img: 13, row: 15, colour: '#89c6ff' },
  other: { img: 14, row: 16, colour: '#fe795f' },
};
const [self, others] = ['#36ff36', '#ffffff'];
const picture = (number: number) => `single/varazizazu/dszz_${number}.png`;
/** What a draw, a victory and a defeat are for the other side. */
const opposite = [0, 2, 1];

/** One camp at the end: won or lost, what it has gathered, and its captains with the best of them. */
export class VarazizazuResultItem extends mui.ui.pvp.item.VarazizazuResultItemUI {
  setRef(camp: CampRef, insType: number) {
    const { campInfo, mode, refs } = campBattleOf(insType);
    const record = InsProxy.re.getBattleData(mode.recordType);
    const isOwn = camp.campId === campInfo.camp;
    const { img, row: rowImage, colour } = looks[isOwn ? 'own' : 'other'];
    const members = PvpUtil.campMembers(record, camp.campId);
    const best = members[0]?.score > 0 ? members[0] : null;
    this.img.skin = picture(img);
    this.imgIconColor.skin = colourMark(isOwn);
    this.imgIcon.skin = campSign(camp === refs.idx0CampRef);
    this.imgWin.skin = resultMark(isOwn ? campInfo.winStatus : opposite[campInfo.winStatus]);
    this.lblDesc.color = colour;
    this.lblDesc.text = StrUtil.format('{0}阵营资源: {1}', camp.desc, PvpUtil.campScore(record, camp.campId));
    const { list } = this;
    list.renderHandler = (row: Node, index) => {
      const info: net.CmdPlayerSettleInfo = list.getItem(index);
      (row.getNodeByName('img') as Image).skin = picture(rowImage);
      row.getNodeByName('imgMvp')!.visible = info === best;
      writeMember(row, info.playerId === C_Player.playerId ? self : others, info);
    };
    list.array = members;
    UIUtil.addListArrow(list, undefined, this.imgArrow);
  }
}
