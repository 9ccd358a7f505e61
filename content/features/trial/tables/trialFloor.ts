/*
 * Builds 120 trial floors whose leading heroes repeat every 16 floors.
 */
import { guardsLedBy } from '../../stage/ledGuards';

const FLOORS = 120;
const MASTERS = [4009, 4004, 4001, 4008, 1002, 2005, 3004, 1005, 2002, 3002, 2006, 1004, 4011, 2003, 3006, 2010];
const TALK = [7623020, 7623021, 7623022, 7623023];

/**
 * Floor 8 is led by 1005 at level ceil(4 + 6.4) = 11, with 3 + 1 = 4 guards of strength 0.66. The
 * cap of 6 guards is reached at floor 24.
 */
function floorOf(floor: number) {
  const hero_id = MASTERS[(floor - 1) % MASTERS.length];
  const lvl = Math.ceil(4 + floor * 0.8);
  return {
    hero_id,
    lvl,
    write: TALK,
    award: [
      { tid: 100006, num: 10 + 2 * floor },
      { tid: 100012, num: 200 + 40 * floor },
    ],
    enemies: guardsLedBy(hero_id, lvl, { count: Math.min(6, 3 + (floor >> 3)), strength: 0.5 + floor / 50 }),
  };
}

export default Object.fromEntries(Array.from({ length: FLOORS }, (_, at) => [at + 1, floorOf(at + 1)]));
