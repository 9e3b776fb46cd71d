import { StrUtil } from '#frame/util/StrUtil';

/** Rates and shares are in ten-thousandths. */
export const share = (value: number): number => value / 10_000;

/** Cells of one number may hold it as it is. */
export const integersOf = (cell: string | number): number[] => (cell === '' ? [] : StrUtil.split2Int(String(cell)));
export const decimalsOf = (cell: string | number): number[] => (cell === '' ? [] : StrUtil.split2Float(String(cell)));
