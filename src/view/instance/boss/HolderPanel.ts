import { ESpriteType } from '#combat/enums';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/text/Label';
import { AppFacade } from '#frame/AppFacade';
import { NotifyName } from '#frame/names/NotifyName';
import { InsProxy } from '#instance/ins/InsProxy';
import { C_Player } from '#player/player/PlayerVO';
import type { net } from '#protocol';
import type { PlayerHead } from '../../common/PlayerHead';

/** As `holder` of the scene `wbBattleTop` makes them. */
export type HolderView = Node & { uiHead: Node; lblName: Label; lblTips: Node; lblTips2: Node; btnAtk: Node };

/** Who holds a boss for whom players fight each other, and the way to take the boss from him. */
export class HolderPanel {
  private readonly head: PlayerHead;
  private readonly bareFrame: string;
  private shown = 0;

  constructor(private readonly view: HolderView) {
    this.head = view.uiHead as PlayerHead;
    this.bareFrame = this.head.imgFrame.skin;
    view.btnAtk.on('click', () =>
      AppFacade.it.eventAll(NotifyName.MapWorldBossAtkOther, [this.shown, ESpriteType.Actor]),
    );
  }

  /** 0 for nobody. The player may attack whoever is no friend of his. */
  show(id: number, isFriend: (holder: net.CmdScenePlayerDescVO) => boolean = () => false) {
    const { lblName, lblTips, lblTips2, btnAtk } = this.view;
    const isOwn = !!id && id === C_Player.playerId;
    const other = isOwn ? undefined : InsProxy.re.getPlayerDesc(id);
    const isFoe = !!other && !isFriend(other);
    const isTarget = isFoe && InsProxy.re.isIAtkTarget(id);
    this.shown = id;
    lblTips.visible = isOwn;
    lblTips2.visible = isTarget;
    btnAtk.visible = isFoe && !isTarget;
    lblName.text = isOwn ? C_Player.nickname : (other?.name ?? '暂无');
    if (isOwn) this.head.setThisData();
    else if (other) this.head.setPersonality(other.personality);
    else {
      this.head.setIcon('');
      this.head.setFrameSkin(this.bareFrame);
    }
  }
}
