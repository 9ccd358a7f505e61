import { TroopsType } from '#city/camp/messages';
import type { HeroVo } from '../own/HeroVo';
import type { EditedTeam } from '../team/EmbattleBasePanelNew';

export interface SoldierShare {
  readonly heroId: number;
  readonly soldierCount: number;
}

/** The soldiers who are still free in the barracks while the player shares them out. */
export interface FreeSoldiers {
  resetTempCampSoldierCount(): void;
  /** By arm: what the whole plan gives back, less what it takes. */
  updateTempCampSoldier(changes: readonly number[]): void;
  getTempCampSoldierCount(armType: number): number;
}

/** Where the armies of a map come from, and how a change to them is saved. */
export interface ArmySource {
  /** In the order of the tabs. */
  readonly armyIds: readonly number[];
  /** One of `EmbattleType`. */
  readonly embattleType: number;
  /** One of `TroopsType`. */
  readonly troopsType: number;
  readonly freeSoldiers: FreeSoldiers;
  /** The window writes into it. Null until the server has told of the army. */
  teamOf(armyId: number): EditedTeam | null;
  isAway(armyId: number): boolean;
  /** Whom one key puts up; nobody if that would change nothing. */
  bestHeroesFor(armyId: number): readonly (HeroVo | null)[];
  save(armyId: number, heroIds: number[], team: EditedTeam): void;
  saveSoldiers(list: SoldierShare[]): void;
  topsUp(armyId: number): boolean;
  setTopsUp(armyId: number, isOn: boolean): void;
}

export const troopsOf = (hero: HeroVo, troopsType: number): number =>
  troopsType === TroopsType.CONTEST ? hero.zhengbaHp : hero.leftBingli;

export const armOf = (hero: HeroVo): number => hero.heroConfigVo?.armType ?? 0;
