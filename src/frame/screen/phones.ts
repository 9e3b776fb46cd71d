import { host } from '#engine/host';

/** A phone whose screen has something cut out of its top; sizes in the screen's own pixels. */
class PhoneScreen {
  constructor(
    readonly model: string,
    readonly width: number,
    readonly height: number,
  ) {}

  toPRWidth(ratio: number): number {
    return this.width / ratio;
  }

  toPRHeight(ratio: number): number {
    return this.height / ratio;
  }

  equalHeight(ratio: number, height: number): boolean {
    return this.height === height * ratio;
  }
}

export const IPhoneFringes = [
  new PhoneScreen('IPhoneX', 1125, 2436),
  new PhoneScreen('IPhoneXR', 828, 1792),
  new PhoneScreen('IPhoneXSMax', 1242, 2688),
  new PhoneScreen('IPhone12', 1080, 2340),
  new PhoneScreen('IPhone12Max', 1170, 2532),
  new PhoneScreen('IPhone12ProMax', 1284, 2778),
];

export const IPhoneLingDong = [
  new PhoneScreen('IPhone14Pro', 1179, 2556),
  new PhoneScreen('IPhone14ProMax', 1290, 2796),
];

/** The window is told in the browser's pixels, whose ratio to the screen's may be a little off whole numbers. */
const isOneOf = (phones: PhoneScreen[]) =>
  phones.some(
    phone =>
      Math.abs(phone.toPRHeight(host.pixelRatio) - Math.max(host.width, host.height)) < 1 &&
      Math.abs(phone.toPRWidth(host.pixelRatio) - Math.min(host.width, host.height)) < 1,
  );

export const isIphoneLingDong = () => host.ios && isOneOf(IPhoneLingDong);
export const isIphoneLiuHai = () => host.ios && isOneOf(IPhoneFringes);
