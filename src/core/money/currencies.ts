/*
 * Ties the item id of each currency to its type, icon, name and the field of the player's record
 * that holds the amount. The table stores no amounts: MoneyUtil takes the field name from `owned`
 * and reads RoleManager.selfPlayerVo at each call. Lookups by item id go straight to CURRENCIES,
 * while lookups by type first go through a reverse map that MoneyUtil builds once, when it is
 * loaded. Types must therefore be unique here, because of two entries with the same type the
 * reverse map would keep only the id that Object.entries lists last.
 */
import type { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import { MoneyId } from './MoneyId';
import { MoneyType } from './MoneyType';

/** The fields of the player's record that are amounts. */
type OwnedField = {
  /**
   * A field whose type is a number keeps its own name as its type, and any other field becomes
   * `never`. Indexing the result with all the keys then makes a union of these names, from which
   * `never` drops out. For a record with `wood: number` and `title: string`, that leaves just
   * 'wood'. So `owned` takes only names of numeric fields: an entry in CURRENCIES with a misspelt
   * name, or one whose field was renamed in SelfPlayerVo, doesn't compile. MoneyUtil's ownedOf
   * relies on this when it returns the field as a number without checking it.
   */
  [Field in keyof SelfPlayerVo]: SelfPlayerVo[Field] extends number ? Field : never;
}[keyof SelfPlayerVo];

/**
 * Every field is optional, and MoneyUtil has an answer for each gap. Without `icon`, the icon's
 * address is empty. Without `owned`, getMoneyCountByTid returns −1, getMoneyCountByType returns 0,
 * and judgeMeetMoneyCountByTid counts the bag instead. `oneWay` matters only to changeIdToType,
 * which then returns 0. `byType` matters only to getMoneyCountByTid: with 6 dragon points in the
 * record, DRAGON_SCORE gives −1 by item id but 6 by type, so getItemCountbytid turns to the bag,
 * while judgeMeetMoneyCountByTid still compares with the 6.
 */
export interface Currency {
  /** One of `MoneyType`. */
  readonly type?: number;
  /** If set, the type can be converted to the item id, but not the other way round. */
  readonly oneWay?: boolean;
  /** The number of the currency's icon. */
  readonly icon?: number;
  /** The id of the currency's name. Without one, it has its name as an item. */
  readonly name?: number;
  /** The field of the player's record with the amount. */
  readonly owned?: OwnedField;
  /** If set, the amount is found only by the type. The item id counts as an ordinary item in the bag. */
  readonly byType?: boolean;
}

/** The currencies by their `MoneyId`. */
export const CURRENCIES: Readonly<Record<number, Currency>> = {
  [MoneyId.GOLD_COIN]: { type: MoneyType.GOLD_COIN_CONFIG, icon: 2, name: 2003, owned: 'goldCoin' },
  [MoneyId.COPPER_COIN]: { type: MoneyType.COPPER_COIN_CONFIG, icon: 4, name: 2005, owned: 'copperCoin' },
  [MoneyId.HONORINTEGRAL]: { type: MoneyType.HONORINTEGRAL_CONFIG, icon: 5, name: 2006, owned: 'arenaScore' },
  [MoneyId.TRIALINTEGRAL]: { type: MoneyType.TRIALINTEGRAL_CONFIG, icon: 6, name: 2007, owned: 'trialScore' },
  [MoneyId.WOOD]: { type: MoneyType.WOOD_CONFIG, icon: 7, name: 2009, owned: 'wood' },
  [MoneyId.FOOD]: { type: MoneyType.FOOD_CONFIG, icon: 8, name: 2008, owned: 'food' },
  [MoneyId.STONES]: { type: MoneyType.STONES_CONFIG, icon: 9, name: 2010, owned: 'stones' },
  [MoneyId.ARMY_CONTRIBUTION]: { type: MoneyType.ARMY_CONTRIBUTION_CONFIG, icon: 10, name: 2011, owned: 'militaryExp' },
  [MoneyId.MAINCITY_EXP]: { type: MoneyType.MAINCITY_EXP_CONFIG, icon: 12, name: 2015 },
  [MoneyId.GENERALS_EXP]: { type: MoneyType.GENERALS_EXP_CONFIG, icon: 11, name: 2013 },
  [MoneyId.TITLERANK_EXP]: { icon: 13 },
  [MoneyId.REPUTATION]: { type: MoneyType.REPUTATION, icon: 14, name: 2016, owned: 'reputation' },
  [MoneyId.UNION_DEVOTE]: { type: MoneyType.UNION_DEVOTE, name: 2018, owned: 'unionDonateVal' },
  [MoneyId.NANBAN_TOKEN]: { type: MoneyType.NANBAN_TOKEN, owned: 'nanbanToken', byType: true },
  [MoneyId.NANBAN_SOCRE]: { type: MoneyType.NANBAN_SOCRE, owned: 'nanbanScore', byType: true },
  [MoneyId.DRAGON_SCORE]: { type: MoneyType.DRAGON_SCORE, name: 2021, owned: 'dragonScore', byType: true },
  [MoneyId.COUNTRY_HONOR]: { type: MoneyType.COUNTRY_HONOR, name: 2022, owned: 'countryHonor' },
  [MoneyId.SOUL_JADE]: { type: MoneyType.SOUL_JADE, icon: 34, name: 2024, owned: 'soulJade' },
  [MoneyId.LEVY_COIN]: { type: MoneyType.LEVY_COIN, icon: 29, name: 2023, owned: 'levyCoin' },
  [MoneyId.EXCHANGE_JADE]: { type: MoneyType.EXCHANGE_JADE, icon: 36, name: 2025, owned: 'exchangeCoin' },
  [MoneyId.ARENA_COIN]: { type: MoneyType.ARENA_COIN, name: 2030, owned: 'arenaCoin' },
  [MoneyId.SCROLLS]: { type: MoneyType.SCROLLS, icon: 101, name: 2026, owned: 'scrolls' },
  [MoneyId.HEGEMONY_COIN]: { type: MoneyType.HEGEMONY_COIN, icon: 40, name: 2028, owned: 'hegemonyCoin' },
  [MoneyId.GOD_STONE]: { type: MoneyType.GOD_STONE, icon: 39, name: 2027, owned: 'godStone' },
  [MoneyId.RENOWN]: { type: MoneyType.RENOWN, name: 1000066, owned: 'renown' },
  [MoneyId.DRAGON_ARTERY_COIN]: { type: MoneyType.DRAGON_ARTERY_COIN, name: 2031, owned: 'dragonArteryCoin' },
  [MoneyId.TEAM_PK_COIN]: { type: MoneyType.TEAM_PK_COIN, icon: 44, name: 2032, owned: 'teamPKCoin' },
  [MoneyId.THATCHED_BOARD]: { type: MoneyType.THATCHED_BOARD, icon: 100037, name: 1000067, owned: 'thatchedBoard' },
  [MoneyId.CAMP_BATTLE_COIN]: { type: MoneyType.CAMP_BATTLE_COIN, icon: 45, name: 2033, owned: 'campBattleCoin' },
  [MoneyId.MERGE_SEASON_COIN]: { type: MoneyType.MERGE_SEASON_COIN, icon: 46, name: 2034, owned: 'mergeSeasonCoin' },
  [MoneyId.OVERLORD_COIN]: { type: MoneyType.OVERLORD_COIN, icon: 104, name: 1000068, owned: 'overlordCoin' },
  [MoneyId.TOTAL_WAR_COIN]: { type: MoneyType.TOTAL_WAR_COIN, icon: 47, name: 2035, owned: 'totalWarCoin' },
  [MoneyId.RED_PACKET]: { type: MoneyType.RED_PACKET_COIN, name: 66186, owned: 'redBagNum', byType: true },
  [MoneyId.SEASON_ORDER_FEATS]: { type: MoneyType.SEASON_ORDER_COIN, name: 996113, owned: 'seasonFeats', byType: true },
  [MoneyId.CHINESE_KNOT]: { type: MoneyType.CHINESE_KNOT_COIN, name: 996166, owned: 'chineseKnot', byType: true },
  [MoneyId.CONQUER_COIN]: { type: MoneyType.CONQUER_COIN, oneWay: true, name: 994619, owned: 'conquerIcon' },
  [MoneyId.GOD_EQUIP_COIN]: { type: MoneyType.GOD_EQUIP_COIN, icon: 51, name: 994686, owned: 'godEquipIcon' },
  [MoneyId.WHITE_SHELL]: { type: MoneyType.WHITE_SHELL, icon: 106, name: 996250, owned: 'whiteShellIcon' },
  [MoneyId.PRUPLE_SHELL]: { type: MoneyType.PRUPLE_SHELL, icon: 107, name: 996251, owned: 'prupleShellIcon' },
  [MoneyId.COLORFUL_SHELL]: { type: MoneyType.COLORFUL_SHELL, icon: 108, name: 996252, owned: 'colorfulShellIcon' },
  [MoneyId.ROMANTIC_LOVE]: { type: MoneyType.ROMANTIC_LOVE, icon: 109, name: 996310, owned: 'romanticLove' },
  [MoneyId.WARM_LOVE]: { type: MoneyType.WARM_LOVE, icon: 110, name: 996311, owned: 'warmLove' },
  [MoneyId.FOREVER_LOVE]: { type: MoneyType.FOREVER_LOVE, icon: 111, name: 996312, owned: 'foreverLove' },
  [MoneyId.CUPRUM_WINE]: { type: MoneyType.CUPRUM_WINE, icon: 112, name: 996366, owned: 'cuprumWine' },
  [MoneyId.ARGENTUM_WINE]: { type: MoneyType.ARGENTUM_WINE, icon: 113, name: 996367, owned: 'argentumWine' },
  [MoneyId.GOLD_WINE]: { type: MoneyType.GOLD_WINE, icon: 114, name: 996368, owned: 'goldWine' },
  [MoneyId.CU_DEEP_SEA_COIN]: { type: MoneyType.CU_DEEP_SEA_COIN, icon: 115, name: 996447, owned: 'cuDeepSeaCoin' },
  [MoneyId.AG_DEEP_SEA_COIN]: { type: MoneyType.AG_DEEP_SEA_COIN, icon: 116, name: 996448, owned: 'agDeepSeaCoin' },
  [MoneyId.AU_DEEP_SEA_COIN]: { type: MoneyType.AU_DEEP_SEA_COIN, icon: 117, name: 996449, owned: 'auDeepSeaCoin' },
  [MoneyId.ZHENGBA_COIN]: { type: MoneyType.ZHENGBA_COIN, icon: 52, name: 1020116, owned: 'zhengbaCoin' },
  [MoneyId.MARCHING_ORDERS]: { type: MoneyType.MARCHING_ORDERS_CONFIG, name: 2012, owned: 'curPower' },
  [MoneyId.HERO_FORMATION]: { type: MoneyType.HERO_FORMATION_CONFIG, name: 2017, owned: 'formation' },
  [MoneyId.GOD_WEAPON_SBFS]: { icon: 110017 },
  [MoneyId.GOD_WEAPON_LSS]: { icon: 110018 },
  [MoneyId.GOD_WEAPON_HDS]: { icon: 110019 },
  [MoneyId.GOD_WEAPON_HLS]: { icon: 110020 },
  [MoneyId.ATTACK_CITY_TOKEN]: { type: MoneyType.ATTACK_CITY_CONFIG, name: 2020, owned: 'curPower', byType: true },
  [MoneyId.GOD_WEAPON_TLDSP]: { icon: 110121 },
  [MoneyId.GOD_WEAPON_YTJSP]: { icon: 110122 },
  [MoneyId.GOD_WEAPON_SBZL]: { icon: 110136 },
  [MoneyId.CITY_DEFENSE]: { type: MoneyType.CITY_DEFENSE, icon: 99, name: 2019, owned: 'cityDefense' },
};
