import type { EQuality } from '#frame/enums/shared';

interface Effects {
  pillar: string;
  base: string;
  /** Only the best stand in a light of their own. */
  quality?: string;
}

const effects = (colour: string, quality?: string): Effects => ({
  pillar: `spine/lottery/UI_choujiang_${colour}_guangzhu.sk`,
  base: `spine/lottery/UI_choujiang_${colour}_di.sk`,
  ...(quality && { quality: `spine/lottery/UI_pinzhi_${quality}.sk` }),
});

const byQuality: Readonly<Record<number, Effects>> = {
  2: effects('blue'),
  3: effects('zise'),
  4: effects('yellow', 'yellow'),
  5: effects('red', 'red'),
};

export const fireworks = 'spine/lottery/UI_choujiang_yanhua.sk';
export const cardEffects = (quality: EQuality): Effects | undefined => byQuality[quality];
