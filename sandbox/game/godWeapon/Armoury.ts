import { forceOf } from '#content/features/godWeapon/catalogue';
import { rowsOf } from '#content/tables';
import type { GodWeaponRaiseRow } from '#hero/godWeapon/configs';
import type { Side } from '../battle/Side';
import type { Game } from '../Game';
import { sum } from '../sum';
import { Told } from '../task/goals';

export class Weapon {
  lv = 1;
  skillLv = 1;
  refineLv = 1;
  castingLv = 1;
  hadUseSignet = 0;
  changeId = 0;

  constructor(readonly id: number) {}
}

/** The weapons and forms that the player has activated. */
export class Armoury {
  readonly weapons = new Map<number, Weapon>();
  /** The levels of the forms. */
  readonly forms = new Map<number, number>();
  /** The tasks whose rewards the player has claimed, as `form_type`. */
  readonly taken = new Set<string>();
  readonly told = new Told();
}

type RowAt = (id: number, level: number) => GodWeaponRaiseRow | undefined;

function byLevel(rows: Readonly<Record<number, GodWeaponRaiseRow | undefined>>): RowAt {
  const filed = new Map(Object.values(rows).map((row) => [`${row?.weapon_id}_${row?.level}`, row]));
  return (id, level) => filed.get(`${id}_${level}`);
}

/** The rows of each track, by the weapon's field that holds the level on this track. */
export const TRACK_ROWS = {
  lv: byLevel(rowsOf<GodWeaponRaiseRow>('godWeaponLevel')),
  skillLv: byLevel(rowsOf<GodWeaponRaiseRow>('godWeaponSkill')),
  refineLv: byLevel(rowsOf<GodWeaponRaiseRow>('godWeaponRefine')),
  castingLv: byLevel(rowsOf<GodWeaponRaiseRow>('godWeaponCasting')),
};
type Track = keyof typeof TRACK_ROWS;
export const TRACKS = Object.keys(TRACK_ROWS) as Track[];
export const formRow = byLevel(rowsOf<GodWeaponRaiseRow>('godWeaponChangeLevel'));

export const rowOn = (weapon: Weapon, track: Track) => TRACK_ROWS[track](weapon.id, weapon[track]);

/**
 * The side with one of the player's god weapons, if he has it. The weapon strikes about half as hard as a hero of the
 * side.
 */
export function armedWith(game: Game, side: Side, godWeaponId = 0): Side {
  const weapon = game.state(Armoury).weapons.get(godWeaponId);
  if (!weapon || !side.fighters.length) return side;
  const { id: tId, lv: lvl, skillLv, refineLv, changeId } = weapon;
  const usual = sum(side.fighters, ({ attack }) => attack) / side.fighters.length;
  const refined = 1 + (rowOn(weapon, 'refineLv')?.damage ?? 0) / 10_000;
  const attack = Math.round(((usual / 2 + 20 * lvl) * refined * forceOf(skillLv)) / 100);
  const skillId = rowOn(weapon, 'skillLv')?.skill_list_client?.[0];
  return { ...side, godWeapon: { tId, lvl, skillLv, refineLv, changeId, attack, skillId } };
}
