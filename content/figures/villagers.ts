import type { Look } from './person/person';

/** Who lives on the islands: `spine/npc/<name>.sk`. */
export const villagers = {
  // 村长
  cunzhang: {
    head: 'grandpa',
    face: 'whitebeard',
    coat: 'robe olive',
    sleeves: 'wide',
    legs: 'shoes brown',
    weapon: 'staff green',
    gait: 'limp',
  },
  // 渔夫
  yufu: {
    head: 'bearded',
    hat: 'straw blue',
    coat: 'overalls blue',
    sleeves: 'short white',
    legs: 'boots olive',
    weapon: 'oar blue',
  },
  // 卖花姑娘
  maihua: {
    head: 'blonde',
    hat: 'straw pink',
    coat: 'dress pink',
    sleeves: 'short white',
    legs: 'stockings pink',
    gait: 'skip',
  },
  // 铁匠
  tiejiang: {
    head: 'bald',
    coat: 'apron brown',
    sleeves: 'bare leather',
    legs: 'boots black',
    weapon: 'hammer red',
    build: 'broad',
    gait: 'stomp',
  },
  // 学者
  xuezhe: {
    head: 'white-short',
    face: 'glasses',
    coat: 'robe navy',
    sleeves: 'wide',
    legs: 'shoes black',
    weapon: 'spyglass gold',
  },
  // 酒馆老板娘
  laobanniang: {
    head: 'red-hair',
    hat: 'headband green',
    coat: 'apron green',
    sleeves: 'short',
    legs: 'shoes green',
    weapon: 'pan red',
  },
  // 顽童
  wantong: {
    head: 'boy-dark',
    hat: 'bandana yellow',
    coat: 'sailor teal',
    sleeves: 'short white',
    legs: 'sandals teal',
    build: 'small',
    gait: 'skip',
  },
  // 港口卫兵
  weibing: {
    head: 'black-short',
    hat: 'knight red',
    coat: 'armour red',
    sleeves: 'plate',
    legs: 'greaves red',
    weapon: 'harpoon red',
    gait: 'march',
  },
  // 医生
  yisheng: {
    head: 'black-hair',
    face: 'glasses',
    hat: 'peaked sky',
    coat: 'apron sky',
    sleeves: 'long white',
    legs: 'shoes sky',
  },
  // 神秘商人
  shangren: {
    head: 'fox',
    hat: 'hood purple',
    coat: 'wrap purple',
    sleeves: 'wide purple',
    legs: 'boots black',
    back: 'pack brown',
    weapon: 'coins gold',
  },
} satisfies Record<string, Look>;
