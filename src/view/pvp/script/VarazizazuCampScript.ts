import type { Image } from '#engine/controls/Image';
import type { List } from '#engine/controls/List';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/text/Label';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { SMediator } from '#frame/window/SMediator';
import { InsProxy } from '#instance/ins/InsProxy';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { C_Player } from '#player/player/PlayerVO';
import type { net } from '#protocol';
import { campBattleOf } from '#pvp/camps/campBattles';
import type { CampRef } from '#pvp/camps/campRefs';
import { PvpUtil } from '#pvp/camps/PvpUtil';
import { writeMember } from '../looks';

const looks = {
  own: { img: 'single/worldBoss/sjboss_07_04.png', stroke: '#376385' },
  other: { img: 'single/worldBoss/sjboss_07_01.png', stroke: '#af2d3d' },
};
const [self, others] = ['#147b00', '#4d4e4f'];

type Block = Node & { img: Image; lblName: Label; list: List; imgArrow: Node };

/** One camp: what it has gathered, and who has done most for it. */
export class VarazizazuCampScript extends SMediator<Block> {
  static override readonly NAME = '#VarazizazuCampScript';
  private camp: CampRef | null = null;
  private fnId = 0;

  protected override reactions(): Reactions {
    return { [CmdCode.InsSettlementBc]: () => this.draw() };
  }

  override onRegister() {
    const { list, imgArrow } = this.view;
    list.renderHandler = (row: Node, index) => {
      const info: net.CmdPlayerSettleInfo = list.getItem(index);
      (row.getNodeByName('img') as Image).skin = `ui/jgg/jgg_1${index % 2 ? 0 : 1}.png`;
      writeMember(row, info.playerId === C_Player.playerId ? self : others, info);
    };
    UIUtil.addListArrow(list, undefined, imgArrow);
  }

  flush(camp: CampRef, fnId: number) {
    Object.assign(this, { camp, fnId });
    this.draw();
  }

  private draw() {
    const { camp, fnId, view } = this;
    if (!camp) return;
    const record = InsProxy.re.getBattleDataByFn(fnId);
    const { img, stroke } = looks[campBattleOf(fnId).campInfo.camp === camp.campId ? 'own' : 'other'];
    view.img.skin = img;
    view.lblName.strokeColor = stroke;
    view.lblName.text = StrUtil.format('{0}阵营资源: {1}', camp.desc, PvpUtil.campScore(record, camp.campId));
    view.list.array = PvpUtil.campMembers(record, camp.campId);
  }
}
