/** From 0 to 1 in time to from 0 to 1 on the way; some eases overshoot in between. */
export type Ease = (time: number) => number;

const power =
  (exponent: number): Ease =>
  time =>
    time ** exponent;

const outOf =
  (into: Ease): Ease =>
  time =>
    1 - into(1 - time);

const inOutOf =
  (into: Ease): Ease =>
  time =>
    time < 0.5 ? into(time * 2) / 2 : 1 - into(2 - time * 2) / 2;

const overshootBy =
  (overshoot: number): Ease =>
  time =>
    time * time * ((overshoot + 1) * time - overshoot);

const sineIn: Ease = time => 1 - Math.cos((time * Math.PI) / 2);

const bounceOut: Ease = time => {
  const hop = 7.5625;
  if (time < 1 / 2.75) return hop * time * time;
  const [middle, height] = time < 2 / 2.75 ? [1.5, 0.75] : time < 2.5 / 2.75 ? [2.25, 0.9375] : [2.625, 0.984375];
  return hop * (time - middle / 2.75) ** 2 + height;
};

const usualOvershoot = 1.70158;

/** `strong` is the fifth power. `backOutBy` makes a back-out with an overshoot of one's own; 1.70158 passes by a tenth. */
export const ease = {
  linear: (time => time) as Ease,
  quadIn: power(2),
  quadOut: outOf(power(2)),
  quadInOut: inOutOf(power(2)),
  cubicIn: power(3),
  cubicOut: outOf(power(3)),
  cubicInOut: inOutOf(power(3)),
  quartIn: power(4),
  quartOut: outOf(power(4)),
  quartInOut: inOutOf(power(4)),
  strongIn: power(5),
  strongOut: outOf(power(5)),
  strongInOut: inOutOf(power(5)),
  sineIn,
  sineOut: outOf(sineIn),
  sineInOut: inOutOf(sineIn),
  backIn: overshootBy(usualOvershoot),
  backOut: outOf(overshootBy(usualOvershoot)),
  backInOut: inOutOf(overshootBy(usualOvershoot * 1.525)),
  bounceIn: outOf(bounceOut),
  bounceOut,
  bounceInOut: inOutOf(outOf(bounceOut)),
  backOutBy: (overshoot: number): Ease => outOf(overshootBy(overshoot)),
};
