/*
 * Turns a pet base's level and step into the configuration rows they stand for, and sums the
 * attack in those rows. Both counters index their tables directly.
 */
import { rowsOf } from '#content/tables';
import { AttType } from '#core/const/AttType';
import type { PetBaseLevelRow, PetBaseRow, PetBaseStepRow } from '#hero/petBuilding/configs';
import type { Game } from '../Game';
import { sum } from '../sum';

export const BASE_LEVELS = rowsOf<PetBaseLevelRow>('petBaseLevel');
export const BASE_STEPS = rowsOf<PetBaseStepRow>('petBaseStep');

export class PetBase {
  level = 1;
  step = 0;
}

/** The rows of the base's level and of its step. */
export function baseRowsOf(game: Game): PetBaseRow[] {
  const { level, step } = game.state(PetBase);
  // A level or step without a row is dropped instead of failing, so the result has between zero
  // and two rows.
  return [BASE_LEVELS[level], BASE_STEPS[step]].flatMap((row) => row ?? []);
}

export const baseAttack = (game: Game): number =>
  sum(
    baseRowsOf(game).flatMap(({ attr }) => attr),
    ({ type, val }) => (type === AttType.GONG_JI ? val : 0),
  );
