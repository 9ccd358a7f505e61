import { Role } from '#content/features/hero/roster';
import { AttType } from '#core/const/AttType';
import type { Game } from '../Game';
import { armedWith } from '../godWeapon/Armoury';
import { Heroes, makeHero } from '../hero/Heroes';
import { HEROES } from '../hero/tables';
import { fieldTeam, type LineUp, lineUpOf, PLACE_COUNT, rivalLineUp } from '../hero/teams';
import { petsOfPlaces } from '../pet/companions';
import type { Rival } from '../rivals';
import { makeBattle, type Outcome } from './makeBattle';
import type { Leader, Side, Trick } from './Side';

/** One enemy in a table's row. */
export interface EnemyRow {
  readonly heroId: number;
  readonly level: number;
  /** From 1. Without it, the enemy's place is his position in the list. */
  readonly place?: number;
  readonly star?: number;
  /** Attack, defence and troops as a share of what a hero like him has. */
  readonly strength?: number;
}

const TRICKS: Readonly<Record<number, readonly Trick[]>> = { [Role.DEFENCE]: ['help'] };

/** The side of any heroes, who have all their troops. */
export function sideOfLineUp(game: Game, leader: Leader, lineUp: LineUp): Side {
  const { fighters, fight } = fieldTeam(game, lineUp);
  return {
    leader,
    fight,
    fighters: fighters.map(({ hero, place, attributes, rageSkillId }) => ({
      heroId: hero.id,
      level: hero.level,
      quality: hero.quality,
      star: hero.star,
      place,
      rageSkillId,
      attack: attributes[AttType.GONG_JI],
      defence: attributes[AttType.FANG_YU],
      troops: attributes[AttType.DAI_BING_SHU],
      maxTroops: attributes[AttType.DAI_BING_SHU],
      tricks: TRICKS[HEROES[hero.id]?.type ?? 0],
    })),
  };
}

/** The player's side with one of his teams, which may be empty. */
export function sideOfTeam(game: Game, embattleId: number): Side {
  const { id, name, mainCityLv, sex } = game.player;
  const leader = { id: id.toString(), name, level: mainCityLv.value, headPic: sex.value };
  const pets = petsOfPlaces(game, game.state(Heroes).teams.get(embattleId)?.pets);
  return armedWith(
    game,
    { ...sideOfLineUp(game, leader, lineUpOf(game, embattleId)), pets },
    game.state(Heroes).teams.get(embattleId)?.godWeaponId,
  );
}

export function sideOfRival(game: Game, rival: Rival, team = 0): Side {
  return sideOfLineUp(game, rival, rivalLineUp(rival, team));
}

/** The side of a row's enemies. The first enemy is the leader, unless one is given. */
export function sideOfRows(game: Game, enemies: readonly EnemyRow[], leader = leaderOf(enemies[0])): Side {
  const rows = Array.from({ length: PLACE_COUNT }, (_, at) =>
    enemies.find(({ place }, index) => (place ?? index + 1) === at + 1),
  );
  const lineUp = rows.map((row) => (row ? makeHero(row.heroId, { level: row.level, star: row.star }) : null));
  const side = sideOfLineUp(game, leader, lineUp);
  let strengths = 0;
  const fighters = side.fighters.map((fighter) => {
    const { strength = 1 } = rows[fighter.place - 1] ?? {};
    const scaled = (value: number) => Math.max(1, Math.round(value * strength));
    const troops = scaled(fighter.maxTroops);
    strengths += strength;
    return { ...fighter, attack: scaled(fighter.attack), defence: scaled(fighter.defence), troops, maxTroops: troops };
  });
  return { ...side, fighters, fight: Math.round((side.fight * strengths) / (fighters.length || 1)) };
}

/** Fights a battle with the player's own random numbers. */
export function fightOut(game: Game, attacker: Side, defender: Side): Outcome {
  return makeBattle(attacker, defender, game.chance.between(1, 2 ** 30));
}

function leaderOf(enemy?: EnemyRow): Leader {
  const { name = '', headpic = 0 } = HEROES[enemy?.heroId ?? 0] ?? {};
  return { name, level: enemy?.level ?? 0, headPic: headpic };
}
