/*
 * Checks and stores the teams that the client deploys, one at a time or several at once. Both
 * commands go through save, which turns what was sent into Team records, lays them over the saved
 * ones in a trial map and has faultOf judge each changed team there. Heroes' saved teams are
 * written only after all have passed, and the reply carries 0 or the text of the first fault.
 */
import { EmbattleId } from '#core/const/EmbattleId';
import { HeroCamp } from '#hero/config/configs';
import { TEXT_WEAPON_TAKEN } from '#hero/godWeapon/texts';
import { C_BATTLE_DEPLOY, C_BATTLE_DEPLOY_MULTI, M_BATTLE_DEPLOY, M_BATTLE_DEPLOY_MULTI } from '#hero/own/messages';
import { HeroBattleCmdVo, HeroBattleListCmdVo } from '#hero/own/records';
import { groupOfTeam } from '#hero/own/teamRules';
import { PetQueuePosCmdVo } from '#hero/pet/messages';
import { reportDeed } from '../deeds';
import type { Game } from '../Game';
import { Refused } from '../refusal';
import { Heroes, type Team } from './Heroes';
import { tellTeams } from './owning';
import { HEROES } from './tables';
import { isPlaceOpen, PLACE_COUNT } from './teams';

declare module '../deeds' {
  interface DeedKinds {
    saveTeam: 'teams saved, of their id';
  }
}

const TEXT_PLACE_LOCKED = 7101005;
const TEXT_HERO_TWICE = 7101006;
const TEXT_WRONG_CAMP = 7101007;

/**
 * A team that is not listed here takes heroes of any camp.
 */
const CAMP_OF_TEAM: Readonly<Record<number, number | undefined>> = {
  [EmbattleId.CAMP_WEI_BATTLE]: HeroCamp.WEI,
  [EmbattleId.CAMP_WU_BATTLE]: HeroCamp.WU,
  [EmbattleId.CAMP_SHU_BATTLE]: HeroCamp.SHU,
  [EmbattleId.CAMP_QUN_BATTLE]: HeroCamp.QUN,
};

/** A command's lists are empty by default, so this class says what they hold. */
export class ReadTeam extends HeroBattleListCmdVo {
  override heroList = [new HeroBattleCmdVo()];
  override petList = [new PetQueuePosCmdVo()];
}

type Sent = Pick<HeroBattleListCmdVo, 'battleId' | 'godWeaponId' | 'heroList' | 'petList'>;

/**
 * heroIds has one entry for each place, 0 where nobody stands. Places count from 1, so a hero sent
 * with place 3 lands at index 2. A place beyond PLACE_COUNT is dropped, and if a place is sent
 * twice the first entry counts.
 */
function teamOf({ heroList, godWeaponId, petList }: Sent): Team {
  const heroAt = (at: number) => heroList.find(({ place }) => place.value === at + 1)?.heroId ?? 0;
  return {
    heroIds: Array.from({ length: PLACE_COUNT }, (_, at) => heroAt(at)),
    godWeaponId: godWeaponId.value,
    pets: petList.map(({ sId, pos, petId }) => ({ sId, pos, petId })),
  };
}

export default function teams(game: Game): void {
  /** The text that says what is wrong with one of these teams; 0 if nothing is. */
  const faultOf = (battleId: number, all: ReadonlyMap<number, Team>): number => {
    const idsOf = (id: number) => all.get(id)?.heroIds ?? [];
    const camp = CAMP_OF_TEAM[battleId];
    for (const [at, id] of idsOf(battleId).entries()) {
      if (!id) continue;
      if (!game.state(Heroes).owned.has(id)) return Refused.GONE;
      if (!isPlaceOpen(at + 1, game.player.mainCityLv.value)) return TEXT_PLACE_LOCKED;
      if (camp && HEROES[id]?.belongCamp !== camp) return TEXT_WRONG_CAMP;
    }
    // `|| []` drops teams without a weapon, so that several of them don't clash over the id 0.
    const weapons = groupOfTeam(battleId).flatMap((id) => all.get(id)?.godWeaponId || []);
    if (new Set(weapons).size < weapons.length) return TEXT_WEAPON_TAKEN;
    // Empty places are removed first, for the same reason. Teams [7, 0] and [7, 9] give 7, 7, 9:
    // three heroes but two different ids, so hero 7 stands twice.
    const standing = groupOfTeam(battleId).flatMap(idsOf).filter(Boolean);
    return new Set(standing).size < standing.length ? TEXT_HERO_TWICE : 0;
  };

  /** Saves all teams or none. The client has changed its own copy already, so it is sent the saved teams either way. */
  const save = (sent: readonly Sent[]): { result: number } => {
    const saved = game.state(Heroes).teams;
    const changed = sent.map((team) => [team.battleId.value, teamOf(team)] as const);
    // The sent teams override the saved ones before any check. Two teams of a group can therefore
    // swap a hero in one command, which would fail if each were checked against the old state of
    // the other.
    const all = new Map([...saved, ...changed]);
    const result = changed.map(([id]) => faultOf(id, all)).find(Boolean) ?? 0;
    for (const [id, team] of result ? [] : changed) {
      saved.set(id, team);
      reportDeed(game, 'saveTeam', { of: id });
    }
    tellTeams(game);
    return { result };
  };

  const { heroList, petList } = new ReadTeam();
  // This command calls its pets petPosList, so they are renamed to the shape that save shares with
  // the multiple command.
  game.on(C_BATTLE_DEPLOY, (team) => game.send(M_BATTLE_DEPLOY, save([{ ...team, petList: team.petPosList }])), {
    heroList,
    petPosList: petList,
  });
  game.on(C_BATTLE_DEPLOY_MULTI, ({ list }) => game.send(M_BATTLE_DEPLOY_MULTI, save(list)), {
    list: [new ReadTeam()],
  });
}
