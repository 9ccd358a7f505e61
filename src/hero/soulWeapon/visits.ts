/*
 * Lists the taps that lead a tour of the windows to each soul weapon window, starting from the
 * hero list.
 */
import type { Visit } from '#test/tour/Visit';

const start = 'late';
const weaponOf = (heroId: number) => [`gBtnHero > cell:${heroId}`, 'gSoulWeaponGrid'];

export default [
  { name: 'SoulWeaponTip', start, steps: weaponOf(3010) },
  { name: 'SoulWeaponsAwakenPanel', start, steps: weaponOf(4001) },
  { name: 'SoulWeaponStrengPanel', start, steps: [...weaponOf(2010), 'gBtnUpgrade', { wait: 2500 }] },
] satisfies Visit[];
