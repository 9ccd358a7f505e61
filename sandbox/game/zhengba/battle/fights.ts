// One army against another.
import { TroopsType } from '#city/camp/messages';
import { Int64 } from '#core/wire/Int64';
import { FightType } from '#fight/data/enums';
import { ContestParam, ZhengbaCityBattleLogType, ZhengbaCityBattleType } from '#pvp/zhengba/data/constants';
import type { Outcome, Remains } from '../../battle/makeBattle';
import { keepReplay } from '../../battle/replays';
import type { Side } from '../../battle/Side';
import { fightOut, sideOfLineUp } from '../../battle/sides';
import { setTroops, troopsOf } from '../../camp/soldiers';
import type { Game } from '../../Game';
import { armedWith } from '../../godWeapon/Armoury';
import { Heroes } from '../../hero/Heroes';
import { parameter } from '../../parameter';
import { petsOfPlaces } from '../../pet/companions';
import { placesOf } from '../../pvp/series';
import { sum } from '../../sum';
import { type ContestArmy, type ContestCity, lineUpOfArmy } from '../ContestMap';
import { scoreFight } from '../season/season';
import { battlesOf, frontOf, ownerOf } from './Battles';

export const FIGHT_SECONDS = 10;
const KEPT_LINES = 20;

const troopsIn = (fighters: Side['fighters'], field: 'troops' | 'maxTroops' = 'troops') =>
  sum(fighters, (fighter) => fighter[field]);
/**
 * Fighters that end with more troops than they began with count as no loss: 1000 down to 700 gives
 * 300, 1000 up to 1100 gives 0.
 */
const lossOf = ({ side, fighters }: Remains) => Math.max(0, troopsIn(side.fighters) - troopsIn(fighters));

/**
 * Builds the side as it stands at this moment. A rival's army without a record has the troops of
 * its line-up, while the player's troops are read from his heroes. Pets and god weapon are added
 * here for the player's armies alone.
 */
function sideOfArmy(game: Game, army: ContestArmy, city: ContestCity): Side {
  const lineUp = lineUpOfArmy(game, army);
  const side = sideOfLineUp(game, ownerOf(game, army), lineUp);
  // With a bonus of 10 percent, 250 becomes 275; for the camp that hasn't inspired it stays 250.
  const raised = (value: number, percent: number) =>
    city.inspireCamp === army.camp ? Math.round(value * (1 + parameter(percent) / 100)) : value;
  // Places count from 1, the line-up from 0. A recorded 0 stays 0 because of `??`, so a fallen
  // fighter doesn't come back.
  const fighters = side.fighters.map((fighter) => ({
    ...fighter,
    attack: raised(fighter.attack, ContestParam.INSPIRE_ATTACK),
    defence: raised(fighter.defence, ContestParam.INSPIRE_DEFENCE),
    troops: army.owner
      ? (battlesOf(game).troops.get(army)?.get(fighter.place) ?? fighter.troops)
      : troopsOf(game, lineUp[fighter.place - 1]!, TroopsType.CONTEST),
  }));
  // Fighters without troops are left out, so the side may be smaller than the line-up.
  const standing = { ...side, fighters: fighters.filter(({ troops }) => troops > 0) };
  return army.owner
    ? standing
    : armedWith(game, { ...standing, pets: petsOfPlaces(game, army.pets) }, army.godWeaponId);
}

/** A fight is decided when it begins, since its report says how it ends. `settle` carries the result out. */
export class Bout {
  private readonly outcome: Outcome;
  private readonly playbackId: string;
  private readonly type: number;

  constructor(
    private readonly game: Game,
    private readonly city: ContestCity,
    private readonly attacker: ContestArmy,
    private readonly defender: ContestArmy,
    isDuel: boolean,
  ) {
    // The whole fight is worked out from the troops of this moment, so a later change to either
    // army doesn't alter the result.
    this.outcome = fightOut(game, sideOfArmy(game, attacker, city), sideOfArmy(game, defender, city));
    this.playbackId = keepReplay(game, FightType.FIGHT_ZHENGBA, [this.outcome]);
    this.type = isDuel ? ZhengbaCityBattleType.SINGLE_PICK : ZhengbaCityBattleType.ARMY_BATTLE;
  }

  get loser(): ContestArmy {
    return this.outcome.isWin ? this.defender : this.attacker;
  }

  get winner(): ContestArmy {
    return this.outcome.isWin ? this.attacker : this.defender;
  }

  /**
   * The result is 0 if the attacker wins and 1 if the defender does, as in the logs. The maximum
   * is taken from a fresh side of the full line-up, because the fighting side lacks those who had
   * already fallen.
   */
  report() {
    const { game, outcome, type } = this;
    const sideOf = (army: ContestArmy, { side, fighters }: Remains) => ({
      ...this.whoIs(army),
      initTroops: troopsIn(side.fighters),
      remainTroops: troopsIn(fighters),
      maxTroops: troopsIn(sideOfLineUp(game, side.leader, lineUpOfArmy(game, army)).fighters, 'maxTroops'),
    });
    return {
      type,
      city_id: this.city.cityId,
      report_id: this.playbackId,
      result: Number(!outcome.isWin),
      attacker: sideOf(this.attacker, outcome.attackers),
      defender: sideOf(this.defender, outcome.defenders),
      start_time: game.now(),
      over_time: game.now() + FIGHT_SECONDS,
    };
  }

  /**
   * Until this runs, the fight has cost neither army any troops. It must run once per bout, since
   * a second call would take the player's losses again and log the fight twice.
   */
  settle(): void {
    const { attackers, defenders } = this.outcome;
    this.bleed(this.attacker, attackers);
    this.bleed(this.defender, defenders);
    this.log();
    if (!this.attacker.owner) this.score(attackers, defenders);
    if (!this.defender.owner) this.score(defenders, attackers);
  }

  private whoIs(army: ContestArmy) {
    const { id, name, headPic } = ownerOf(this.game, army);
    return { playerId: id, playerName: name, playerAvatar: headPic, playerCamp: army.camp };
  }

  /**
   * A rival's losses go to the map that sideOfArmy reads, the player's to his heroes. An existing
   * map is carried on, so places that fell in an earlier fight keep their 0. If a hero began with
   * 500, kept 200 and was given 100 meanwhile, he goes from 600 to 300.
   */
  private bleed(army: ContestArmy, { side, fighters }: Remains): void {
    const { game } = this;
    const left = battlesOf(game).troops.get(army) ?? new Map<number, number>();
    if (army.owner) battlesOf(game).troops.set(army, left);
    for (const { heroId, place, troops: before } of side.fighters) {
      // A fighter absent from the remains counts as 0, and troops gained during the fight are not
      // kept.
      const after = Math.min(before, fighters.find((fighter) => fighter.heroId === heroId)?.troops ?? 0);
      const hero = army.owner ? undefined : game.state(Heroes).owned.get(heroId);
      left.set(place, after);
      // Troops that the hero has been given meanwhile stay with him.
      if (hero)
        setTroops(
          game,
          hero,
          TroopsType.CONTEST,
          Math.max(0, troopsOf(game, hero, TroopsType.CONTEST) - before + after),
        );
    }
  }

  private log(): void {
    const { game, city, type, playbackId, outcome } = this;
    const front = frontOf(game, city.cityId);
    const sideOf = (army: ContestArmy, own: Remains, other: Remains) => ({
      ...this.whoIs(army),
      serverId: serverOf(ownerOf(game, army).id),
      playerLvl: own.side.leader.level,
      killNum: lossOf(other),
      deadNum: lossOf(own),
      heroList: placesOf(own.side).flatMap(({ level, ...hero }) => (hero.heroId ? { ...hero, heroLv: level } : [])),
    });
    const attacker = sideOf(this.attacker, outcome.attackers, outcome.defenders);
    const defender = sideOf(this.defender, outcome.defenders, outcome.attackers);
    const winSide = Number(!outcome.isWin);
    // The newest comes first, so the cut drops the oldest fight once there are more than 20, and
    // its playback can't be asked for any longer.
    front.battleLog = [{ attacker, defender, type, playbackId, winSide, time: game.now() }, ...front.battleLog].slice(
      0,
      KEPT_LINES,
    );
    logLine(game, city, ZhengbaCityBattleLogType.BATTLE, this.attacker, this.defender, winSide);
  }

  /**
   * Both armies are named in their roles, but hp, kills and losses are seen from the side of
   * `own`.
   */
  private score(own: Remains, other: Remains): void {
    const [atk, def] = [this.whoIs(this.attacker), this.whoIs(this.defender)];
    scoreFight(this.game, {
      atkPlayerId: atk.playerId,
      atkName: atk.playerName,
      atkHeadId: atk.playerAvatar,
      atkCamp: atk.playerCamp,
      defPlayerId: def.playerId,
      defName: def.playerName,
      defHeadId: def.playerAvatar,
      defCamp: def.playerCamp,
      winCamp: this.winner.camp,
      hp: troopsIn(own.side.fighters),
      killNum: lossOf(other),
      lostNum: lossOf(own),
      city_id: this.city.cityId,
    });
  }
}

/**
 * If one army is given, it fills both sides of the line, so an event without an opponent can be
 * logged too.
 */
export function logLine(
  game: Game,
  city: ContestCity,
  type: number,
  attacker: ContestArmy,
  defender = attacker,
  result = 0,
): void {
  const front = frontOf(game, city.cityId);
  const line = {
    type,
    result,
    time: game.now(),
    cityName: city.config.name,
    attackerCampId: attacker.camp,
    attackerPlayerName: ownerOf(game, attacker).name,
    defenderCampId: defender.camp,
    defenderPlayerName: ownerOf(game, defender).name,
  };
  // The newest comes last, so the end is kept: the 21st line pushes out the first.
  front.warLog = [...front.warLog, line].slice(-KEPT_LINES);
}

/**
 * Takes the upper half of the 64-bit player id.
 */
const serverOf = (playerId: string): number => Int64.of(playerId).high;
