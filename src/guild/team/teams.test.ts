/*
 * Checks what teams and their members work out from small hand-made tables: the server's day, the
 * boss and horn bonus of that day, the shares shown on bars, and donation counts. Each test puts
 * the tables first, then sets plain fields on a fresh object and reads its getters, so no server
 * is needed.
 */
import { expect, test, vi } from 'vitest';
import { clock } from '#engine/clock';
import { RefLoader } from '#frame/tables/RefLoader';
import { TimeUtil } from '#frame/util/TimeUtil';
import type { net } from '#protocol';
import { TeamPlayerVO } from './TeamPlayerVO';
import { TeamRefMgr } from './TeamRefMgr';
import { TeamVO } from './TeamVO';

const day = TimeUtil.oneDayMs;

function putTables() {
  // Both boss rows share refId 1 and differ in their days and monster, so only the day can decide
  // between them.
  const floor = { monsterId: 7, insId: 1, passReward: '', reward: '1_1_1' };
  RefLoader.it.put({
    TeamConfigRef: [{ bossSec: 300 }],
    TeamStageRef: [
      { subId: 'stage_report', stage: 0 },
      { subId: 'stage_64_16', stage: 1 },
    ],
    TeamLvRef: [
      { lv: 1, exp: 300, teamNum: 4, skillList: '1' },
      { lv: 2, exp: 0, teamNum: 5, skillList: '1#2' },
    ],
    TeamBossRef: [
      { ...floor, refId: 1, startDay: -1, endDay: 7 },
      { ...floor, refId: 1, startDay: 8, endDay: -1, monsterId: 8 },
    ],
    TeamInspireRef: [
      { refId: 1, min: 1, max: 7, attrs: '17_0_1000' },
      { refId: 2, min: 8, max: -1, attrs: '17_0_2000' },
    ],
    MonsterRef: [{ refId: 7, attrs: '2_100000' }] as never,
  });
}

test("a server's days go by its Mondays, and bosses and horns go by them", () => {
  putTables();
  TimeUtil.serverTimeZone = 'Asia/Shanghai';
  vi.spyOn(clock, 'date').mockReturnValue(Date.UTC(2027, 0, 13)); // a Wednesday
  // Midnight of Monday the 11th in Shanghai, which is 16:00 UTC on Sunday. The mocked clock stands
  // at 08:00 on Wednesday there.
  const monday = Date.UTC(2027, 0, 10, 16);
  const team = Object.assign(new TeamVO(), { curBossId: 1 });
  const rows = [
    [0, 1, 7, 1000],
    [monday + day, 1, 7, 1000], // it began in this week
    [monday - 1, 1, 7, 1000],
    [monday - 7 * day, 7, 7, 1000],
    [monday - 8 * day + 5, 8, 8, 2000],
  ];
  // The expected days match the time from the start to this Monday, rounded up: 1 ms gives 1,
  // seven days give 7, eight days less 5 ms give 8. A start of 0 or within this week gives 1. Day
  // 8 is the first to reach the second boss and horn rows.
  for (const [serverStartTime, openDay, monsterId, horn] of rows) {
    team.serverStartTime = serverStartTime;
    expect([team.serverOpenDay, team.bossRef?.monsterId, team.inspireAdd]).toEqual([openDay, monsterId, horn]);
  }
  // The zone is static and shared, so it is set again for the tests that follow.
  TimeUtil.serverTimeZone = '';
});

test("what is left of a boss is rounded up, and a team's last level is full", () => {
  putTables();
  const team = Object.assign(new TeamVO(), { curBossId: 1, lv: 1, exp: 75 });
  const shown = (lessHp: number) => Object.assign(team, { lessHp }).bossHpRateInfo.hpShow;
  // Out of 100,000, 45,671 is 45.671% and goes up to 45.68%, and a single point still shows 0.01%.
  // Here -1 stands for a full bar.
  expect([-1, 100_000, 45_671, 45_670, 1, 0].map(shown)).toEqual(['100%', '100%', '45.68%', '45.67%', '0.01%', '0%']);
  expect(team.lvPrgInfo).toEqual({ prg: 0.25, prgText: '75/300' });
  team.lv = 2;
  expect(team.lvPrgInfo.prg).toBe(1);
  const { it } = TeamRefMgr;
  // Skill 9 and level 9 are in no row, which gives 0.
  expect([it.getSkillUnlockLv(1), it.getSkillUnlockLv(9), it.getTeamMemberLimit(9)]).toEqual([2, 0, 0]);
  expect(['12/stage_64_16/3', '', 'final'].map(id => it.getTeamStageRef(id)?.stage)).toEqual([1, undefined, undefined]);
});

test('nobody has less than no time for bosses, and each donation counts in its own row', () => {
  putTables();
  const own = new TeamPlayerVO();
  own.copy({ bossTime: 301, donate: [{ itemRefId: 5, count: 1 }] } as net.CmdTeamPlayerVO);
  // 301 seconds used of 300 would leave -1, but 0 is told.
  expect([own.canBossTime, own.getDonateCount(6)]).toEqual([0, 0]);
  own.addDonateCount(5, 2);
  // Item 6 has no row yet, so adding to it has to make one.
  own.addDonateCount(6, 3);
  expect([5, 6].map(id => own.getDonateCount(id))).toEqual([3, 3]);
});
