/*
 * Keeps a pet base's level and step, finds the configuration rows for them and adds up their
 * attack. The rows are looked up anew at each call, so a changed counter shows at once.
 */
import { rowsOf } from '#content/tables';
import { AttType } from '#core/const/AttType';
import type { PetBaseLevelRow, PetBaseRow, PetBaseStepRow } from '#hero/petBuilding/configs';
import type { Game } from '../Game';

export const BASE_LEVELS = rowsOf<PetBaseLevelRow>('petBaseLevel');
export const BASE_STEPS = rowsOf<PetBaseStepRow>('petBaseStep');

export class PetBase {
  level = 1;
  step = 0;
}

/** Those of its level and of its step. */
export function baseRowsOf(game: Game): PetBaseRow[] {
  const { level, step } = game.state(PetBase);
  // `flatMap` removes a missing row, so callers can read the fields without a check.
  return [BASE_LEVELS[level], BASE_STEPS[step]].flatMap((row) => row ?? []);
}

/**
 * Entries of other types add 0, and without rows the sum stays at its initial 0.
 */
export const baseAttack = (game: Game): number =>
  baseRowsOf(game)
    .flatMap(({ attr }) => attr)
    .reduce((sum, { type, val }) => sum + (type === AttType.GONG_JI ? val : 0), 0);
