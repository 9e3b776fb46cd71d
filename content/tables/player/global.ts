import { firstCharge } from '../../balance/offers';
import { item } from '../ids';
import { table } from '../table';
import { reward } from '../values';

table(
  'GlobalRef',
  [
    {
      dmgCalcConfig: '1#1#1000#2#25#0.5#1.5#1.5',
      playerNicknameMaxLen: 12,
      playerChangeNameCost: reward(['diamond', 100]),
      playerChangeNameItemCost: '',
      chatCD: 5,
      chatWorldMaxCount: 30,
      chatMaxLength: 100,
      chatLevelLimit: 10,
      showFirstChargeLv: firstCharge.showAt.join('#'),
      rebirthCost: reward(['diamond', 20]),
      newHandSceneId: 1,
      mainSceneId: 2,
      NpcMonsterDist: 250,
      wx2AppReward: reward(['diamond', 100], ['recruit-order', 5], ['gold', 10000]),
      initReward: reward(['gold', 60], ['meat', 30], ['gift-green', 1]),
      initAttr: '',
      initLevel: 1,
      initGeneral: String(item('hero/beilu')),
      initAvatarFrame: item('look/frame-wood'),
      initDeclaration: '向着下一座灯塔，出航！',
      playerNicknameMinLen: 2,
      friendRandomCount: 10,
      friendBlackSize: 50,
      friendGiftReward: reward(['meat', 50]),
      friendGiftRewardLimit: 20,
      emailMaxCount: 30,
      levelStarDesc: ['通关', '结界剩余60%血量', '结界剩余100%血量'],
    },
  ],
  { key: [], names: { initGeneral: 'GeneralRef', initAvatarFrame: 'PersonalityRef' } },
);
