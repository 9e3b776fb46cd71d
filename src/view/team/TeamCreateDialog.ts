import { clock } from '#engine/clock';
import type { PointerEvent } from '#engine/Pointer';
import { NotifyName } from '#frame/names/NotifyName';
import { Second } from '#frame/settings/ClientConst';
import { Color } from '#frame/settings/colors';
import { UIUtil } from '#frame/ui/UIUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { TeamProxy } from '#guild/team/TeamProxy';
import { TeamRefMgr } from '#guild/team/TeamRefMgr';
import { TeamUtil } from '#guild/team/TeamUtil';
import { ItemFactory } from '#items/item/ItemFactory';
import type { ItemVO } from '#items/item/ItemVO';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { showAmount } from '../common/showAmount';
import { IconCarousel } from './IconCarousel';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    TeamCreateDialog: undefined;
  }
}

const rest = 3 * Second;
/** Pixels after which a touch is a swipe. */
const swipe = 40;

/** A name and a sign for a new team; or other ones, for the leader of one. */
export class TeamCreateDialog extends BaseMediator<mui.ui.team.TeamCreateDialogUI> {
  static readonly NAME = 'TeamCreateDialog';
  private icons!: IconCarousel;
  private cost: ItemVO | null = null;
  private pressedAt = Number.NEGATIVE_INFINITY;
  private swipedFrom: number | null = null;
  /** The team is there already, and gets another name or sign. */
  private readonly isChange = TeamProxy.re.isLeader();

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.team.TeamCreateDialogUI();
  }

  protected override reactions(): Reactions {
    return {
      [NotifyName.ItemsUpdate]: () => this.colourCost(Color.Green),
      // He leads no more, or has found a team meanwhile: what he is about to do is something else now.
      [CmdCode.TeamInfo]: () => {
        if (TeamProxy.re.isLeader() !== this.isChange) this.destroy();
      },
    };
  }

  onInitUI() {
    const { view } = this;
    const { team } = TeamProxy.re;
    if (team && !team.iIsLeader) return clock.frameOnce(1, this, this.destroy);
    if (team) {
      view.lblTitle.text = '修改战队';
      view.btnCreate.label = '修改';
      view.inputName.text = team.name;
    }
    this.showCost();
    const { teamIconRefs } = TeamRefMgr.it;
    const position = team ? teamIconRefs.findIndex(({ refId }) => refId === team.avatarRefId) : 0;
    this.icons = new IconCarousel(view.boxIcon, Math.max(0, position));
    view.imgLeft.on('click', () => this.turn(() => this.icons.left()));
    view.imgRight.on('click', () => this.turn(() => this.icons.right()));
    view.boxIcon.on('mousedown', ({ stageX }: PointerEvent) => void (this.swipedFrom = stageX));
    view.boxIcon.on('mousemove', ({ stageX }: PointerEvent) => this.swipe(stageX));
    view.btnCreate.on('click', () => void this.press());
    this.turn(() => {});
  }

  private get costKey(): string | undefined {
    const { cost, modifyCost } = TeamRefMgr.it.teamCfgRef;
    return TeamProxy.re.team ? modifyCost : cost;
  }

  private showCost() {
    const { imgCost, lblCost } = this.view;
    this.cost = ItemFactory.it.key2Item(this.costKey);
    lblCost.visible = imgCost.visible = !!this.cost;
    showAmount(imgCost, lblCost, this.cost);
    this.colourCost('#147b00');
  }

  private colourCost(enough: string) {
    if (this.cost) this.view.lblCost.color = this.cost.isEnough() ? enough : Color.Red;
  }

  private turn(act: () => void) {
    act();
    this.view.imgLeft.visible = this.icons.hasLeft;
    this.view.imgRight.visible = this.icons.hasRight;
  }

  /** One sign for each movement of the finger. */
  private swipe(x: number) {
    if (this.swipedFrom === null || Math.abs(x - this.swipedFrom) < swipe) return;
    const isLeft = x > this.swipedFrom;
    this.swipedFrom = null;
    this.turn(() => (isLeft ? this.icons.left() : this.icons.right()));
  }

  private async press() {
    if (clock.date() - this.pressedAt < rest) return;
    this.pressedAt = clock.date();
    const name = this.view.inputName.text;
    if (!(await TeamUtil.canChangeText(name, TeamRefMgr.it.teamCfgRef.nameLmt, this.costKey))) return;
    const { refId } = this.icons;
    const { team } = TeamProxy.re;
    if (!refId || this.view.destroyed) return;
    if (team && name === team.name && refId === team.avatarRefId) return UIUtil.showTips('数据没有变化');
    await TeamProxy.re.sendTeamCreateSet(name, refId); // when it is refused he may choose another name
    if (!this.view.destroyed) this.destroy();
  }
}
