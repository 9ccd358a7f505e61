import { MapType } from '#core/const/MapType';
import { sceneQuestions } from '../scene/sceneQuestions';
import type { MapTownRow } from '../store/configs';
import { WarfareMapManager } from '../store/WarfareMapManager';

/** What the minimaps read of a nation's city. */
export interface MiniMapCity {
  readonly cityId: number;
  readonly cityName: string;
  readonly cityX: number;
  readonly cityY: number;
  readonly cityType: number;
  readonly cityLV: number;
  readonly campId: number;
  readonly isRoyalType: boolean;
  readonly cityConf?: { readonly city_map_size: number } | null;
  readonly isInTruce?: number;
  readonly countryWarOpenLeftTime?: number;
  /** The camps that are at war over the city. */
  readonly attackCamps?: readonly number[];
}

const LARGE_FROM = 64;

const cityOf = (town: MapTownRow): MiniMapCity => ({
  cityId: town.id,
  cityName: town.name,
  cityX: town.x,
  cityY: town.y,
  cityType: town.type,
  cityLV: town.level,
  campId: sceneQuestions.campOfCity(town),
  isRoyalType: town.type === MapType.ROYAL_RES,
  cityConf: { city_map_size: town.level < LARGE_FROM ? 1 : 3 },
});

export const miniMapQuestions = {
  /** The nations' cities. Until the nation's feature answers, they come from the map's own table. */
  cities: (): readonly MiniMapCity[] => WarfareMapManager.getInstance().land.cityRows.map(cityOf),
  /** Asks the server for the cities. `UPDATA_COUNTRY_VIEW` comes with the answer. */
  askForCities: (): void => {},
};
