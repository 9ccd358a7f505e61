import { TroopsType } from '#city/camp/messages';
import type { HeroVo } from '../own/HeroVo';
import type { EditedTeam } from '../team/EmbattleBasePanelNew';

export interface SoldierShare {
  readonly heroId: number;
  readonly soldierCount: number;
}

/** The soldiers who are free in the barracks while the player shares them out. */
export interface FreeSoldiers {
  resetTempCampSoldierCount(): void;
  /** The change for each arm type: the soldiers that go back to the barracks, less those who leave them. */
  updateTempCampSoldier(changes: readonly number[]): void;
  getTempCampSoldierCount(armType: number): number;
}

/** Gives the window the armies of a map, and saves the player's changes. */
export interface ArmySource {
  /** The ids of the armies in the order of the tabs. */
  readonly armyIds: readonly number[];
  /** One of `EmbattleType`. */
  readonly embattleType: number;
  /** One of `TroopsType`. */
  readonly troopsType: number;
  readonly freeSoldiers: FreeSoldiers;
  /** The record of an army, into which the window writes. Null until the server has sent it. */
  teamOf(armyId: number): EditedTeam | null;
  isAway(armyId: number): boolean;
  /** The heroes whom the one-key button puts into the army; an empty list if that would change nothing. */
  bestHeroesFor(armyId: number): readonly (HeroVo | null)[];
  save(armyId: number, heroIds: number[], team: EditedTeam): void;
  saveSoldiers(list: SoldierShare[]): void;
  topsUp(armyId: number): boolean;
  setTopsUp(armyId: number, isOn: boolean): void;
}

export const troopsOf = (hero: HeroVo, troopsType: number): number =>
  troopsType === TroopsType.CONTEST ? hero.zhengbaHp : hero.leftBingli;

export const armOf = (hero: HeroVo): number => hero.heroConfigVo?.armType ?? 0;
