import type { Button } from '#engine/controls/Button';
import type { StarClip } from '#engine/controls/StarClip';
import type { Node } from '#engine/Node';
import type { Script, ScriptClass } from '#engine/Script';
import { stage } from '#engine/Stage';
import type { Label } from '#engine/text/Label';
import { AppFacade } from '../AppFacade';
import { EFnId } from '../enums/EFnId';
import type { JumpDataOf } from '../JumpData';
import { JumpFnVO } from '../JumpFnVO';
import { getOpenName } from '../names/openNames';
import { services, type TipItem, type TipPlayer } from '../services';
import { BtnText } from '../texts/captions';
import { TimeUtil } from '../util/TimeUtil';
import { CommonProxy } from '../values/CommonProxy';
import { setNodeExtraParameter } from './extraParameters';
import { GameTipArgs } from './GameTipArgs';
import { layoutCenter } from './layoutCenter';
import { addListArrow, addListArrowH, listItemToCenter, setListSize } from './listLayout';
import { ResetUIUtil } from './ResetUIUtil';
import { refuse, soundAnswer } from './refuse';
import { showPreRule, showRule } from './rules';
import { destroyUI, dynamicCreateUI, getUIByUIMap, getUIDataByName } from './sceneParts';

/** What every screen asks for: tips, dialogs, scripts on nodes, parts of scenes, sizes of lists. */
export class UIUtil {
  /** Plain items of the bag: item and safetyGift. */
  static readonly itemBaseType = [1, 7];
  static readonly tabItem = 'ui/common/TabItem';

  // ---- tips and dialogs

  /** What a tap is told at once is a refusal: good news comes from the server, a little later. */
  static showTips(text: string, repeat = true, html = false, second = false) {
    if (!text) return;
    services.tips.showTextTips(text, repeat, html, second);
    if (stage.input.tapped) refuse();
    else if (!second) soundAnswer('tip');
  }

  // What the player gains floats up and goes by itself. Where he should read it, `showGains` opens a dialog.

  static showReward(item: TipItem | null) {
    if (item) services.tips.showRewardTips(item);
  }

  static showRewards(items: readonly TipItem[] | null) {
    if (items?.length) services.tips.showRewardTipss(items);
  }

  static showOccupyTips(who: string, target: string, text: string, own = true) {
    services.tips.showPvpOccupyTips(who, target, text, own);
  }

  static showKillTips(player: TipPlayer, count: number, own = true) {
    services.tips.showPvpKillTips(player, count, own);
  }

  static showRule = showRule;
  static showPreRule = showPreRule;

  /** Asks; who has chosen today, or since he came, not to be asked again has agreed already. */
  static showGameTips(fields: Partial<GameTipArgs>) {
    const key = fields.thisLoginTipType;
    const chosen = Number((key && CommonProxy.re?.getValue(key)) || 0);
    const isThisLogin = chosen > 0 && chosen === services.player.lastOfflineTime();
    if (isThisLogin || TimeUtil.isSameDay(chosen)) fields.confirmCb?.();
    else UIUtil.showGameTipsByArgs(GameTipArgs.create(fields));
  }

  static showGameTipsByArgs(args: GameTipArgs) {
    AppFacade.it.sendJumpByFnId(EFnId.GameTips, args);
  }

  static showRewardGetTip(reward: JumpDataOf<EFnId.RewardGet>['reward']) {
    if (reward.length)
      AppFacade.it.sendNotification(getOpenName(EFnId.RewardGet), JumpFnVO.create(EFnId.RewardGet, { reward }));
  }

  static showRewardBoxTip(goods: JumpDataOf<EFnId.RewardBox>['goods'], title?: string) {
    AppFacade.it.sendNotification(getOpenName(EFnId.RewardBox), JumpFnVO.create(EFnId.RewardBox, { goods, title }));
  }

  static showGoodsBuyDialog(args: JumpDataOf<EFnId.GoodsBuy>) {
    AppFacade.it.sendJumpByFnId(EFnId.GoodsBuy, args);
  }

  // ---- parts of scenes, scripts

  static getUIDataByName = getUIDataByName;
  static getUIByUIMap = getUIByUIMap;
  static dynamicCreateUI = dynamicCreateUI;
  static destroyUI = destroyUI;

  static createTabItem(name: string, label: string, scene = UIUtil.tabItem, labelSize = 0, width = 0, height = 0) {
    const item = getUIByUIMap(scene, 'btn') as Button | null;
    if (!item) return null;
    Object.assign(item, { name, label });
    if (labelSize) item.labelSize = labelSize;
    if (width) item.width = width;
    if (height) item.height = height;
    return item;
  }

  /** The node's script of that class, added when it has none. */
  static regScript<T extends Script>(node: Node | null, type: ScriptClass<T> | null): T | null {
    return node && type ? (node.getScript(type) ?? node.addScript(type)) : null;
  }

  static regScriptFlush<T extends Script & { flush(): void }>(node: Node | null, type: ScriptClass<T>): T | null {
    const script = UIUtil.regScript(node, type);
    script?.flush();
    return script;
  }

  static destroyAllComponent(node: Node) {
    node.removeScripts();
    unpin(node);
  }

  static destroyComponent(node: Node, type?: ScriptClass) {
    const script = type && node.getScript(type);
    if (script) node.removeScript(script);
    unpin(node);
  }

  static reset = ResetUIUtil.reset;
  static setNodeExtraParameter = setNodeExtraParameter;

  // ---- sizes and looks

  static layoutCenter = layoutCenter;
  static setListSize = setListSize;
  static listItemToCenter = listItemToCenter;
  static addListArrow = addListArrow;
  static addListArrowH = addListArrowH;

  /** 1: not done yet. 2: to be fetched. */
  static setCommonBtnStyle(button: Button, style: number, setLabel = false) {
    const looks: Record<number, { skin: string; strokeColor: string; label: string }> = {
      1: { skin: 'ui/gg/an_04_01.png', strokeColor: '#031436', label: BtnText.NoComplete },
      2: { skin: 'ui/gg/an_04_02.png', strokeColor: '#4d1000', label: BtnText.Receive },
    };
    const look = looks[style];
    if (!look) return;
    button.skin = look.skin;
    button.labelColors = '#ffffff';
    button.labelStrokeColor = look.strokeColor;
    button.labelStroke = 6;
    if (setLabel) button.label = look.label;
  }

  /** More stars than fit become one star with their number. */
  static showStar(clip: StarClip, stars: number, max = 5) {
    clip.visible = stars > 0;
    const many = stars > max;
    clip.value = '1'.repeat(many ? 1 : Math.max(0, stars));
    const label = clip.getNodeByName('lblStar') as Label | null;
    if (label) label.text = many ? `x${stars}` : '';
  }
}

/** Lets go of the parent's edges. */
function unpin(node: Node) {
  const unset = Number.NaN;
  Object.assign(node, { left: unset, right: unset, top: unset, bottom: unset, centerX: unset, centerY: unset });
}
