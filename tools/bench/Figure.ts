import { limitOf } from './limits';

/** One measured number. Lower is better for all of them. */
export interface Figure {
  name: string;
  value: number;
  unit: string;
  reference?: number;
}

/** How a benchmark tells what it has measured: `tests/bench/x.ts` exports `run(report: Report): Promise<void>`. */
export type Report = (name: string, value: number, unit: string, reference?: number) => void;

const highest = ({ name, reference }: Figure): number | undefined => {
  const { most, times } = limitOf(name);
  return most ?? (times !== undefined && reference !== undefined ? times * reference : undefined);
};

export const isMissed = (figure: Figure): boolean => figure.value > (highest(figure) ?? Number.POSITIVE_INFINITY);

/** All figures in columns. */
export function tableOf(figures: Figure[]): string {
  const rows = figures.map(figure => {
    const { name, value, unit, reference } = figure;
    const limit = highest(figure);
    const verdict = limit === undefined ? '' : isMissed(figure) ? 'missed' : 'ok';
    return [name, `${short(value)} ${unit}`, short(reference), short(limit), verdict];
  });
  const lines = [['what', 'figure', 'reference', 'limit', ''], ...rows];
  const widths = lines[0].map((_, column) => Math.max(...lines.map(line => line[column].length)));
  return lines
    .map(line =>
      line.map((cell, column) => (column ? cell.padStart(widths[column]) : cell.padEnd(widths[0]))).join('  '),
    )
    .join('\n');
}

function short(value?: number): string {
  if (value === undefined) return '';
  return value.toLocaleString('en', { maximumSignificantDigits: 3, useGrouping: false });
}
