import type { Look } from './person/person';

/** The heroes: `spine/hero/<name>.sk`. To add one, describe it here; `npx tsx content/figures/sheet.ts heroes` shows it. */
export const heroes = {
  // 船长贝鲁, who never yields the wheel
  beilu: { head: 'bearded', hat: 'tricorn black', coat: 'captain red', weapon: 'cutlass gold', gait: 'swagger' },
  // 罗莎, the quickest blade of the south
  luosha: {
    head: 'red-hair',
    hat: 'bandana red',
    coat: 'jacket blue',
    legs: 'boots black',
    weapon: 'rapier gold',
    build: 'slim',
    gait: 'skip',
  },
  // 铁锚, the boatswain, who carries what he throws
  tiemao: {
    head: 'bald',
    hat: 'headband orange',
    coat: 'bare green',
    sleeves: 'bare gold',
    legs: 'shoes brown',
    weapon: 'anchor blue',
    build: 'broad',
    gait: 'stomp',
  },
  // 小金, pistols and good manners
  xiaojin: {
    head: 'blonde',
    hat: 'plumed purple',
    coat: 'dress purple',
    legs: 'stockings purple',
    weapon: 'pistol gold',
    gait: 'glide',
  },
  // 老海, harpooner with a wooden leg
  laohai: {
    head: 'grandpa',
    face: 'pipe',
    hat: 'sou yellow',
    coat: 'raincoat yellow',
    sleeves: 'long',
    legs: 'peg navy',
    weapon: 'harpoon red',
    gait: 'limp',
  },
  // 阿木, the shipwright
  amu: {
    head: 'red-short',
    hat: 'goggles gold',
    coat: 'overalls teal',
    sleeves: 'short yellow',
    legs: 'shoes teal',
    weapon: 'hammer orange',
    gait: 'march',
  },
  // 果果, the cook whom nobody contradicts
  guoguo: {
    head: 'curls',
    hat: 'chef red',
    coat: 'apron pink',
    sleeves: 'short',
    legs: 'shoes red',
    weapon: 'pan yellow',
    gait: 'skip',
  },
  // 飞羽, archer from the green isle
  feiyu: {
    head: 'brown-hair',
    hat: 'hood green',
    coat: 'vest green',
    sleeves: 'bare green',
    legs: 'boots brown',
    back: 'quiver brown',
    weapon: 'bow green',
    build: 'slim',
    gait: 'sneak',
  },
  // 星织, who reads the night sky
  xingzhi: {
    head: 'white-hair',
    hat: 'wizard purple',
    coat: 'robe purple',
    sleeves: 'wide',
    legs: 'shoes purple',
    weapon: 'staff sky',
    gait: 'glide',
  },
  // 轰隆, gunner, hard of hearing
  honglong: {
    head: 'bearded-blond',
    face: 'scar',
    hat: 'viking crimson',
    coat: 'fur brown',
    sleeves: 'fluffy',
    legs: 'boots brown',
    weapon: 'cannon orange',
    build: 'broad',
    gait: 'stomp',
  },
  // 小豆子, ship's boy
  xiaodouzi: {
    head: 'boy',
    hat: 'straw red',
    coat: 'sailor blue',
    sleeves: 'short white',
    legs: 'sandals blue',
    back: 'pack red',
    weapon: 'bomb black',
    build: 'small',
    gait: 'skip',
  },
  // 浪花, daughter of the reef
  langhua: {
    head: 'curls-dark',
    hat: 'coral pink',
    coat: 'dress teal',
    sleeves: 'bare gold',
    legs: 'sandals teal',
    weapon: 'trident teal',
    gait: 'glide',
  },
  // 钱掌柜, who pays with a full swing
  jinzhanggui: {
    head: 'turban',
    face: 'monocle',
    coat: 'robe gold',
    sleeves: 'wide orange',
    legs: 'shoes orange',
    back: 'pack leather',
    weapon: 'coins gold',
    gait: 'swagger',
  },
  // 琴歌, bard
  qinge: {
    head: 'blond-short',
    hat: 'plumed green',
    coat: 'jacket green',
    legs: 'stockings green',
    back: 'cape orange',
    weapon: 'lute brown',
    build: 'slim',
    gait: 'skip',
  },
  // 琥珀, navigator
  hupo: {
    head: 'pigtails',
    hat: 'peaked navy',
    coat: 'captain navy',
    legs: 'boots white',
    weapon: 'spyglass navy',
    build: 'small',
    gait: 'march',
  },
  // 夜鸦, who was never here
  yeya: {
    head: 'black-short',
    hat: 'mask black',
    coat: 'wrap black',
    sleeves: 'long',
    legs: 'shoes black',
    back: 'cape crimson',
    weapon: 'dagger crimson',
    build: 'slim',
    gait: 'sneak',
  },
  // 竹墩, cook's friend and wrestler
  pangda: {
    head: 'panda',
    hat: 'headband red',
    coat: 'wrap orange',
    sleeves: 'short',
    legs: 'sandals orange',
    weapon: 'bamboo green',
    build: 'broad',
    gait: 'swagger',
  },
  // 雪莉, from the ice harbour
  xueli: {
    head: 'grandma',
    hat: 'fur sky',
    coat: 'fur sky',
    sleeves: 'fluffy',
    legs: 'boots white',
    weapon: 'musket sky',
    gait: 'march',
  },
  // 深叔, diver
  shenshu: {
    head: 'bald-pale',
    face: 'moustache',
    hat: 'diver gold',
    coat: 'diving cream',
    sleeves: 'long',
    legs: 'boots grey',
    back: 'tank red',
    weapon: 'trident red',
    build: 'broad',
    gait: 'stomp',
  },
  // 银盾, knight of the lighthouse
  yindun: {
    head: 'white-short',
    hat: 'knight blue',
    coat: 'armour blue',
    sleeves: 'plate',
    legs: 'greaves blue',
    back: 'cape blue',
    weapon: 'axe blue',
    build: 'broad',
    gait: 'march',
  },
} satisfies Record<string, Look>;
