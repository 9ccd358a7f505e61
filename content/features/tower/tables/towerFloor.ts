/*
 * Builds the 60 floors of the tower, keyed from 1, with first awards that cycle through PRIZES.
 */
import { guardsOf } from '../../stage/guards';

const FLOORS = 60;
const PRIZES = [
  { tid: 100002, num: 30 },
  { tid: 110001, num: 5 },
  { tid: 100025, num: 20 },
  { tid: 111102, num: 2 },
  { tid: 110401, num: 1 },
];

/**
 * Floor 8 takes prize index 7 % 5 = 2 and has 2 + 2 = 4 guards; the cap of 6 is reached at floor
 * 16.
 */
const floorOf = (floor: number) => ({
  first_award: [PRIZES[(floor - 1) % PRIZES.length]],
  award: [
    { tid: 100004, num: 1000 + 200 * floor },
    { tid: 100012, num: 300 + 60 * floor },
  ],
  enemies: guardsOf(floor, 1 + floor, { count: Math.min(6, 2 + (floor >> 2)), strength: 0.6 + floor / 100 }),
});

export default Object.fromEntries(Array.from({ length: FLOORS }, (_, at) => [at + 1, floorOf(at + 1)]));
