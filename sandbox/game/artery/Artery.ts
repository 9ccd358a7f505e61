import { rowsOf } from '#content/tables';
import type { StepupRow } from '#hero/artery/records';
import type { Hero } from '../hero/Heroes';

export const STEPUPS = rowsOf<StepupRow>('dragonArteryStepup');

export interface Slot {
  readonly id: number;
  heroId: number;
  cd: number;
}

export class Artery {
  readonly slots: Slot[] = [1, 2, 3].map((id) => ({ id, heroId: 0, cd: 0 }));
  isBroken = false;
  breakLvl = 0;
  increaseLvl = 1;
  /** The envoys, their level and their stars as the client knows them. */
  told = '';
  readonly refinery = { eliteNum: 0, heroExp: 0, nextTime: 0 };
  stopRefining = (): void => {};
}

/** A hero in a slot has the artery's level as his `level`, so that battles need not know of the artery. */
export const ownLevelOf = ({ level, more }: Hero): number => Number(more.srcLevel ?? level);
export const isLent = ({ more }: Hero): boolean => more.srcLevel !== undefined;
