import { parseSync, Visitor } from 'vite';
import type { Source } from './Source';

/** Where time and chance come from. */
const sourcesOfTime = ['clock', 'random', 'host', 'browser/startHost'].map(name => `src/engine/${name}.ts`);

const timers = ['setTimeout', 'setInterval', 'requestAnimationFrame'];
const readings = ['Date.now', 'performance.now', 'Math.random'];
const advice: Record<string, string> = {
  'Date.now': 'clock.date()',
  'new Date()': 'new Date(clock.date())',
  'performance.now': 'clock.stopwatch()',
  'Math.random': 'random()',
};

/** Code that reads time or chance behind the clock's back cannot be stepped by hand in tests. */
export function findOwnTime(source: Source): string[] {
  if (
    sourcesOfTime.includes(source.path) ||
    !/\b(Date|performance|random|set[TI]\w+|requestAnim\w+)\b/.test(source.text)
  )
    return [];
  const found: string[] = [];
  const add = (start: number, what: string) =>
    found.push(
      `${source.path}:${source.lineAt(start)}: ${what} can't be driven by tests; take ${advice[what] ?? "the clock's timers"} from #engine`,
    );
  new Visitor({
    MemberExpression({ object, property, start }) {
      if (object.type !== 'Identifier' || property.type !== 'Identifier') return;
      const name = `${object.name}.${property.name}`;
      if (readings.includes(name)) add(start, name);
      else if (/^(window|globalThis|self)$/.test(object.name) && timers.includes(property.name))
        add(start, property.name);
    },
    CallExpression({ callee, start }) {
      if (callee.type === 'Identifier' && timers.includes(callee.name)) add(start, callee.name);
    },
    NewExpression({ callee, arguments: given, start }) {
      if (callee.type === 'Identifier' && callee.name === 'Date' && !given.length) add(start, 'new Date()');
    },
  }).visit(parseSync(source.path, source.text).program);
  return found;
}
