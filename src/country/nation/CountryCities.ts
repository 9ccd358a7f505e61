/*
 * Keeps the known cities of the world map by tile and derives lists from them for the player's own
 * area, other areas, his nation and the empires. `update` takes in a message, rebuilds `all` and
 * then sorts the lists, and the getters only read these results. The lists depend on the player's
 * area and nation at the time of the update. The war queries work on the lists and do not change
 * the stored cities.
 */
import { param } from '#core/config/param';
import { RoleManager } from '#player/role/RoleManager';
import { WarfareManager } from '#warmap/army/WarfareManager';
import { WarfareMapManager } from '#warmap/store/WarfareMapManager';
import { EmpireAreaId, keyOf, MapConst, MapState } from '#warmap/tile/MapConst';
import { CountryCityVo } from './CountryCityVo';
import { CountryCityType, CountryParam, CountryType } from './constants';
import type { M_COUNTRY_CITY_INFO } from './messages';

/** The server sends the whole map or only changes. A message with more cities than this is the whole map. */
const FULL_ABOVE = 120;
/**
 * A message for a single area is never the whole map, however long it is. Without an area, 121
 * cities count as the whole map and 120 as changes.
 */
export const hasAllCities = ({ areaId, cityList }: M_COUNTRY_CITY_INFO): boolean =>
  !areaId && cityList.length > FULL_ABOVE;
const EMPIRES = [
  [CountryCityType.KUSHAN_EMPIRE_AREA_CITY, EmpireAreaId.KUSHAN_EMPIRE],
  [CountryCityType.PARTHIAN_EMPIRE_AREA_CITY, EmpireAreaId.PARTHIAN_EMPIRE],
  [CountryCityType.ROMAN_EMPIRE_AREA_CITY, EmpireAreaId.ROMAN_EMPIRE],
] as const;

export interface WarTarget {
  readonly camp: number;
  readonly posX: number;
  readonly posY: number;
}

const areaOf = ({ cityX, cityY }: CountryCityVo) => WarfareMapManager.getInstance().getMapAreaIdByGridPos(cityX, cityY);

/** The cities on the world map, with the nations that hold or attack them. */
export class CountryCities {
  all: readonly CountryCityVo[] = [];
  private readonly byTile = new Map<string, CountryCityVo>();
  private readonly lists = new Map<number, readonly CountryCityVo[]>();

  /** `type` is a `CountryCityType`. */
  listOf(type: number): readonly CountryCityVo[] {
    return this.lists.get(type) ?? [];
  }

  at(x: number, y: number): CountryCityVo | null {
    return this.byTile.get(keyOf(x, y)) ?? null;
  }

  inArea(areaId: number): CountryCityVo[] {
    return this.all.filter((city) => areaOf(city) === areaId);
  }

  /**
   * A capital that no nation holds has a `campId` of 0 and is left out.
   */
  get heldCapitals(): CountryCityVo[] {
    return this.all.filter(
      ({ campId, cityX, cityY }) => campId && WarfareManager.getInstance().isCapital(cityX, cityY),
    );
  }

  get hasEachCampCapital(): boolean {
    const camps = this.heldCapitals.map(({ campId }) => campId);
    return Object.values(CountryType).every((camp) => camps.includes(camp));
  }

  /** The wars in which the player can take part, in his own area and in the empires. */
  get atWar(): CountryCityVo[] {
    const { cityAreaId } = RoleManager.selfPlayerVo;
    // The player's own area is covered by `SELF_AREA_CITY`. If it is an empire, its list is
    // skipped, or the same war would appear twice.
    const abroad = EMPIRES.filter(([, area]) => area !== cityAreaId).map(([type]) => type);
    return [CountryCityType.SELF_AREA_CITY, ...abroad]
      .flatMap((type) => this.listOf(type))
      .filter((city) => city.cityState === MapState.NORMAL && city.isStartWar)
      .flatMap((city) => {
        if (city.isAttacker) return [city];
        const attackers = city.isDefender ? city.attackerVoArray : [];
        // A defended city yields one entry for each attacker, so three attackers give three
        // entries. Each is a new object, so setting `attackerVo` leaves the stored city as it is.
        // A city where the player is on neither side yields none.
        return attackers.map((attackerVo) => Object.assign(new CountryCityVo().cloneVo(city), { attackerVo }));
      });
  }

  /** A nation can only wage a limited number of wars. If the limit is reached, this returns one of them, else null. */
  warInTheWayOf({ camp, posX, posY }: WarTarget): CountryCityVo | null {
    // The target itself does not count, so a war already begun there is never in its own way. The
    // double negation compares only whether both are neutral: for a target of nation 2, wars on
    // cities of nation 3 count as well, but those on neutral cities do not.
    const wars = this.listOf(CountryCityType.SELF_AREA_CITY).filter(
      (city) =>
        (city.cityX !== posX || city.cityY !== posY) &&
        !city.campId === !camp &&
        city.countryWarFightLeftTime > 0 &&
        city.attackerIsMe,
    );
    const limit = param(camp ? CountryParam.WARS_ON_NATIONS : CountryParam.WARS_ON_NEUTRALS);
    return wars.length >= limit ? (wars[0] ?? null) : null;
  }

  update(message: M_COUNTRY_CITY_INFO): void {
    // Only a whole map clears the store. Changes replace the cities on their tiles and leave the
    // rest.
    if (hasAllCities(message)) this.byTile.clear();
    for (const record of message.cityList) {
      const city = new CountryCityVo().setData(record);
      this.byTile.set(keyOf(city.cityX, city.cityY), city);
    }
    this.all = [...this.byTile.values()];
    this.sortIntoLists();
  }

  private sortIntoLists(): void {
    const { lists } = this;
    const { cityAreaId, campid } = RoleManager.selfPlayerVo;
    // The area of each city is looked up once, as the filters below ask for it several times.
    const areas = new Map(this.all.map((city) => [city, areaOf(city)]));
    const isNear = (city: CountryCityVo) => areas.get(city) === cityAreaId && !MapConst.isOutskirts(city.cityType);
    // Royal cities are missing from the near, far and own lists, but the empire lists are drawn
    // from `all` and include them.
    const common = this.all.filter((city) => !city.isRoyalType);
    const near = common.filter(isNear).sort((a, b) => a.cityLV - b.cityLV);
    const far = common.filter((city) => !isNear(city));
    // Without a nation `campid` is 0, which would match each neutral city, so it is tested first.
    // The highest level comes first here, while the near cities begin with the lowest.
    const own = common.filter(({ campId }) => campid && campId === campid).sort((a, b) => b.cityLV - a.cityLV);
    lists.set(CountryCityType.SELF_AREA_CITY, near);
    lists.set(CountryCityType.OTHER_AREA_CITY, far);
    lists.set(CountryCityType.SELF_CITY, own);
    for (const [type, area] of EMPIRES) {
      const inEmpire = this.all.filter((city) => areas.get(city) === area);
      lists.set(type, inEmpire);
    }
  }
}
