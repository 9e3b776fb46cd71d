import { Lang } from '../texts/Lang';

type Lookup<T = string> = Readonly<Record<number, T>>;

// ---- places 1 to 3 of a rank list, by place minus 1

export const rankImgBg: Lookup = ['ui/tower/pt_08_01_01.png', 'ui/tower/pt_08_02_01.png', 'ui/tower/pt_08_03_01.png'];
export const rankImgBg1: Lookup = ['ui/tower/pt_08_01.png', 'ui/tower/pt_08_02.png', 'ui/tower/pt_08_03.png'];
export const rankImgNum: Lookup = ['ui/rank/phb_01_01.png', 'ui/rank/phb_02_01.png', 'ui/rank/phb_03_01.png'];
export const rankBg: Lookup = ['ui/jgg/jgg_31.png', 'ui/jgg/jgg_32.png', 'ui/jgg/jgg_33.png'];
export const RankColorName: Lookup = ['#FFE14A', '#BDE6FE', '#FECAB0'];

// ---- texts, as they were when the client started

/** A hero's role by the tag of his table row. */
export const generTag: Lookup = { 1: Lang.x13, 2: Lang.x14, 3: Lang.x15, 4: Lang.x16, 5: Lang.x17, 6: Lang.x17a };
export const gemQuality: Lookup = [Lang.x66, Lang.x67, Lang.x68, Lang.x69, Lang.x70, Lang.x71];
export const ELotteryName: Lookup = { 3: Lang.x69, 4: Lang.x71, 5: Lang.x144 };
/** Captions by `PlayerBtnTypeEnum`. */
export const PlayerBtnName: Lookup = {
  1: Lang.x134,
  2: Lang.x135,
  3: Lang.x136,
  4: Lang.x137,
  5: Lang.x138,
  6: Lang.x139,
};

// ---- gems, pets and report cards, by quality

export const gemSmallBgQuality: Lookup = [0, 1, 2, 3, 4, 5].map(quality => `single/equip/zb_16_0${quality}.png`);
export const gemSmallColor: Lookup = ['#ffffff', '#Adf398', '#A5E2FF', '#EBC8FF', '#FEE1A9', '#FFCEC9'];
export const gemSmallStokeColor: Lookup = ['#2f4346', '#1f3724', '#213545', '#402245', '#532f11', '#55201a'];
export const ninjaPetColor: Lookup = ['#286f05', '#286f05', '#19397c', '#650053', '#b02f00', '#c30101'];
/** Asked by quality minus 1. */
export const PirateReportDetailsColor: Lookup = ['#114b0d', '#0c387d', '#842085', '#a43d0f', '#991213'];

// ---- pictures by id

export const FbBgImg: Lookup = {
  501: 'icon/fb/sl_yqtb_01.png',
  502: 'icon/fb/sl_yqtb_02.png',
  503: 'icon/fb/sl_yqtb_03.png',
};
/** By the days that are asked for. */
export const SignInRechargeDayImage: Lookup = {
  1: 'ui/signln/lxcz_04_01.png',
  3: 'ui/signln/lxcz_04_02.png',
  5: 'ui/signln/lxcz_04_03.png',
};
export const PrivilegeFuBenImage: Lookup = {
  1: 'ui/privilege/tqk_04_01.png',
  2: 'ui/privilege/tqk_04_02.png',
  3: 'ui/privilege/tqk_04_03.png',
};

// ---- skeletons round a drawn card, by the card's colour plus 1

const lottery = (name: string) => `spine/lottery/UI_${name}.sk`;

export const LotteryChoujiangGuangzhu: Lookup = {
  3: lottery('choujiang_blue_guangzhu'),
  4: lottery('choujiang_zise_guangzhu'),
  5: lottery('choujiang_yellow_guangzhu'),
  6: lottery('choujiang_red_guangzhu'),
};
export const LotteryChoujiangDi: Lookup = {
  3: lottery('choujiang_blue_di'),
  4: lottery('choujiang_zise_di'),
  5: lottery('choujiang_yellow_di'),
  6: lottery('choujiang_red_di'),
};
export const LotteryChoujiangYanhua: Lookup = {
  3: lottery('choujiang_yanhua'),
  4: lottery('choujiang_yanhua'),
  5: lottery('choujiang_yanhua'),
  6: lottery('choujiang_yanhua'),
};
/** Its presence also shows a second effect. */
export const LotteryPinzhi: Lookup = { 5: lottery('pinzhi_yellow'), 6: lottery('pinzhi_red') };
