/** Text colours. The lists go by quality: white, green, blue, purple, orange, red, colourful. */
export const Color = {
  Black: '#030303',
  White: '#ffffff',
  Orange: '#ff6816',
  Orange1: '#ff6000',
  Blue: '#3388ff',
  Blue1: '#4a9bff',
  Blue2: '#395371',
  Green: '#26d33e',
  Green1: '#137300',
  Green2: '#056a00',
  Red: '#ff0000',
  Red2: '#db0000',
  Brown: '#7d3a12',
  Brown1: '#98562e',
  Gray: '#6a6a6a',
  Yellow: '#efe7c2',
  Yellow1: '#ffff00',
} as const;

/** Names of items and heroes, item links in chat. */
export const QualityColor = ['#4f5661', '#1c9908', '#0f7acb', '#9822ba', '#d37c01', '#d23030', '#E30086'];
/** Equipment names and attribute lines. */
export const EquipAttrColor = ['#4f5661', '#1f8711', '#2c5fa4', '#c92fe0', '#ad4912', '#cc0505', '#E30086'];
/** Asked by quality minus 1. */
export const QualityColor1 = ['#45525b', '#2f6125', '#304b7c', '#762f80', '#814901', '#a91627'];
/** On dark ground: rewards, shop cells. */
export const QualityColor2 = ['#ffffff', '#73ee57', '#6fcbfa', '#de6dff', '#fec124', '#ff3c3c'];

/** Enough, or too little. Not knowing gives no colour. */
export const JudgeColorGood = (enough?: boolean | null): string | undefined =>
  enough === true ? '#38ea01' : enough === false ? '#ff4848' : undefined;
