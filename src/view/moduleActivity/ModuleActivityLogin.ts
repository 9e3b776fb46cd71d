import { ModuleActivityProxy } from '#activity/moduleActivity/ModuleActivityProxy';
import type { ModuleActivityRewardRef } from '#activity/moduleActivity/moduleActivityRefs';
import { Skeleton } from '#engine/animation/Skeleton';
import { clock } from '#engine/clock';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/text/Label';
import { AppFacade } from '#frame/AppFacade';
import { AniMgr } from '#frame/animation/AniMgr';
import { EItemFnType } from '#frame/enums/shared';
import { getAsset } from '#frame/tables/AssetsRefMgr';
import { GeneralRefMgr } from '#frame/tables/GeneralRefMgr';
import { SpineStyleRefMgr } from '#frame/tables/SpineStyleRefMgr';
import { StrUtil } from '#frame/util/StrUtil';
import { TimeUtil } from '#frame/util/TimeUtil';
import { CommonName } from '#frame/values/CommonName';
import { CommonProxy } from '#frame/values/CommonProxy';
import { BaseMediator } from '#frame/window/BaseMediator';
import { MountRefMgr } from '#hero/mount/MountRefMgr';
import { PetRefMgr } from '#hero/pet/PetRefMgr';
import { ItemFactory } from '#items/item/ItemFactory';
import type { ItemVO } from '#items/item/ItemVO';
import { mui } from '#mui';
import { net } from '#protocol';
import { countDown } from '../common/countDown';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    /** The hub's activity. */
    ModuleActivityLogin: string;
  }
}

/** Where the first slot stands: alone in the middle, or beside the second. */
const middle = 166;
const side = 27;
const aboveFigure = 10;

/** A festival is on: who can be won there. It comes up after each login until the player ticks it off for the day. */
export class ModuleActivityLogin extends BaseMediator<mui.ui.moduleActivity.ModuleActivityLoginUI, string> {
  static readonly NAME = 'ModuleActivityLogin';

  init() {
    this.toDialog();
    this._isEventSwitch = true;
    this.viewComponent = new mui.ui.moduleActivity.ModuleActivityLoginUI();
  }

  private get refMgr() {
    return ModuleActivityProxy.re.getRefMgr(this._args);
  }

  onInitUI() {
    const { view, refMgr } = this;
    view.btnGo.on('click', () => this.go());
    const rows = refMgr?.getShownRewardRefs() ?? [];
    if (!rows.length) {
      clock.frameOnce(1, this, this.destroy);
      return;
    }
    const { startTime, description } = refMgr!.getActVO()!;
    const [{ big, btnSkin, title, endTime }] = rows;
    this.collectAsset(big);
    view.imgBg.skin = big;
    view.btnGo.skin = btnSkin;
    view.imgTitle.skin = title;
    view.lblDesc.text = description;
    countDown(view.lblTime, startTime + 1000 * endTime, { text: '进行中:{0}', ended: '已结束' });
    view.imgBg1.x = rows.length === 1 ? middle : side;
    for (const [index, slot] of [view.imgBg1, view.imgBg2].entries()) this.showGuest(slot, rows[index]);
  }

  override onClose() {
    if (this.view.check.selected)
      void CommonProxy.re.sendPlayerAppendInfoSave(CommonName.ModuleActivityLogin, String(TimeUtil.serverTime));
  }

  private go() {
    if (this.refMgr) AppFacade.it.sendJumpByFnId(this.refMgr.fnId);
    else this.destroy();
  }

  private showGuest(slot: Node, row: ModuleActivityRewardRef | undefined) {
    const item = ItemFactory.it.key2Item(row?.reward);
    slot.visible = !!item;
    if (!item) return;
    const box = slot.findNode('boxAni')!;
    const plate = box.getNodeByName('imgName')!;
    plate.zOrder = aboveFigure;
    (plate.findNode('lblName') as Label).text = `${row!.typeName}l${item.getName()}`;
    const [scale, x, y] = StrUtil.split2Float(row!.pos, '_');
    box.position.set(x, y);
    for (const { style, animation } of figuresOf(item)) this.addFigure(box, style, animation, scale);
  }

  private addFigure(box: Node, styleId: number, animation: string, scale: number) {
    const style = SpineStyleRefMgr.it.getRef(styleId);
    if (!style) return;
    const figure = box.addChild(new Skeleton());
    figure.scale.set(scale * style.scale, Math.abs(scale * style.scale)); // below 0 it looks the other way
    AniMgr.it.loadSpine(figure, getAsset(style.name), loaded => loaded.play(animation), this.mediatorName);
  }
}

/** From back to front. */
function figuresOf(item: ItemVO): { style: number; animation: string }[] {
  if (item.isType(net.CmdItemType.general_debris))
    return [{ style: GeneralRefMgr.it.getGeneralRef(item.refId)?.ani ?? 0, animation: 'idle' }];
  if (item.fnType === EItemFnType.Mount) {
    const style = MountRefMgr.it.getMountRef(item.refId)?.spineId ?? 0;
    return ['idle_hou', 'idle_qian'].map(animation => ({ style, animation }));
  }
  if (item.fnType === EItemFnType.Pet)
    return [{ style: PetRefMgr.it.getPetRef(item.refId)?.spineId ?? 0, animation: 'idle' }];
  return [];
}
