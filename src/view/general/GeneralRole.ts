import { Image } from '#engine/controls/Image';
import type { Node } from '#engine/Node';
import { Label } from '#engine/text/Label';
import { EFnId } from '#frame/enums/EFnId';
import { NotifyName } from '#frame/names/NotifyName';
import { getAsset } from '#frame/tables/AssetsRefMgr';
import { GeneralRefMgr } from '#frame/tables/GeneralRefMgr';
import { StrUtil } from '#frame/util/StrUtil';
import { openWindow } from '#frame/window/openWindow';
import { GeneralProxy } from '#hero/general/GeneralProxy';
import { GeneralVO } from '#hero/general/GeneralVO';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { spend } from '#net/spend';
import { RPMgr } from '#player/redpoint/RPMgr';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';
import { MapFacade } from '#world/facade/MapFacade';
import { celebrate, prepare, type Step } from '../common/celebrate';
import { countUp } from '../common/countUp';
import { FnTabMediator } from '../fn/FnTabMediator';
import { showLearned } from './showLearned';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    /** The hero's id. */
    GeneralRole: { data: number };
  }
}

const wordsPerLine = 3;
/** Of the figure, in its box. */
const feet = { x: 200, y: 424 };

/** One hero: who he is, and the pages of his growth. */
export class GeneralRole extends FnTabMediator<mui.ui.general.GeneralRoleUI> {
  static readonly NAME = 'GeneralRole';
  static readonly fnId = EFnId.General;
  override readonly tellsPower = true;
  protected override _hasRedPoint = true;
  protected override _isAdjustPanelRight = true;
  protected override _isEventSwitch = true;
  protected override _atlasNames = ['res/atlas/ui/general.atlas'];
  /** Those among whom the arrows lead. */
  private others: GeneralVO[] = [];
  /** Whose red points the tabs show. */
  private marked = 0;
  /** Who stood there last, as he was then. */
  private seen = { generalId: 0, level: 0, star: 0 };

  init() {
    this.viewComponent = new mui.ui.general.GeneralRoleUI();
  }

  protected override reactions(): Reactions {
    return {
      [CmdCode.GeneralFight]: () => this.destroy(),
      [CmdCode.GeneralDown]: () => this.destroy(),
      [CmdCode.GeneralUpdateBc]: () => this.showHero(),
      [CmdCode.EquipDress]: () => this.celebrate('gear'),
      [CmdCode.GemDress]: () => this.celebrate('gear'),
      [CmdCode.GeneralDevilFruitDress]: () => this.celebrate('skill'),
    };
  }

  private get hero(): GeneralVO {
    return GeneralProxy.re.getGeneral(GeneralProxy.re.curSelect ?? 0, true)!;
  }

  override onInitUI() {
    const { view } = this;
    prepare(this.mediatorName, 'level', 'star', 'skill', 'gear');
    this.choose();
    view.imgLeft.on('click', () => this.turn(-1));
    view.imgRight.on('click', () => this.turn(1));
    view.btnProp.on('click', () => openWindow('GeneralProp', this.hero.generalId));
    view.btnReplace.on('click', () => this.replace(false));
    view.btnDown.on('click', () => this.down());
    view.btnUp.on('click', () => this.up());
    this.showHero();
    super.onInitUI();
  }

  /** Another hero was asked for while the window was open. */
  override onReopen() {
    this.setTabRedPoint(false);
    this.choose();
    this.setTabRedPoint(true);
    this.sendNotification(NotifyName.GeneralSwitch);
    this.showHero();
    super.onReopen();
  }

  private choose() {
    GeneralProxy.re.curSelect = Number(this.tabArgs.data);
    this.others = comradesOf(this.hero);
    this.view.imgLeft.visible = this.view.imgRight.visible = this.others.length !== 1;
  }

  /** To the next one; from the last to the first. */
  private turn(step: number) {
    const { length } = this.others;
    if (!length) return;
    const index = this.others.findIndex(({ generalId }) => generalId === this.hero.generalId);
    this.setTabRedPoint(false);
    GeneralProxy.re.curSelect = this.others[(index + step + length) % length].generalId;
    this.setTabRedPoint(true);
    this.sendNotification(NotifyName.GeneralSwitch);
    this.showHero();
  }

  // ---- the line-up

  /** With `asks` he wants to join, and somebody has to make room. */
  private replace(asks: boolean) {
    openWindow('GeneralBattle', { isReplaceFight: asks, replaceGeneralId: this.hero.generalId });
  }

  private down() {
    const { generalId } = this.hero;
    if (MapFacade.it.canUpDownGeneral()) void spend('line-up', () => GeneralProxy.re.sendGeneralDown(generalId));
  }

  private up() {
    const { generalId } = this.hero;
    if (GeneralProxy.re.isFightMax()) this.replace(true);
    else void spend('line-up', () => GeneralProxy.re.sendGeneralFight(generalId));
  }

  // ---- what he looks like

  private showHero() {
    const { view, hero } = this;
    const ref = hero.getRef();
    if (!ref) return;
    const name = ref.generalName;
    view.lblName.text = name;
    view.lblName.fontSize = name.length <= 7 ? 36 : name.length > 9 ? 24 : 28;
    countUp(view.lblPower, hero.getPower(), hero.generalId === this.seen.generalId);
    view.imgType.skin = hero.getTypeSkin();
    view.imgRank.skin = `ui/general/js_05_0${ref.color - 1}.png`;
    view.imgFight.visible = view.btnReplace.visible = view.btnDown.visible = hero.isSelect;
    view.btnUp.visible = hero.isHave() && !hero.isSelect;
    const [scale, x, y] = StrUtil.split2Float(ref.transform1, '_');
    view.imgFigure.skin = getAsset(ref.icon);
    view.imgFigure.scale.set(scale);
    view.imgFigure.position.set(x, y);
    this.showSpeciality(ref.speciality.split('#').filter(Boolean));
    this.showGrowth();
  }

  /** What has changed since he was last looked at, the greatest first. */
  private showGrowth() {
    const { seen, hero } = this;
    const { generalId, level, star } = hero;
    this.seen = { generalId, level, star };
    if (seen.generalId !== generalId) return;
    const learned = GeneralRefMgr.it
      .getGeneralSkillGroupRefs(generalId)
      .flat()
      .find(({ lock }) => lock > seen.level && lock <= level);
    if (star > seen.star) this.celebrate('star');
    else if (learned) {
      this.celebrate('skill');
      showLearned(this.view.boxFigure, getAsset(learned.icon), this.tabOf(EFnId.Skill));
    } else if (level > seen.level) this.celebrate('level');
  }

  private celebrate(step: Step) {
    celebrate(this.view.boxFigure, step, feet.x, feet.y);
  }

  private tabOf(fnId: number): Node | undefined {
    return this.tab.items[this.subFns.findIndex(fn => fn.fnId === fnId)];
  }

  /** In the middle, three to a line. */
  private showSpeciality(words: readonly string[]) {
    const { boxSpeciality } = this.view;
    for (const plate of boxSpeciality.nodes) plate.destroy();
    const [width, height, gap] = [128, 38, 8];
    words.forEach((word, index) => {
      const line = Math.floor(index / wordsPerLine);
      const inLine = Math.min(wordsPerLine, words.length - line * wordsPerLine);
      const left = (boxSpeciality.width - inLine * (width + gap) + gap) / 2;
      const plate = new Image();
      plate.skin = 'ui/jgg/smoke.png';
      plate.size(width, height);
      plate.position.set(left + (index % wordsPerLine) * (width + gap), line * (height + 4));
      const text = new Label();
      Object.assign(text, { text: word, fontSize: 20, color: '#ffffff', stroke: 3, strokeColor: '#2a1208' });
      Object.assign(text, { centerX: 0, centerY: 0 });
      plate.addChild(text);
      boxSpeciality.addChild(plate);
    });
  }

  // ---- red points and the end

  protected override setTabRedPoint(flag: boolean) {
    if (flag) this.marked = this.hero.generalId;
    this.subFns.forEach(({ fnId }, index) => {
      const path = RPPathMgr.p3(RPPathMgr.prePath(EFnId.General), this.marked, RPPathMgr.fnId(fnId));
      const item = this.tab.items[index];
      if (flag) RPMgr.setNode(item, path);
      else RPMgr.removeNode(path, false, item);
    });
  }

  override onClose() {
    super.onClose();
    this.sendNotification(NotifyName.GeneralListRefresh);
  }
}

/** Of the line-up those in it, of the others all whom the player has; of strangers all strangers. */
function comradesOf(hero: GeneralVO): GeneralVO[] {
  const proxy = GeneralProxy.re;
  const strangers = () =>
    GeneralRefMgr.it.getGeneralRefs().flatMap(({ refId }) => (proxy.isHave(refId) ? [] : new GeneralVO(refId)));
  return (hero.isHave() ? proxy.getGenerals(hero.isSelect) : strangers()).sort(GeneralVO.sortFn);
}
