import type { ZhengbaCityCfgVo } from './configs';

const TEXT_OPENS_ON_DAY = 1020040;
const TEXT_ONE_WINDOW = 1020041;
const TEXT_TWO_WINDOWS = 1020207;
const HOUR = 3600;
const DAY = 24 * HOUR;

/**
 * Returns the text that says why enemies may not attack a city now, or null if they may. `seconds` is the time since
 * the competition's start. `openDay` and the hours in `battleTime` count from there too.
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
