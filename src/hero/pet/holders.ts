import { EmbattleId } from '#core/const/EmbattleId';
import { WarfareManager } from '#warmap/army/WarfareManager';
import { HeroManager } from '../own/HeroManager';
import { EmbattleType } from '../team/questions';
import { type PetHolders, petQuestions } from './questions';

const HERO_TEAMS: PetHolders = {
  usedIn: (group) =>
    new Map(Object.entries(HeroManager.getInstance().getUsePetDic(group)).map(([sid, id = 0]) => [Number(sid), id])),
  canChange: () => true,
};

const ARMIES: PetHolders = {
  usedIn: (group) => WarfareManager.getInstance().getUsePetDic(group),
  canChange: (id) => WarfareManager.getInstance().getEmbattleCanChang(id),
};

export function holdersOf(embattleType: number): PetHolders | null {
  if (embattleType === EmbattleType.SEASON) return petQuestions.seasonArmies();
  return embattleType === EmbattleType.WORLD_MAP ? ARMIES : HERO_TEAMS;
}

export function petsInTeams(armyIds: readonly number[]): number[] {
  return [...ARMIES.usedIn(armyIds).keys(), ...HERO_TEAMS.usedIn([EmbattleId.NORMAL_ONE]).keys()];
}
