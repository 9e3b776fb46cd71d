import { AppFacade } from '#frame/AppFacade';
import { EFnId } from '#frame/enums/EFnId';
import { NotifyName } from '#frame/names/NotifyName';
import { SubMediator } from '#frame/window/SubMediator';
import { AttrUtil } from '#hero/attr/AttrUtil';
import { GemProxy } from '#hero/gem/GemProxy';
import { GemRefMgr } from '#hero/gem/GemRefMgr';
import { ItemFactory } from '#items/item/ItemFactory';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { RPMgr } from '#player/redpoint/RPMgr';
import { pay } from '../common/pay';
import { showAttributes } from '../common/showAttributes';

const gemTab = 3;
const [enough, short] = ['#2c8a1c', '#d3271b'];

/** The collection of gems: each stage makes all heroes stronger. */
export class GeneralGemBookStageSub extends SubMediator<mui.ui.general.GeneralGemBookStageSubUI> {
  static readonly NAME = 'GeneralGemBookStageSub';

  init() {
    this.viewComponent = new mui.ui.general.GeneralGemBookStageSubUI();
  }

  protected override reactions(): Reactions {
    return { [CmdCode.GemBookStageUp]: () => this.show(), [NotifyName.ItemRefresh]: () => this.showCost() };
  }

  onInitUI() {
    const { btnLevel, btnIllustrated } = this.view;
    btnLevel.on('click', () => void pay(btnLevel, this.next?.cost, () => GemProxy.re.sendGemBookStageUp()));
    btnIllustrated.on('click', () => AppFacade.it.sendJumpByFnId(EFnId.Bag, [gemTab]));
    this.show();
  }

  private get next() {
    return GemRefMgr.it.getGemBookStageRef(GemProxy.re.getBookStage() + 1);
  }

  private show() {
    const stage = GemProxy.re.getBookStage();
    const [now, next] = [stage, stage + 1].map(order =>
      AttrUtil.getPropByStr(GemRefMgr.it.getGemBookStageRef(order)?.attrs),
    );
    this.view.lbStage.text = `  ${stage}`;
    const rows = AttrUtil.getPropDescArr2(next.size ? next : now);
    const current = rows.map(([, , id]) => AttrUtil.getPropDescById(id, now.get(id) ?? 0)!);
    showAttributes(this.view.listAtr, current, next.size ? rows : []);
    this.showCost();
  }

  private showCost() {
    const { boxUpLevel, imgLevel, lbLevel, btnLevel } = this.view;
    const cost = ItemFactory.it.key2Item(this.next?.cost);
    boxUpLevel.visible = !!cost;
    if (!cost) return;
    const held = cost.getBagCount();
    const isCovered = held >= cost.count;
    imgLevel.skin = cost.getIcon();
    Object.assign(lbLevel, { text: `${held}/${cost.count}`, color: isCovered ? enough : short });
    RPMgr.setIcon(isCovered, btnLevel);
  }
}
