/*
 * Builds a new player's data from one of three starting positions and carries later changes to the
 * client. Changes go through `changePlayer`, which updates the player object in place and then
 * reports the changed fields in up to three messages, one for each kind of value. The code tables
 * decide which message a field belongs to.
 */
import { Int64 } from '#core/wire/Int64';
import { M_PLAYER_DATA } from '#player/role/M_PLAYER_DATA';
import { M_PLAYER_UPDATE_ATTR, M_PLAYER_UPDATE_ATTR64, M_PLAYER_UPDATE_STR_ATTR } from '#player/role/messages';
import {
  PLAYER_AMOUNTS,
  PLAYER_ATTS,
  PLAYER_TEXTS,
  type PlayerAmount,
  type PlayerNumber,
  type PlayerText,
} from '#player/role/playerAtts';
import type { Account, Start } from '../Account';
import type { Game } from './Game';
import { make, type Values } from './records';

/**
 * Limits changes to the fields named by the number, amount and text types, which are the kinds
 * that can be reported below.
 */
type Changes = Pick<Values<M_PLAYER_DATA>, PlayerNumber | PlayerAmount | PlayerText>;

/** With this `guideIndex` there is no tutorial. */
const GUIDE_OVER = 99999999;

/**
 * `each` is the amount of food, of wood and of stones, not a total to be divided among them.
 */
const stock = (goldCoin: number, copperCoin: number, each: number) => ({
  goldCoin,
  copperCoin,
  food: each,
  wood: each,
  stones: each,
});

/** A power that no feature works out yet (`addPower`) stays as it is here. */
const powers = (heroFightingPower: number, technologyFightingPower: number) => ({
  heroFightingPower,
  technologyFightingPower,
  fight: heroFightingPower + technologyFightingPower,
});

/**
 * `fight` is filled in by `powers` as the sum of the two parts, for example 8,320 + 1,000 = 9,320
 * for `middle`. A `new` player is given no power here.
 */
const FIRST: Readonly<Record<Start, Values<M_PLAYER_DATA>>> = {
  new: { ...stock(200, 5_000, 5_000), mainCityLv: 1, cityDefense: 1500 },
  middle: {
    ...stock(20_000, 500_000, 200_000),
    ...powers(8_320, 1_000),
    mainCityLv: 10,
    mainCityExp: 600,
    cityDefense: 3000,
  },
  late: {
    ...stock(500_000, 20_000_000, 8_000_000),
    ...powers(400_000, 30_000),
    heroExp: 5_000_000,
    mainCityLv: 50,
    cityDefense: 8500,
  },
};

/**
 * The order of the spreads matters, as later ones win: the starting position can replace the
 * defaults, and a guided account then replaces `guideIndex` and `camp` last.
 */
export function makePlayer(account: Account, role: { serverId: number; name: string; sex: number }): M_PLAYER_DATA {
  return make(M_PLAYER_DATA, {
    ...role,
    // No two servers give the same id.
    id: new Int64(Number(account.id), role.serverId),
    headPic: role.sex,
    isGM: Number(account.isGm),
    curPower: 100,
    guideIndex: GUIDE_OVER,
    militaryLvl: 1,
    camp: 1,
    fightPlayRate: 1,
    mapCenterX: 120,
    mapCenterY: 160,
    ...FIRST[account.start],
    ...(account.isGuided && { guideIndex: 0, camp: 0 }),
  });
}

/** Changes the player and tells the client, as in `changePlayer(game, { goldCoin: 500, vipLevel: 2 })`. */
export function changePlayer(game: Game, changes: Changes): void {
  const { player } = game;
  // The merged record is built by `make` and then copied onto the existing object, so references
  // to the player that others hold stay valid.
  Object.assign(player, make(M_PLAYER_DATA, { ...player, ...changes }));
  // Picks the changed fields that this table has a code for. If it maps 7 to `vipLevel`, a change
  // to level 2 becomes `{ type: 7, value: 2 }`. A field in `changes` is reported even if its value
  // is the same as before, and one without a code in the three tables is stored but not sent.
  const entries = (codes: Readonly<Record<number, string>>) =>
    Object.entries(codes)
      .filter(([, name]) => name in changes)
      .map(([code, name]) => ({ type: Number(code), value: changes[name as keyof Changes] }));
  const numbers = entries(PLAYER_ATTS);
  const amounts = entries(PLAYER_AMOUNTS);
  const texts = entries(PLAYER_TEXTS);
  if (numbers.length) game.send(M_PLAYER_UPDATE_ATTR, { atts: numbers as { type: number; value: number }[] });
  if (amounts.length) {
    game.send(M_PLAYER_UPDATE_ATTR64, {
      atts: amounts.map(({ type, value }) => ({ type, value64: value as number })),
    });
  }
  if (texts.length)
    game.send(M_PLAYER_UPDATE_STR_ATTR, { atts: texts.map(({ type, value }) => ({ type, value: String(value) })) });
}

/** Whether an id is the player's own, and not a rival's. */
export const isPlayer = (game: Game, id?: string): boolean => id === game.player.id.toString();
