/*
 * Checks how CountryCities lists cities, tells full messages from partial ones and finds wars,
 * inside a started game world. Two tests feed a CountryCities of their own through the helper
 * begin, whereas the one about tiles sends messages from the test server and watches the resulting
 * events.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { MapType } from '#core/const/MapType';
import { RoleManager } from '#player/role/RoleManager';
import { make, type Values } from '#sandbox/game/records';
import { intercept } from '#test/game/otherFeatures';
import { enterWorld } from '#test/game/startClient';
import { MapState } from '#warmap/tile/MapConst';
import { CountryCities } from './CountryCities';
import { CountryCityType } from './constants';
import { type CountryCityMsgVo, M_COUNTRY_CITY_INFO } from './messages';

type City = Values<CountryCityMsgVo>;

const FAR = { cityX: 4, cityY: 68 };
const attackedBy = (...camps: number[]): City => ({ attackerVoArray: camps.map((campId) => ({ campId })) });

async function begin() {
  const game = await enterWorld();
  // The player's area and position are used below, so the map's file has to be loaded first.
  await game.until(() => RoleManager.selfPlayerVo.cityAreaId, "the map's file");
  const { x, y } = RoleManager.selfPlayerVo.mapCenterPt;
  const cities = new CountryCities();
  /** By default the cities stand in a row that begins at the player's own, and have ids from 1. */
  const tell = (list: readonly City[], areaId = 0) => {
    // The city's own fields are spread last and override the defaults, so FAR replaces the place
    // in the row but keeps the id from the index.
    const cityList = list.map((city, i) => ({
      cityId: i + 1,
      cityX: x - i,
      cityY: y,
      cityType: MapType.CITY_RES,
      ...city,
    }));
    cities.update(make(M_COUNTRY_CITY_INFO, { areaId, cityList }));
  };
  const idsOf = (type: number) => cities.listOf(type).map(({ cityId }) => cityId);
  return { cities, tell, idsOf, x, y, now: game.server.now() };
}

test('cities are listed by area and owner, and only a full message drops the others', async () => {
  const { cities, tell, idsOf } = await begin();
  const { SELF_AREA_CITY, OTHER_AREA_CITY, SELF_CITY } = CountryCityType;
  tell([
    { cityLV: 9, campId: 1 },
    { cityLV: 3 },
    { cityType: MapType.ROYAL_RES, campId: 1 },
    { ...FAR, cityLV: 20, campId: 1 },
  ]);
  // City 3 is a royal one and appears in none of these lists. The area's list expects level 3
  // before 9, the own nation's level 20 before 9.
  expect([SELF_AREA_CITY, OTHER_AREA_CITY, SELF_CITY].map(idsOf)).toEqual([[2, 1], [4], [4, 1]]);
  // Only city 1 is sent, now with camp 2: it leaves the nation's list, while city 4 stays from the
  // earlier message.
  tell([{ campId: 2 }]);
  expect(idsOf(SELF_CITY)).toEqual([4]);
  const many = (length: number) => Array.from({ length }, (_, cityX) => ({ cityX, cityY: 1 }));
  // These 120 cities join the 4 known ones, making 124, although ids 1 to 4 repeat: the place
  // tells cities apart, not the id. One more city, 121, makes the message a full one that replaces
  // everything.
  tell(many(120));
  expect(cities.all).toHaveLength(124);
  tell(many(121));
  expect(cities.all).toHaveLength(121);
});

test('news of one city fetches its tile, and that of all cities only those at war', async () => {
  const game = await enterWorld();
  await game.until(() => RoleManager.selfPlayerVo.cityAreaId, "the map's file");
  const tiles = intercept(EventName.COUNTRY_BATTLE_POS);
  const tell = (cityList: readonly City[]) => {
    game.server.send(M_COUNTRY_CITY_INFO, { cityList });
    return game.run(100);
  };
  await tell([FAR]);
  // With 130 cities this counts as a full message, so only the attacked city at x 7 is expected to
  // have its tile fetched. FAR, sent alone, needed no attacker.
  await tell(Array.from({ length: 130 }, (_, cityX) => ({ cityX, cityY: 1, ...(cityX === 7 && attackedBy(2)) })));
  expect(tiles.map(([, tile]) => tile)).toEqual([
    { x: FAR.cityX, y: FAR.cityY },
    { x: 7, y: 1 },
  ]);
});

test('a defended city is listed for each attacker, and the limit never counts the target', async () => {
  const { cities, tell, x, y, now } = await begin();
  tell([
    { campId: 2, ...attackedBy(1), countryWarAttackCampId: 1, countryWarFightEndTime: now + 60 },
    { campId: 1, ...attackedBy(2, 3) },
    { campId: 1, ...attackedBy(2), cityState: MapState.RUN_FOR },
    { campId: 3, ...attackedBy(2) },
  ]);
  // City 1 is the target of a war between nations and has no single attacker, hence the 0. City 2
  // gives a row for each of camps 2 and 3. City 3 is left out for its state, and city 4 because
  // neither side is the player's nation.
  expect(cities.atWar.map(({ cityId, attackerVo }) => `${cityId} ${attackerVo?.campId ?? 0}`)).toEqual([
    '1 0',
    '2 2',
    '2 3',
  ]);
  const inTheWay = (camp: number, posX: number) => cities.warInTheWayOf({ camp, posX, posY: y })?.cityId ?? 0;
  // Aiming at city 4 (x - 3) finds the war on city 1 in the way. Aiming at city 1 itself (x) finds
  // none, as the target doesn't count, and neither does the place without a city at x - 5.
  expect([inTheWay(3, x - 3), inTheWay(2, x), inTheWay(0, x - 5)]).toEqual([1, 0, 0]);
});
