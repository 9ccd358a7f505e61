/*
 * Copies the server's messages into the player's record, translating attribute codes and differing
 * names into the record's fields. The full data after a login and the later updates of numbers
 * both end in `setNumbers`, so they follow the same rules. Changes that can touch currencies run
 * inside `announceMoney`, which compares the amounts before and after and sends the combined
 * events once.
 */
import { CURRENCIES } from '#core/money/currencies';
import type { M_PLAYER_DATA } from './M_PLAYER_DATA';
import type { M_PLAYER_UPDATE_ATTR, M_PLAYER_UPDATE_ATTR64, M_PLAYER_UPDATE_STR_ATTR } from './messages';
import {
  PLAYER_AMOUNTS,
  PLAYER_ATTS,
  PLAYER_TEXTS,
  type PlayerAmount,
  type PlayerNumber,
  type PlayerText,
} from './playerAtts';
import { SelfPlayerVo } from './SelfPlayerVo';

/** A server's number also contains its group of servers. The remainder after dividing by this is the server. */
const SERVERS = 100000;

/**
 * A missing name means that the server didn't send the value, and the record keeps its own.
 */
type PlayerNumbers = { readonly [Name in PlayerNumber]?: number };

/** The fields that have another name in `SelfPlayerVo` than in `M_PLAYER_DATA`. */
export const RENAMED: {
  /**
   * The compiler demands an entry for every number that has no field of the same name in the
   * record. The map coordinates are exempt because `setNumbers` joins them into one tile.
   */
  readonly [Name in Exclude<PlayerNumber, keyof SelfPlayerVo | 'mapCenterX' | 'mapCenterY'>]: keyof SelfPlayerVo;
} = {
  headPic: 'headId',
  camp: 'campid',
  jueweiLv: 'titledLvl',
  jueweiExp: 'titledExp',
  totalMoney: 'totalPayMoney',
  wxRedPacket: 'redBagNum',
  seasonOrder: 'seasonFeats',
  playerConquerCoin: 'conquerIcon',
  godEquipCoin: 'godEquipIcon',
  whiteShell: 'whiteShellIcon',
  prupleShell: 'prupleShellIcon',
  colorfulShell: 'colorfulShellIcon',
};

/**
 * Currencies without an `owned` entry add nothing here, and their changes are not noticed by
 * `announceMoney`.
 */
const MONEY = Object.values(CURRENCIES).flatMap(({ owned }) => owned ?? []);
const RESOURCES: readonly string[] = ['food', 'wood', 'stones', 'copperCoin'];

/** Fills the record with the server's data after a login. */
export function fillPlayer(player: SelfPlayerVo, data: M_PLAYER_DATA): void {
  player.userId = data.id.toString();
  player.name = data.name;
  // For example, 300012 becomes 12.
  player.serverId = data.serverId % SERVERS;
  player.unionId = data.unionId.toString();
  player.unionName = data.unionName;
  player.teamPKTeamId = data.teamPKTeamId.toString();
  announceMoney(player, () => {
    player.gouYu = data.gouyu.value;
    player.silverCoin = data.silverCoin.value;
    for (const name of Object.values(PLAYER_AMOUNTS)) player[name] = data[name].value;
    setNumbers(player, numbersOf(data));
  });
}

export function updatePlayer(player: SelfPlayerVo, { atts }: M_PLAYER_UPDATE_ATTR): void {
  const codes: { readonly [code: number]: PlayerNumber } = PLAYER_ATTS;
  // Unknown codes are skipped, so a server with newer attributes does no harm. If a code occurs
  // twice, the last value wins.
  const known = atts.filter(({ type }) => type.value in codes);
  const numbers = Object.fromEntries(known.map(({ type, value }) => [codes[type.value], value]));
  announceMoney(player, () => setNumbers(player, numbers));
}

export function updateAmounts(player: SelfPlayerVo, { atts }: M_PLAYER_UPDATE_ATTR64): void {
  const codes: { readonly [code: number]: PlayerAmount } = PLAYER_AMOUNTS;
  announceMoney(player, () => {
    for (const { type, value } of atts) {
      if (type.value in codes) player[codes[type.value]] = value;
    }
  });
}

export function updateTexts(player: SelfPlayerVo, { atts }: M_PLAYER_UPDATE_STR_ATTR): void {
  const codes: { readonly [code: number]: PlayerText } = PLAYER_TEXTS;
  for (const { type, value } of atts) {
    if (type.value in codes) player[codes[type.value]] = value;
  }
}

function numbersOf(data: M_PLAYER_DATA): PlayerNumbers {
  const entries = Object.values(PLAYER_ATTS).map((name) => {
    const value = data[name];
    // Some fields are plain numbers, others are wire types that hold the number in `value`.
    return [name, typeof value === 'number' ? value : value.value];
  });
  return Object.fromEntries(entries);
}

/** Sets values that belong together at once, even if the server sends only one of them. */
function setNumbers(player: SelfPlayerVo, numbers: PlayerNumbers): void {
  const { vipLevel, vipIntegral, mapCenterX, mapCenterY, isGM, cityWallIsAutoSup, ...others } = numbers;
  if (vipLevel !== undefined || vipIntegral !== undefined) {
    // If only the points arrive, the level is written again with its present value, and the other
    // way round.
    player.vipLevel = vipLevel ?? player.vipLevel;
    player.vipIntegral = vipIntegral ?? player.vipIntegral;
  }
  const { x, y } = player.mapCenterPt;
  // At tile 10, 20 a message with only `mapCenterX` 15 gives 15, 20. Both coordinates are set in
  // one assignment, so listeners never see a half-moved city. An equal tile causes no event, as
  // the record compares the coordinates.
  player.mapCenterPt = { x: mapCenterX ?? x, y: mapCenterY ?? y };
  if (isGM !== undefined) player.isGM = isGM === 1;
  // Reversed compared with `isGM`: here 0 stands for true.
  if (cityWallIsAutoSup !== undefined) player.cityWallIsAutoSup = cityWallIsAutoSup === 0;
  const names: { readonly [name: string]: string } = RENAMED;
  // `jueweiLv` is stored as `titledLvl`, while a name without an entry is kept. `Object.assign`
  // goes through setters, so fields that announce their changes still do so.
  for (const [name, value] of Object.entries(others)) Object.assign(player, { [names[name] ?? name]: value });
}

/** Runs a change, and then announces it once, even if several currencies have changed. */
function announceMoney(player: SelfPlayerVo, change: () => void): void {
  const before = MONEY.map((name) => player[name]);
  change();
  // Only the net result counts: an amount that changes and returns to its old value within
  // `change` is not announced.
  const changed = MONEY.filter((name, index) => player[name] !== before[index]);
  if (changed.length) player.dispatchEventWith(SelfPlayerVo.MONEY_UPDATE);
  if (changed.some((name) => RESOURCES.includes(name))) player.dispatchEventWith(SelfPlayerVo.UPDATE_FOUR_RESOURCE);
}
