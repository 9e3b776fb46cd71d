import { clock } from '#engine/clock';
import { EFnId } from '#frame/enums/EFnId';
import { EItemRefId } from '#frame/enums/EItemRefId';
import type { JumpFnVO } from '#frame/JumpFnVO';
import { NotifyName } from '#frame/names/NotifyName';
import { UIUtil } from '#frame/ui/UIUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { TalentProxy } from '#hero/talent/TalentProxy';
import { TalentRefMgr } from '#hero/talent/TalentRefMgr';
import { ItemFactory } from '#items/item/ItemFactory';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { celebrate, prepare } from '../common/celebrate';
import { GoodsAddScript } from '../goods/GoodsAddScript';
import type { TalenAttrItem } from './TalenAttrItem';
import type { TalenAttrTwoItem } from './TalenAttrTwoItem';
import { TalentActivationSub } from './TalentActivationSub';
import type { TalentTip } from './TalentNode';
import { TalentTree } from './TalentTree';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    TalentMainView: JumpFnVO | undefined;
  }
}

const leafTarget = '4';
const buttonTarget = '5';

/** Around the middle of the picture that has just been lit. */
function light(node?: TalenAttrItem | TalenAttrTwoItem) {
  if (node) celebrate(node, 'leaf', node.width / 2, node.imgItem.y + node.imgItem.height / 2);
}

/** The tree of talents. It is built once; afterwards only what has changed is drawn anew. */
export class TalentMainView extends BaseMediator<mui.ui.talent.TalentMainViewUI> {
  static readonly NAME = 'TalentMainView';
  static readonly fnId = EFnId.Talent;

  private tree!: TalentTree;
  /** A blossom that can be had: the arrow at the foot tells of it while it lies further down. */
  private hint: TalenAttrTwoItem | null = null;

  init() {
    this.viewComponent = new mui.ui.talent.TalentMainViewUI();
  }

  protected override reactions(): Reactions {
    return {
      [CmdCode.TalentActive]: refId => this.onActive(refId),
      [CmdCode.TalentAdvanceActive]: refId => this.onAdvance(refId),
      [NotifyName.ItemRefresh]: () => this.refreshNext(),
      [NotifyName.TalentTips]: tip => this.tell(tip),
    };
  }

  onInitUI() {
    const { panel, imgTips, uiItemTop } = this.view;
    const { res4 } = uiItemTop;
    prepare(this.mediatorName, 'leaf');
    UIUtil.destroyAllComponent(res4);
    res4.dataSource = ItemFactory.it.refId2Item(EItemRefId.TalenItem2);
    res4.addScript(GoodsAddScript, { enableAdd: true, htmlY: 7, htmlCenter: true, fixTopCD: false });
    panel.removeChildren();
    this.tree = new TalentTree(panel);
    this.hint = [...this.tree.blossoms.values()].findLast(blossom => blossom.isCanUp()) ?? null;
    imgTips.visible = false;
    imgTips.on('click', () => this.hint && this.centre(this.hint.y + this.hint.height / 2));
    panel.vScrollBar?.on('move', this.showHint, this);
    clock.frameOnce(1, this, this.showPresentRow);
  }

  // ---- scrolling

  private centre(y: number) {
    const { panel } = this.view;
    panel.scrollTo(0, y - panel.height / 2);
  }

  private showPresentRow() {
    const refs = TalentRefMgr.it.getTalentRefs();
    const next = TalentRefMgr.it.getTalentRef(TalentProxy.re.getTalentVO()?.nextId ?? 1) ?? refs.at(-1);
    const row = next && this.tree.rowOf(next.level);
    if (row) this.centre(row.y);
    this.showHint();
  }

  private showHint() {
    const { hint, view } = this;
    const { panel, imgTips } = view;
    const isBelow = !!hint?.isCanUp() && hint.y - (panel.vScrollBar?.value ?? 0) > panel.height;
    imgTips.visible = isBelow;
  }

  // ---- news

  private onActive(refId: number) {
    const { tree } = this;
    light(tree.leaves.get(refId));
    tree.updateLeaf(refId);
    tree.updateLeaf(refId + 1);
    tree.fillBranch(refId + 1);
    const level = TalentRefMgr.it.getTalentRef(refId)?.level ?? 0;
    const blossom = TalentRefMgr.it.getTalentAdvanceLevelRef(level);
    if (blossom) this.updateBlossom(blossom.refId);
  }

  private onAdvance(refId: number) {
    const { tree } = this;
    light(tree.blossoms.get(refId));
    tree.updateBlossom(refId);
    tree.fillStalk(refId + 1);
    this.updateBlossom(refId + 1);
  }

  /** What is held has changed, and so has what can be paid. */
  private refreshNext() {
    const talents = TalentProxy.re.getTalentVO();
    if (!talents) return;
    this.tree.updateLeaf(talents.nextId);
    this.updateBlossom(talents.nextAdvanceId);
  }

  private updateBlossom(refId: number) {
    this.tree.updateBlossom(refId);
    const blossom = this.tree.blossoms.get(refId);
    if (blossom?.isCanUp()) this.hint = blossom;
    this.showHint();
  }

  private tell(tip: TalentTip) {
    const bubble = this.view.addChild(new TalentActivationSub());
    bubble.show(tip);
    if (!bubble.destroyed && !bubble.btnAc.disabled) this.setGuideUI(buttonTarget, bubble.btnAc, true);
  }

  protected override collectGuideNode() {
    this.setGuideUI(leafTarget, () => this.tree.brightLeaf);
  }
}
