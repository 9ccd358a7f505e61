/*
 * Builds the figures that move through the city. `travels` turns a way on the ground into a chain
 * of timed steps on the scene, and `drills` puts a standing effect at a camp. The rows are
 * numbered from 1, talkers first, so a talker's `isTalk` equals its id.
 */
import { MainCityMapId as Id } from '#core/const/MainCityMapId';
import type { MovieRow } from '#maincity/city/MainCityMovieConfigVo';
import { type Point, RIVER, SITES, toGround, toScene, WALKS } from '../city/layout';

type Row = Partial<MovieRow>;

/** The effect that shows each figure, and how far it goes in a second. */
const TOWNSMAN = { effect: 3001, pace: 26 };
const WOMAN = { effect: 3002, pace: 21 };
const PORTER = { effect: 3003, pace: 24 };
const CART = { effect: 3004, pace: 18 };
const SOLDIER = { effect: 3005, pace: 30 };
const BOAT = { effect: 3006, pace: 17 };
const DRILL = 3009;

const FADE = 900;

/**
 * Writes one step as `x,y,alpha,time`, with the time in milliseconds.
 */
const step = (point: Point, alpha: number, time: number) => [...toScene(point), alpha, time].map(Math.round).join(',');

/** Fades in at the first point and out at the last, so that nobody sees it jump back. */
function travels({ effect, pace }: typeof BOAT, way: readonly Point[], delay = 0): Row {
  // Distances are measured on the ground, before `toScene`, so the pace fits the ground and not
  // the screen. A leg of 52 at a pace of 26 takes 2000 ms.
  const legs = way.map(([u, v], i) =>
    step([u, v], 1, i ? (Math.hypot(u - way[i - 1][0], v - way[i - 1][1]) / pace) * 1000 : FADE),
  );
  return { effect, delay, chang: [step(way[0], 0, FADE), ...legs, step(way[way.length - 1], 0, FADE)].join('|') };
}

function drills(campId: number): Row {
  const [u, v] = SITES[campId].at;
  return { effect: DRILL, layer: 1, chang: step([u - 10, v + 128], 1, 0) };
}

/**
 * Copies first, because `reverse` would turn the shared way itself around.
 */
const back = (way: readonly Point[]) => [...way].reverse();
const river = (from: number, to: number) => RIVER.slice(from, to + 1).map(([x, y]) => toGround([x, y + 20]));

const TALKERS = [
  travels(TOWNSMAN, WALKS.innLane),
  travels(WOMAN, back(WALKS.toTheAvenue)),
  travels(PORTER, WALKS.riverStreet, 3000),
  travels(TOWNSMAN, back(WALKS.fieldStreet)),
  travels(PORTER, WALKS.fieldRoad),
];

/**
 * Guards walk there and back. `slice(1)` drops the turning point, which would otherwise appear
 * twice.
 */
const OTHERS = [
  travels(SOLDIER, [...WALKS.palaceGuard, ...back(WALKS.palaceGuard).slice(1)]),
  travels(SOLDIER, [...WALKS.barracks, ...back(WALKS.barracks).slice(1)]),
  travels(WOMAN, WALKS.avenue),
  travels(WOMAN, back(WALKS.innLane), 9000),
  travels(CART, WALKS.toTheAvenue),
  travels(CART, WALKS.moatRoad),
  travels(PORTER, back(WALKS.quay)),
  travels(BOAT, river(5, 9)),
  travels(BOAT, back(river(1, 4))),
  ...[Id.CAMP, Id.INFANTRY_CAMP, Id.CAVALRY_CAMP].map(drills),
];

export default Object.fromEntries(
  [...TALKERS, ...OTHERS].map((row, i) => [i + 1, { ...row, isTalk: i < TALKERS.length ? i + 1 : 0 }]),
);
