import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { CountryManager } from '#country/nation/CountryManager';
import { heroRows } from '#hero/config/heroRows';
import { WarfareManager } from '../army/WarfareManager';
import type { MapVo } from '../tile/MapVo';

const TEXT_FAMOUS_BOSS = 994256;
const LEVELS_A_BOSS = 10;

export type City = Pick<MapVo, 'posX' | 'posY' | 'camp' | 'level'>;

/**
 * Whether the city is shown as a capital. A city that nobody holds is shown as one, but only after every nation has its
 * own capital.
 */
export function standsAsCapital({ posX, posY, camp }: City): boolean {
  if (GameManager.getInstance().isMergeServer || !WarfareManager.getInstance().isCapital(posX, posY)) return false;
  return camp > 0 || CountryManager.getInstance().isThreeCampHasCapital();
}

/** The level on the city's label. For a capital, this is the level to which its nation has built it up. */
export function shownLevel(tile: City): number {
  return standsAsCapital(tile)
    ? (CountryManager.getInstance().cities.at(tile.posX, tile.posY)?.capitalLevel ?? 1)
    : tile.level;
}

/** "21-30": the players' levels that a field boss is meant for. */
export function bossLevels({ level }: MapVo): string {
  return `${LEVELS_A_BOSS * (level - 1) + 1}-${LEVELS_A_BOSS * level}`;
}

export function famousBossName({ bossId }: MapVo): string {
  return LanguageUtil.getLanguage(TEXT_FAMOUS_BOSS, heroRows.table.get(bossId)?.name ?? '');
}
