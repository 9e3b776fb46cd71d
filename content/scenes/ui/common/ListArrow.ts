import { Piece, picture } from '../../kit';

/** On the lower edge of a list: there is more. */
export default () => {
  const hint = { effectType: 'up-down', duration: 450, param: 6 };
  const arrow = picture('gg_45', 40, 24).named('imgArrow').script('view/common/TweenEffectScript', hint);
  return new Piece('View', 40, 34, { centerX: 0 }).named('ListArrow').put(arrow, { top: 28 });
};
