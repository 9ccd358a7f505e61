/*
 * Builds one row per soul weapon, keyed by the hero's id, which also leads to its name, icon and
 * description.
 */
import type { SoulWeaponRow } from '#hero/soulWeapon/records';
import { rosterHero } from '../../hero/roster';
import { iconOf, WEAPON_IDS, WEAPON_NAMES } from '../weapons';

/**
 * All rows share this one list, so a change to it reaches every weapon.
 */
const EXTRAS = [
  { need_strong_lvl: 3, skill_list_client: [101] },
  { need_strong_lvl: 6, skill_list_client: [106] },
  { need_strong_lvl: 10, skill_list_client: [111] },
];

const rowOf = (id: number): SoulWeaponRow => ({
  name: WEAPON_NAMES[id],
  hero: id,
  icon: iconOf(id),
  desc: `随${rosterHero(id)?.name}征战半生，器中已有英魂，唯其主能够唤醒。`,
  extra_strong_list: EXTRAS,
});

export default Object.fromEntries(WEAPON_IDS.map((id) => [id, rowOf(id)]));
