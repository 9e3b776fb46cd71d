import { PathUtil } from '#frame/tables/PathUtil';
import { TextTip } from './TextTip';

/** Larger letters, as for the name of the place that one enters. */
export class TextTip2 extends TextTip {
  override setText(text: string, isHtml = false) {
    this.ui.imgBg.skin = PathUtil.TIPS_BG_2;
    this.ui.lblTip.fontSize = 36;
    super.setText(text, isHtml);
  }
}
