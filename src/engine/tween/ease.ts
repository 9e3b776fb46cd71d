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

export const sineIn: Ease = time => 1 - Math.cos((time * Math.PI) / 2);

const hop = (time: number, middle: number, height: number) => 7.5625 * (time - middle / 2.75) ** 2 + height;

export const bounceOut: Ease = time => {
  if (time < 1 / 2.75) return hop(time, 0, 0);
  if (time < 2 / 2.75) return hop(time, 1.5, 0.75);
  return time < 2.5 / 2.75 ? hop(time, 2.25, 0.9375) : hop(time, 2.625, 0.984375);
};

const usualOvershoot = 1.70158;

export const linear: Ease = time => time;
export const quadIn = power(2);
export const quadOut = outOf(power(2));
export const quadInOut = inOutOf(power(2));
export const quartOut = outOf(power(4));
/** The fifth power. */
export const strongIn = power(5);
export const strongOut = outOf(power(5));
export const strongInOut = inOutOf(power(5));
export const sineInOut = inOutOf(sineIn);
export const backIn = overshootBy(usualOvershoot);
export const backOut = outOf(overshootBy(usualOvershoot));

/** A back-out with an overshoot of one's own; the usual one, 1.70158, passes the end by a tenth. */
export const backOutBy = (overshoot: number): Ease => outOf(overshootBy(overshoot));
