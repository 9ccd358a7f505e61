/*
 * Builds the city table, keyed by stop id, with one row for each stop of ROAD. Reward counts grow
 * in a straight line with the stop's place on the road, while its region and map position come
 * from its id. Moving a stop along ROAD therefore changes its awards but not where it stands.
 */
import { MoneyId } from '#core/money/MoneyId';
import { EXPEDITION_TOKEN } from '#pve/campaign/data/constants';
import type { CityRow } from '#pve/campaign/data/rows';
import { debrisOf, rosterHero } from '../../hero/roster';
import { linesOf, ROAD, regionOf, type Stop } from '../road';

const { MAINCITY_EXP, GENERALS_EXP, COPPER_COIN, HERO_STAR } = MoneyId;
/**
 * Joining turns each inner pair into text with a comma, so [7, 100] and [8, 3] give "7,100|8,3".
 */
const list = (...amounts: (readonly [tid: number, count: number])[]) => amounts.join('|');

function rowOf({ id, name, cityLevel, hero, begin, win, defeat }: Stop, sort: number): CityRow {
  // A hero who is not on the roster has no debris to give, so HERO_STAR takes its place in
  // show_drop and mop_show.
  const prize = rosterHero(hero) ? debrisOf(hero) : HERO_STAR;
  // The last two digits of the id set the x coordinate: an id ending in 03 stands at 540.
  return {
    name,
    region_id: regionOf(id),
    sort,
    heroid: hero,
    citylv: cityLevel,
    coordinates: [180 * (id % 100), 600],
    battle_scene: regionOf(id) + 1,
    show_drop: list([MAINCITY_EXP, 80 + 20 * sort], [GENERALS_EXP, 1000 * sort], [COPPER_COIN, 500 * sort], [prize, 3]),
    // These two are income by the hour. The eight hours of a night are worth a few won battles.
    show_drop2: list([MAINCITY_EXP, 30 + 5 * sort], [GENERALS_EXP, 300 + 100 * sort]),
    loop_award: list([COPPER_COIN, 600 + 100 * sort], [HERO_STAR, 2], [EXPEDITION_TOKEN, 2]),
    condition: 1,
    mop_time: 5,
    mop_show: list([prize, 1], [COPPER_COIN, 200 * sort], [EXPEDITION_TOKEN, 1]),
    begin_talk: linesOf(begin),
    end_win_talk: linesOf(win),
    end_fail_talk: linesOf(defeat),
    expedition_max: 100 + 10 * sort,
  };
}

/**
 * Counting from 1 keeps the first stop's awards above zero.
 */
export default Object.fromEntries(ROAD.map((stop, at) => [stop.id, rowOf(stop, at + 1)]));
