/*
 * Checks the route search and the opening hours without starting the game. The route cases share
 * one small map of cities, and differ only in their ends and in the cities that are blocked.
 */
import { expect, test } from 'vitest';
import { AStarCityPath } from './AStarCityPath';
import { whyClosed } from './openHours';

/**
 * Two equally short ways lead from 1 to 4. City 4 names 3 before 2, which decides between them.
 * City 6 has no roads.
 */
const NEIGHBOURS = { 1: [2, 3], 2: [1, 4], 3: [1, 4], 4: [3, 2, 5], 5: [4], 6: [] };
const search = new AStarCityPath().init({
  cityCfgList: Object.entries(NEIGHBOURS).map(([id, neighborCitys]) => ({
    cityId: +id,
    cityPos: 0,
    name: '',
    neighborCitys,
  })),
  getBuildingPos: () => null,
});

test.each([
  ["of equals, the first among the target's neighbours", 1, 5, [], [1, 3, 4, 5]],
  ['around a blocked city', 1, 5, [3], [1, 2, 4, 5]],
  ['none through blocked cities', 1, 5, [2, 3], []],
  ['none to a blocked neighbour', 1, 2, [2], []],
  ['none to a city without roads', 1, 6, [], []],
  ['to itself', 4, 4, [], [4]],
])('a route: %s', (_, from, to, blocked, route) => {
  expect(search.findPath(from, to, blocked).map(({ node }) => node.cityId)).toEqual(route);
});

test('the nearest blocked city is found by hops', () => {
  expect([[5, 2], [1], []].map((blocked) => search.findNearBlacked(1, blocked)?.node.cityId)).toEqual([
    2,
    1,
    undefined,
  ]);
});

test('a city opens on its day, from the first second of a window up to its last', () => {
  const city = {
    openDay: 2,
    battleTime: [
      [2, 4],
      [6, 8],
    ],
  };
  // Hour 3 is still day 1. Hour 25.99 is 1.99 on day 2, just before the first window. Hours 26 and
  // 30 open a window, and 28 and 32 are already outside, as the end doesn't count.
  const reasons = [3, 25.99, 26, 28, 30, 32].map((hours) => whyClosed(city, hours * 3600)?.[0]);
  expect(reasons).toEqual([1020040, 1020207, undefined, 1020207, undefined, 1020207]);
});
