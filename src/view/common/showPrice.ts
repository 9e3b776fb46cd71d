import type { Button } from '#engine/controls/Button';
import { StrUtil } from '#frame/util/StrUtil';
import { RPMgr } from '#player/redpoint/RPMgr';
import { followBag } from './followBag';
import { type Goods, goodsOf } from './goodsOf';

/** Money, as pay products name it; a film to watch; else goods, of which none is free. */
export type Price = { currency: string; price: number | string } | { ad: true } | Goods;

interface Look {
  skin: string;
  labelColors: string;
  labelStrokeColor: string;
}

/** As the scene has the buttons; what cannot be paid looks otherwise for a while. */
const usualLooks = new WeakMap<Button, Look>();

function lookOf({ skin, labelColors, labelStrokeColor }: Button): Look {
  return { skin, labelColors, labelStrokeColor };
}

/** Writes on a button what a tap costs. Goods follow the bag, and turn red while there are too few. Free ones call. */
export function showPrice(button: Button, price: Price) {
  const usual = usualLooks.get(button) ?? lookOf(button);
  usualLooks.set(button, usual);
  followBag(button, () => draw(button, price, usual));
}

function draw(button: Button, price: Price, usual: Look) {
  const isMoney = !!price && typeof price === 'object' && 'currency' in price;
  const isAd = !!price && typeof price === 'object' && 'ad' in price;
  const item = isMoney || isAd ? null : (goodsOf(price)[0] ?? null);
  const isFree = !isMoney && !isAd && !item;
  const isDear = !!item && !item.isEnough();
  Object.assign(button, usual);
  if (isDear)
    Object.assign(button, {
      skin: usual.skin.replace(/button-[a-z]+-/, 'button-grey-'),
      labelColors: '#d3271b',
      labelStrokeColor: '#ffffff',
    });
  button.icon = item ? item.getIcon() : isAd ? 'ui/gg/film.png' : '';
  button.label = isMoney ? `${price.currency}${price.price}` : item ? item.getBriefCount() : StrUtil.format('免费');
  RPMgr.setIcon(isFree, button);
}
