const [weekdays, monthDays] = ['1', '2'];

/** Whether a rule ("1#6_7" by weekday, "2#1_7" by day of the month) holds. Sunday is 7. */
export function isOpenDay(rule: string, weekday: number, dayOfMonth: number): boolean {
  if (!rule) return true;
  const [kind, list] = rule.split('#');
  if (list === undefined) return false;
  const days = list.split('_').map(Number);
  if (kind === weekdays) return days.includes(weekday);
  return kind === monthDays && days[0] <= dayOfMonth && dayOfMonth <= days[1];
}
