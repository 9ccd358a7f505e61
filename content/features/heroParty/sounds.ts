/*
 * Joins three drum knocks, 0.18 apart, and a run of bells moved 0.55 later, past the last knock at
 * 0.36, into one sound.
 */
import type { Sounds } from '../../features';
import { bell, drum, type Note, run, short } from '../../sounds';

const knocks = [0, 0.18, 0.36].map((at): Note => [at, 60, drum]);
const chimes = run([0, 2, 3, 5, 7, 8, 10], 0.12, bell).map(([at, ...rest]): Note => [at + 0.55, ...rest]);

export default { hallGate: () => short([...knocks, ...chimes]) } satisfies Sounds;
