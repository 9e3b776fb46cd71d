import { clock } from '#engine/clock';
import { Box } from '#engine/controls/Box';
import { stage } from '#engine/Stage';
import { Label } from '#engine/text/Label';
import { Color } from '#frame/settings/colors';
import { tran } from '#frame/texts/translate';
import { LoginProxy } from '#login/account/LoginProxy';
import { uncoverPage } from '#login/kit/uncoverPage';

/** Above every layer. */
const order = 10_000;

/** Advice on health, which one platform wants to be read before anything else. */
export class HwLoading extends Box {
  static show(duration = 2500) {
    uncoverPage();
    const splash = stage.addChild(new HwLoading());
    clock.once(duration, splash, () => splash.destroy());
  }

  constructor() {
    super();
    Object.assign(this, { left: 0, right: 0, top: 0, bottom: 0, zOrder: order, bgColor: Color.Black });
    this.write('健康游戏忠告', 40, { centerY: -140 });
    this.write('抵制不良游戏，拒绝盗版游戏。', 30, { centerY: -80 });
    this.write('注意自我保护，谨防受骗上当。', 30, { centerY: -40 });
    this.write('适度游戏益脑，沉迷游戏伤身。', 30, { centerY: 0 });
    this.write('合理安排时间，享受健康生活。', 30, { centerY: 40 });
    const { icpText1, icpText2, icpText3 } = LoginProxy.re.extConfig ?? {};
    this.write(icpText3, 20, { bottom: 180 });
    this.write(icpText1, 17, { bottom: 150 });
    this.write(icpText2, 17, { bottom: 120 });
  }

  private write(text: string | undefined, fontSize: number, place: Partial<Label>) {
    if (text)
      this.addChild(Object.assign(new Label(), { text: tran(text), fontSize, color: Color.White, centerX: 0 }, place));
  }
}
