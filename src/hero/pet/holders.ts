/*
 * Puts three team managers behind one interface, so that callers can ask who uses a pet without
 * knowing the manager. `holdersOf` picks by the type of team, and types other than the two it
 * names get the hero teams.
 */
import { EmbattleId } from '#core/const/EmbattleId';
import { ZhengbaManager } from '#pvp/zhengba/data/ZhengbaManager';
import { WarfareManager } from '#warmap/army/WarfareManager';
import { HeroManager } from '../own/HeroManager';
import { EmbattleType } from '../team/questions';

/** What pets need from the teams, which are kept in different managers. */
interface PetHolders {
  /** The team in which each pet of the group stands, by the pet's `sid`. */
  usedIn(group: readonly number[]): ReadonlyMap<number, number>;
  canChange(embattleId: number): boolean;
}

const HERO_TEAMS: PetHolders = {
  // The keys of this object are strings, so they are turned into numbers: `{ '12': 3 }` becomes a
  // map from 12 to 3. An undefined team becomes 0.
  usedIn: (group) =>
    new Map(Object.entries(HeroManager.getInstance().getUsePetDic(group)).map(([sid, id = 0]) => [Number(sid), id])),
  canChange: () => true,
};

const ARMIES: PetHolders = {
  usedIn: (group) => WarfareManager.getInstance().getUsePetDic(group),
  canChange: (id) => WarfareManager.getInstance().getEmbattleCanChang(id),
};

const CONTEST_ARMIES: PetHolders = {
  usedIn: (group) => ZhengbaManager.getInstance().getUsePetDic(group),
  canChange: (id) => ZhengbaManager.getInstance().getEmbattleCanChang(id),
};

export function holdersOf(embattleType: number): PetHolders {
  if (embattleType === EmbattleType.SEASON) return CONTEST_ARMIES;
  return embattleType === EmbattleType.WORLD_MAP ? ARMIES : HERO_TEAMS;
}

/**
 * A pet that stands both in an army and in the hero team is listed twice.
 */
export function petsInTeams(armyIds: readonly number[]): number[] {
  return [...ARMIES.usedIn(armyIds).keys(), ...HERO_TEAMS.usedIn([EmbattleId.NORMAL_ONE]).keys()];
}
