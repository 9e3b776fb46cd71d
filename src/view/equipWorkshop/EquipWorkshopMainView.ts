import { Skeleton } from '#engine/animation/Skeleton';
import { clock } from '#engine/clock';
import { tween } from '#engine/tween/Tween';
import { EFnId } from '#frame/enums/EFnId';
import { QualityColor } from '#frame/settings/colors';
import { SoundMgr } from '#frame/sound/SoundMgr';
import { EquipWorkshopColor } from '#frame/texts/captions';
import { Lang } from '#frame/texts/Lang';
import { tran } from '#frame/texts/translate';
import { HtmlUtil } from '#frame/ui/HtmlUtil';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { EquipWorkshopProxy } from '#hero/equipWorkshop/EquipWorkshopProxy';
import { EquipWorkshopRefMgr } from '#hero/equipWorkshop/EquipWorkshopRefMgr';
import { GoodsUtils } from '#items/item/GoodsUtils';
import { ItemFactory } from '#items/item/ItemFactory';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { spend } from '#net/spend';
import type { net } from '#protocol';
import { ChooseCountScript } from '../common/ChooseCountScript';
import { ChooseCountVO } from '../common/ChooseCountVO';
import { EquipWorkshopButtonItem, EquipWorkshopProItem } from './cells';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    EquipWorkshopMainView: undefined;
  }
}

const smith = 'spine/equip/ui-qianghua.sk';
const [enough, lacking] = ['#4f4e4a', '#ff0000'];
const oreTime = 200;
/** When the hammer meets the iron; ms. */
const blows = [400, 920, 1440];
const fire = { x: 387, y: 460 };

/** The smithy: a material goes in, and equipment comes out by chance. */
export class EquipWorkshopMainView extends BaseMediator<mui.ui.equipWorkshop.EquipWorkshopMainViewUI> {
  static readonly NAME = 'EquipWorkshopMainView';
  static readonly fnId = EFnId.EquipWorkshop;

  private material = 0;
  private isBusy = false;
  private places: { x: number; y: number }[] = [];
  private figure: Skeleton | null = null;

  init() {
    this.viewComponent = new mui.ui.equipWorkshop.EquipWorkshopMainViewUI();
  }

  protected override reactions(): Reactions {
    return {
      [CmdCode.EquipWorkshopSetLevel]: () => this.show(),
      [CmdCode.EquipWorkshopStart]: equips => this.onForged(equips),
    };
  }

  private get ores() {
    const { imgOre1, imgOre2, imgOre3 } = this.view;
    return [imgOre1, imgOre2, imgOre3];
  }

  private get info() {
    return EquipWorkshopProxy.re.getEquipWorkshopInfoVO();
  }

  private get countOf(): ChooseCountScript {
    return this.view.chooseCount.getScript(ChooseCountScript)!;
  }

  /** Of one piece. */
  private get cost(): number {
    return EquipWorkshopRefMgr.it.getEquipWorkshopCostRef(this.material, this.info?.level ?? 0)?.num ?? 0;
  }

  onInitUI() {
    const { btnUp, btnDown, btnForge, listItem, listPro } = this.view;
    const materials = EquipWorkshopRefMgr.it.getEquipWorkshopItems();
    this.material = materials[0]?.refId ?? 0;
    this.places = this.ores.map(({ x, y }) => ({ x, y }));
    btnUp.on('click', () => this.changeLevel(true));
    btnDown.on('click', () => this.changeLevel(false));
    btnForge.on('click', () => this.forge());
    listPro.itemRender = EquipWorkshopProItem;
    listPro.renderHandler = (cell: EquipWorkshopProItem, index: number) => cell.setData(listPro.array[index]);
    listItem.itemRender = EquipWorkshopButtonItem;
    listItem.renderHandler = (cell: EquipWorkshopButtonItem, index: number) =>
      cell.setData(materials[index].refId, materials[index].refId === this.material);
    listItem.mouseHandler = ({ type }, index) => type === 'click' && this.choose(materials[index].refId);
    this.rest();
    this.show();
  }

  private choose(material: number) {
    if (this.isBusy || material === this.material) return;
    this.material = material;
    this.countOf.value = 1;
    this.show();
  }

  // ---- what is shown

  private show() {
    const { info, view, material, cost } = this;
    const luck = info?.getEquipWorkshopLuckyRef();
    if (!info || !luck) return;
    const sure = HtmlUtil.color(tran(EquipWorkshopColor[luck.assignOrder]), QualityColor[luck.assignOrder]);
    view.htmlLuck.innerHTML = StrUtil.format('再获得{0}分必出{1}', luck.score - info.score, sure);
    view.progLuck.value = info.score / luck.score;
    view.lblLuck.text = `${info.score}/${luck.score}`;
    view.lblLevel.text = StrUtil.format(Lang.x48, info.level);
    view.listItem.array = [...EquipWorkshopRefMgr.it.getEquipWorkshopItems()];
    view.listPro.array = EquipWorkshopRefMgr.it.getEquipWorkshopProShowRefs(material, info.level);
    const item = ItemFactory.it.refId2Item(material);
    for (const icon of [view.imgCost, view.imgTotal, ...this.ores]) icon.skin = item.getIcon();
    item.count = cost;
    Object.assign(view.lblCost, { text: `x${cost}`, color: item.isEnough() ? enough : lacking });
    const max = Math.max(1, Math.floor(item.getBagCount() / Math.max(1, cost)));
    const num = this.countOf.value || 1;
    this.countOf.vo = new ChooseCountVO({ min: 1, max, num, chooseFn: () => this.showTotal() });
    this.showTotal();
  }

  private showTotal() {
    this.view.lblTotal.text = `x${this.cost * this.countOf.value}`;
  }

  // ---- what is done

  private changeLevel(up: boolean) {
    const next = this.info?.getNextEquipWorkshopLevelRef(up);
    if (next && !this.isBusy)
      void spend(this.view.btnForge, () => EquipWorkshopProxy.re.sendEquipWorkshopSetLevel(next.level));
  }

  private forge() {
    const { material, cost, countOf, isBusy } = this;
    if (isBusy || !GoodsUtils.goodsCheck(ItemFactory.it.ref2Item(material, cost * countOf.value))) return;
    void spend(this.view.btnForge, () => EquipWorkshopProxy.re.sendEquipWorkshopStart(material, countOf.value));
  }

  private onForged(equips: readonly net.CmdEquipVO[]) {
    if (!equips.length) this.countOf.value = 1;
    this.show();
    if (!equips.length) return UIUtil.showTips(Lang.x49);
    this.isBusy = true;
    this.view.chooseCount.mouseEnabled = false;
    for (const ore of this.ores) tween(ore, { ...fire, scaleX: 0, scaleY: 0 }, oreTime, { replace: true });
    clock.once(oreTime, this, this.strike, equips);
  }

  private strike(equips: readonly net.CmdEquipVO[]) {
    const { figure } = this;
    if (!figure?.ready) return this.finish(equips);
    figure.play(0, false, () => this.finish(equips));
    for (const time of blows) clock.once(time, this, () => SoundMgr.it.playSound('forge'));
  }

  private finish(equips: readonly net.CmdEquipVO[]) {
    if (this.view.destroyed) return;
    this.ores.forEach((ore, index) => void Object.assign(ore, { ...this.places[index], scaleX: 1, scaleY: 1 }));
    this.isBusy = false;
    this.view.chooseCount.mouseEnabled = true;
    UIUtil.showRewardGetTip(
      equips.map(({ equipId, equipRefId }) => Object.assign(ItemFactory.it.ref2Item(equipRefId, 1), { id: equipId })),
    );
    this.rest();
  }

  /** The hammer rests until the next piece. */
  private rest() {
    this.figure?.destroy();
    const figure = this.view.boxForge.addChild(new Skeleton());
    figure.position.set(-100, -20);
    figure.scale.set(1.4);
    figure.load(smith, loaded => loaded && figure.play('idle'));
    this.figure = figure;
  }
}
