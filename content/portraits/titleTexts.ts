/** What players may call themselves: text, quality, and the sign in front. */
export const titles = {
  sailor: ['见习水手', 'green', '⚓'],
  fisher: ['钓鱼大王', 'green', '🎣'],
  helmsman: ['金牌舵手', 'blue', '🧭'],
  hunter: ['赏金猎人', 'blue', '📜'],
  monster: ['海怪克星', 'purple', '🐙'],
  climber: ['云霄之上', 'purple', '🏯'],
  captain: ['传奇船长', 'orange', '🏴‍☠️'],
  king: ['七海第一', 'red', '👑'],
} as const;

export const titlePath = (name: string) => `icon/title/${name}.png`;
