import type { Image } from '#engine/controls/Image';
import type { Label } from '#engine/text/Label';
import { StrUtil } from '#frame/util/StrUtil';

interface PlaceView {
  lblRank: Label;
  imgRank1: Image;
  imgRank2: Image;
}

/** Which places a prize is for: each of the first three has a card and a medal, several others share the card `plain`. */
export function showPlaces({ lblRank, imgRank1, imgRank2 }: PlaceView, first: number, last: number, plain: number) {
  const isOne = first === last;
  lblRank.text = isOne ? '' : StrUtil.format('第{0}名', `${first}-${last}`);
  imgRank1.skin = `single/worldBoss/sjboss_07_0${isOne ? first : plain}.png`;
  imgRank2.skin = isOne ? `single/worldBoss/sjboss_06_0${first}.png` : '';
}
