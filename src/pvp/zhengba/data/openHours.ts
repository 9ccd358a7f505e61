import type { ZhengbaCityCfgVo } from './configs';

const TEXT_OPENS_ON_DAY = 1020040;
const TEXT_ONE_WINDOW = 1020041;
const TEXT_TWO_WINDOWS = 1020207;
const HOUR = 3600;
const DAY = 24 * HOUR;

/**
 * Why enemies may not attack a city at a time, given in seconds since the competition's start. Returns a text with its
 * values, or null if they may. Days and hours also count from the competition's start and not from midnight.
 */
export function whyClosed(
  { openDay, battleTime }: Pick<ZhengbaCityCfgVo, 'openDay' | 'battleTime'>,
  seconds: number,
): [textId: number, ...values: number[]] | null {
  if (Math.floor(seconds / DAY) + 1 < openDay) return [TEXT_OPENS_ON_DAY, openDay];
  const hour = (seconds % DAY) / HOUR;
  if (!battleTime.length || battleTime.length > 2) return null;
  if (battleTime.some(([from, to]) => from <= hour && hour < to)) return null;
  return [battleTime.length === 1 ? TEXT_ONE_WINDOW : TEXT_TWO_WINDOWS, ...battleTime.flat()];
}
