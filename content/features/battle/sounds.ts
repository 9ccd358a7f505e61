/*
 * Makes one sound for each skill element out of layered voices. Each entry is a function, so a
 * sound is made when it is called. The names are the skill_ resources that tables/sound.ts refers
 * to.
 */
import type { Sounds } from '../../features';
import { bell, drum, run, short, type Voice, wood } from '../../sounds';

/**
 * Sines nested in the phase scramble the tone into noise that is the same at each run.
 */
const hiss = (t: number, pitch: number) =>
  Math.sin(t * pitch * 6.283 + 9 * Math.sin(t * 7919 + 5 * Math.sin(t * 3571)));

/** Air that swells and dies away, the faster the higher `pace` is. */
const rush =
  (pace: number): Voice =>
  (t, pitch) =>
    hiss(t, pitch) * t * pace * Math.exp(1 - t * pace);

// biome-ignore format: a line for each
export default {
  // The envelope of rush(30) swells to its peak of 1 at t = 1/30, then dies away.
  skill_blade: () => short([[0, 1800, rush(30), 0.4], [0.07, 1480, wood], [0.07, 2210, wood, 0.4]], 0.2),
  skill_charge: () => short([[0, 210, wood], [0.07, 180, wood], [0.14, 70, drum]], 0.3),
  skill_arrows: () => short([[0, 2600, rush(35), 0.3], [0.06, 3000, rush(35), 0.3], [0.16, 420, wood]], 0.15),
  skill_fire: () => short([[0, 300, rush(10)], [0.05, 55, drum, 0.4]], 0.6),
  skill_thunder: () => short([[0, 900, rush(40)], [0.04, 45, drum, 1], [0.1, 120, rush(9), 0.4]], 0.6),
  skill_water: () => short([[0, 700, rush(11), 0.4], ...run([2, 5, 3], 0.07, wood)], 0.5),
  skill_wind: () => short([[0, 1100, rush(9), 0.4]], 0.7),
  skill_light: () => short(run([5, 7, 10], 0.07, bell)),
} satisfies Sounds;
