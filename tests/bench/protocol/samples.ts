/*
 * Builds five sample messages from a small number generator with a fixed start, so that repeated
 * calls give equal contents and timings stay comparable. All the helpers draw from one shared
 * seed, in the order in which the literals are evaluated. A draw added or moved early on therefore
 * changes the values after it.
 */
import type { net } from '#protocol';

/** Bodies as the back end sends them in play, of the kinds that come often or are long. */
export function makeSamples() {
  let seed = 1;
  // The product stays below 2 ** 53, so the arithmetic is exact. The first draw makes the seed
  // 48271, and the first uid is thus 10000000048271.
  const chance = (limit: number) => (seed = (seed * 48271) % 2147483647) % limit;
  const many = <T>(count: number, make: (index: number) => T) =>
    Array.from({ length: count }, (_, index) => make(index));
  // Too large for 32 bits, yet still exact as a plain number.
  const uid = () => 10 ** 13 + chance(10 ** 9);
  const personality = () => ({ avatarRefId: chance(100000), avatarFrameRefId: chance(1000), title: chance(10) });
  const position = () => ({ x: chance(4000), y: chance(4000), dir: chance(600) / 100 });
  const labile = () => ({ uid: uid(), pos: position(), hp: { max: 25000.5, cur: chance(25000), shield: 0 } });
  const sprite = (): net.SpriteVO => ({
    uid: uid(),
    labile: labile(),
    id: chance(100000),
    type: 2,
    attrs: many(12, () => ({ key: chance(100), value: chance(1e6) / 7 })),
    skillList: [1001, 1002, 1003],
    campId: uid(),
    playerId: uid(),
  });
  const area: net.CmdSceneAoiBC = {
    pos: [{ uid: uid(), pos: position() }],
    addSprites: many(5, sprite),
    updateLabile: many(30, labile),
    remove: many(3, uid),
  };
  // The names mix scripts: that of index 0 takes 13 bytes in UTF-8, four characters of three bytes
  // and one digit.
  const ranks: net.CmdRankInfoRspMsg = {
    type: 1,
    myRank: { myRank: 4, myScore: 12345678 },
    totalSize: 200,
    rankInfos: many(20, index => ({
      playerId: uid(),
      playerName: `海上的星${index}`,
      personality: personality(),
      playerScore: chance(1e9),
      level: chance(100),
      vipLevel: 5,
      serverId: 12,
      reportTime: 1.7e12 + index,
      power: chance(1e9),
      generalId: 1001,
      extInfo: '',
    })),
  };
  const equips: net.CmdEquipListRspMsg = {
    equips: many(200, () => ({
      equipId: `e${chance(1e9)}`,
      equipRefId: chance(100000),
      generalId: chance(3) ? 0 : 1001,
      randomAttrRefIds: [101, 202, 303],
      lock: false,
    })),
  };
  const items: net.CmdItemListRspMsg = {
    item: many(150, () => ({ refId: chance(100000), count: chance(5000), attrs: [] })),
    records: many(5, index => ({ refId: index, dailyUseCount: 1 })),
  };
  const heartBeat: net.CmdHeartBeatRspMsg = { systemStamp: 1.7e12 };
  // The keys must be the message names, since the benchmark looks up the codec types and static
  // classes by them.
  return {
    CmdSceneAoiBC: area,
    CmdRankInfoRspMsg: ranks,
    CmdEquipListRspMsg: equips,
    CmdItemListRspMsg: items,
    CmdHeartBeatRspMsg: heartBeat,
  };
}
