// Plays the first week by its plan, for three players and for somebody who buys all there is, and prints what comes and
// goes on each day, and how strong they are. npx tsx content/balance/simulation/simulateWeek.ts [days]
import * as balance from '../balance';
import { festivalPass } from '../festivals';
import { type Gift, times } from '../gifts';
import { groupBuy, guildBossFor } from '../guild';
import { racers } from '../occasions';
import { bundles, choices, firstCharge, isFree, monthlyCards, weeklyPacks } from '../offers';
import { besiegers, worldBosses } from '../sharedBosses';
import { teamBoss } from '../team';
import { loudOn } from '../week';
import { type Fighter, fight, guard, shuffle } from './fight';
import { type Habit, WeekPlayer } from './WeekPlayer';

const days = Number(process.argv[2] ?? 7);

const group = [...groupBuy.reward, ...groupBuy.groupBuyReward];
const festivalLine = festivalPass.levels.flatMap(({ superReward }) => superReward);

/** For 102 in the week: the first charge, a month's card, the level pass, a festival's pass, two packs with the guild. */
function sensible(day: number): Gift[] {
  const [card] = monthlyCards;
  return [
    ...(day >= 3 && day < 6 ? firstCharge.days[day - 3].reward : []),
    ...(day === 3 ? [card.mainReward] : day > 3 ? card.dailyReward : []),
    ...(day === 4 ? [...festivalLine, ...group] : []),
    ...(day === 6 ? [['diamond', 120] as const, ...times(1, choices[0][0], choices[1][0])] : []),
  ];
}

/** Everything that can be bought once, and diamonds for 648 on top. */
function everything(day: number): Gift[] {
  const packs = weeklyPacks.filter(pack => !isFree(pack)).flatMap(({ gifts, count }) => times(count, ...gifts));
  return [
    ...sensible(day),
    ...(day > 2 ? monthlyCards[1].dailyReward : []),
    ...(day === 2 ? [['diamond', 12_960] as const, monthlyCards[1].mainReward] : []),
    ...(day === 2 ? packs : []),
    ...(day === 5 ? [bundles[1].reward, ...times(4, ...choices.map(([first]) => first))] : []),
    ...(day === 7 ? festivalLine : []),
  ];
}

const quick: Habit = { minutes: 25, tasks: 0.8, tickets: 1, fights: 3, draws: 4, takesPart: 0.7 };
const long: Habit = { minutes: 120, tasks: 1, tickets: 2, fights: 10, draws: 6, takesPart: 1 };
const players: Readonly<Record<string, Habit>> = {
  '25 minutes a day': quick,
  '2 hours a day': long,
  '25 minutes a day, pays 102 in the week': { ...quick, buys: sensible },
  '2 hours a day, buys everything': { ...long, buys: everything },
};

/** His place among fifty captains who set sail on the same day (`races`), by level. */
function placeOf(level: number, day: number): number {
  const others = Array.from({ length: racers - 1 }, (_, index) => 0.06 + 1.02 * ((index + 0.5) / (racers - 1)) ** 0.8);
  return 1 + others.filter(diligence => Math.round(balance.worldLevel(day) * diligence) > level).length;
}

const short = (value: number) => (Math.abs(value) >= 9950 ? `${Math.round(value / 1000)}k` : String(Math.round(value)));
const shown = ['gold', 'meat', 'wood', 'star-stone', 'talent-leaf', 'stone', 'contribution', 'bound-diamond'] as const;

/** How long so many like him need for a boss who looks at one of five of them at a time. */
function siege(crew: readonly Fighter[], crews: number, boss: { attack: number; hp: number; atkSpeed: number }) {
  const foe: Fighter = { attack: boss.attack, hp: boss.hp, pause: boss.atkSpeed / 1000, level: 1, role: 'boss' };
  const { done, seconds } = fight(crew, [foe]);
  const stands = 5 * seconds;
  return boss.hp / ((crews * done * stands) / seconds / (stands + 10));
}

function play(name: string, habit: Habit) {
  shuffle(5);
  const player = new WeekPlayer(habit);
  console.log(`\n## ${name}`);
  console.log('day  level  power (grown, of the crew expected)  crew: level/star  tower  draws  place  what is new');
  const lines: string[] = [];
  let power = 0;
  for (let day = 1; day <= days; day++) {
    const from = player.me.level;
    const draws = player.draws;
    player.day(day);
    const { me, news, flows } = player;
    const crew = me.line.map(({ level, star }) => `${level}/${star}`).join(' ');
    const grown = power ? `+${Math.round((100 * me.power) / power - 100)}%` : 'new';
    const share = Math.round((100 * me.power) / balance.power(me.level));
    console.log(
      `${day}  ${from}-${me.level}  ${me.power} (${grown}, ${share}%)  [${crew}]  ${player.tower}  ${player.draws - draws}  ${placeOf(me.level, day)}  ${news.join(' ')} ${player.goal && `next: ${player.goal}`}`,
    );
    power = me.power;
    const row = shown.map(thing => {
      const { came = 0, went = 0, left = 0 } = flows[thing] ?? {};
      return `${short(came)}/${short(went)}/${short(left)}`.padStart(18);
    });
    lines.push(`${day}  ${row.join('')}`);
  }
  console.log(`came/went/left:\nday${shown.map(thing => thing.padStart(18)).join('')}\n${lines.join('\n')}`);
  return player;
}

console.log('## The loud things');
for (let day = 1; day <= 10; day++)
  console.log(
    day,
    loudOn(day)
      .map(({ name }) => name)
      .join(', ') || '-',
  );

for (const [name, habit] of Object.entries(players)) play(name, habit);

console.log('\n## Power on each evening beside the first player, on average of 40 captains');
const lucks = Array.from({ length: 40 }, (_, luck) => luck);
let first: number[] = [];
for (const [name, habit] of Object.entries(players)) {
  const powers = Array.from({ length: days }, () => 0);
  for (const luck of lucks) {
    shuffle(luck);
    const player = new WeekPlayer(habit);
    for (let day = 1; day <= days; day++) {
      player.day(day);
      powers[day - 1] += player.me.power / lucks.length;
    }
  }
  if (!first.length) first = powers;
  console.log(`${powers.map((power, day) => (power / first[day]).toFixed(2)).join('  ')}  ${name}`);
}

console.log('\n## Fights of the week, of the quick player');
shuffle(5);
const me = new WeekPlayer(quick);
for (let day = 1; day <= days; day++) {
  me.day(day);
  const { level, fighters } = me.me;
  const seconds = (value: number) => `${Math.round(value)} s`;
  const told: string[] = [`a group ${seconds(me.group)}`];
  const story = [30, 40, 50]
    .filter(boss => boss <= level + 5)
    .map(boss => ({ boss, ...fight(fighters, [guard(boss, 'boss')]) }));
  for (const { boss, won, seconds: lasts } of story)
    told.push(`boss ${boss} ${won ? 'won' : 'lost'} ${seconds(lasts)}`);
  const prey = worldBosses.filter(({ type, lv }) => type === 1 && lv <= level).at(-1);
  if (prey) told.push(`world boss ${prey.lv} with ${besiegers} ${seconds(siege(fighters, besiegers, prey))}`);
  const beast = guildBossFor(level);
  if (day > 1) told.push(`guild boss ${beast.level} with 10 ${seconds(siege(fighters, 10, beast))}`);
  if (level >= 45)
    told.push(
      `team floor 1 alone ${seconds(siege(fighters, 1, teamBoss(1)))}, 5 ${seconds(siege(fighters, 1, teamBoss(5)))}`,
    );
  console.log(`${day}  level ${level}: ${told.join('; ')}`);
}
