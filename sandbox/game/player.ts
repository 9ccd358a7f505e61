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
import type { Game } from './Game';
import { make, type Values } from './records';

type Changes = Pick<Values<M_PLAYER_DATA>, PlayerNumber | PlayerAmount | PlayerText>;

/** No tutorial. */
const GUIDE_OVER = 99999999;

/** A player who may use nearly everything, and has enough to do so. */
export function makePlayer(role: { accountId: string; serverId: number; name: string; sex: number }): M_PLAYER_DATA {
  return make(M_PLAYER_DATA, {
    // Ids are the same on no two servers.
    id: new Int64(Number(role.accountId), role.serverId),
    name: role.name,
    serverId: role.serverId,
    sex: role.sex,
    headPic: role.sex,
    goldCoin: 20_000,
    copperCoin: 500_000,
    food: 200_000,
    wood: 200_000,
    stones: 200_000,
    curPower: 100,
    fight: 12_000,
    heroFightingPower: 8_000,
    buildingFightingPower: 3_000,
    technologyFightingPower: 1_000,
    guideIndex: GUIDE_OVER,
    mainCityLv: 10,
    mainCityExp: 600,
    cityDefense: 3000,
    militaryLvl: 1,
    camp: 1,
    fightPlayRate: 1,
    mapCenterX: 120,
    mapCenterY: 160,
    createRoleTime: Math.floor(Date.now() / 1000),
  });
}

/** Changes the player and tells the client, as in `changePlayer(game, { goldCoin: 500, vipLevel: 2 })`. */
export function changePlayer(game: Game, changes: Changes): void {
  const { player } = game.world;
  if (!player) throw new Error('there is no player yet');
  Object.assign(player, make(M_PLAYER_DATA, { ...player, ...changes }));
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
