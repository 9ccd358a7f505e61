import { PropManager } from '#items/prop/PropManager';
import { RoleManager } from '#player/role/RoleManager';
import { LanguageUtil } from '../text/LanguageUtil';
import { StringUtil } from '../text/StringUtil';
import { TEXT_HUNDRED_MILLION, TEXT_TEN_THOUSAND } from '../text/words';
import { UrlManager } from '../url/UrlManager';
import { CURRENCIES, type Currency } from './currencies';

const TEN_THOUSAND = 10_000;
const HUNDRED_MILLION = 100_000_000;

const idsByType = new Map(Object.entries(CURRENCIES).map(([id, { type }]) => [type, Number(id)]));

const withUnit = (count: number, unit: number) => count + LanguageUtil.getLanguage(unit);
/**
 * The amount in this unit with one decimal. It is rounded down, so that a player doesn't seem to have more than he has.
 */
const tenths = (amount: number, unit: number) => Math.floor(amount / (unit / 10)) / 10;

/**
 * Functions for currencies. Each currency has two numbers: an item id (`MoneyId`) in costs and rewards, and a type
 * (`MoneyType`) in prices. Amounts are read from the player's record, so a view that shows one has to listen to that
 * record.
 */
export class MoneyUtil {
  /**
   * Tells the player that he has less than `count` of an item. The feature with the windows for this sets the function.
   */
  static showShortage: (tid: number, count: number) => void = () => {};
  /**
   * How many of an item are in the bag. The bag sets this function, since it can't be imported here: it uses this
   * module itself.
   */
  static countInBag: (tid: number) => number = () => 0;

  /** An amount as counters and prices show it, such as 9999, 1.2万, 1234万 or 1.2亿. */
  static formatMoney(amount: number): string {
    if (amount < TEN_THOUSAND) return StringUtil.getNumberDecimals(amount);
    if (amount >= HUNDRED_MILLION) return withUnit(tenths(amount, HUNDRED_MILLION), TEXT_HUNDRED_MILLION);
    const count = tenths(amount, TEN_THOUSAND);
    return withUnit(count > 1000 ? Math.floor(count) : count, TEXT_TEN_THOUSAND);
  }

  /** A price in a shop. It is rounded up, so that a player never pays more than he has read. */
  static formatTenThousandMoney(amount: number): string {
    if (amount < TEN_THOUSAND) return StringUtil.getNumberDecimals(amount);
    return withUnit(Math.ceil(amount / 1000) / 10, TEXT_TEN_THOUSAND);
  }

  /** The number of troops in a fight. Below the limit, all digits are shown. */
  static formatTenThousandMoney2(amount: number, limit = 1_000_000): string {
    if (amount < limit) return StringUtil.getNumberDecimals(amount);
    return withUnit(tenths(amount, TEN_THOUSAND), TEXT_TEN_THOUSAND);
  }

  /** The small icon of a currency. Empty for 0, which an event has until the server has sent its currency. */
  static getMoneyIconUrlByType(type: number): string {
    return type ? `moneyIcon_json.moneyIcon_${type}_png` : '';
  }

  /**
   * The small icon of a currency by its item id. Empty for other items, so this also tells whether a cost is paid in a
   * currency or with items from the bag.
   */
  static getMoneyIconUrlByTid(tid: number): string {
    return MoneyUtil.getMoneyIconUrlByType(CURRENCIES[tid]?.icon ?? 0);
  }

  /** The large picture of a currency, which has the size of an item's. */
  static bigIconByType(type: number): string {
    return UrlManager.getPropIconUrl(MoneyUtil.changeTypeToId(type));
  }

  static getMoneyNameByType(type: number): string {
    return MoneyUtil.getMoneyNameById(MoneyUtil.changeTypeToId(type));
  }

  /** The name of a currency or of any other item. */
  static getMoneyNameById(tid: number): string {
    const text = CURRENCIES[tid]?.name;
    return text ? LanguageUtil.getLanguage(text) : (PropManager.getInstance().getPropConfigData(tid)?.name ?? '');
  }

  static getMoneyCountByType(type: number): number {
    return ownedOf(byType(type)) ?? 0;
  }

  /** The player's amount of a currency; −1 for items that aren't in his record. */
  static getMoneyCountByTid(tid: number): number {
    const currency = CURRENCIES[tid];
    return (currency?.byType ? null : ownedOf(currency)) ?? -1;
  }

  /** How many the player has of a currency or of any other item. */
  static getItemCountbytid(tid: number): number {
    const count = MoneyUtil.getMoneyCountByTid(tid);
    return count >= 0 ? count : MoneyUtil.countInBag(tid);
  }

  /** The item id for a type of currency; 0 if it has none. */
  static changeTypeToId(type: number): number {
    return idsByType.get(type) ?? 0;
  }

  /** The type of currency for an item id; 0 for other items. */
  static changeIdToType(tid: number): number {
    const currency = CURRENCIES[tid];
    return (currency?.oneWay ? 0 : currency?.type) ?? 0;
  }

  /** Whether the player has `count` of a currency or another item. If not, he is told, unless `showTips` is false. */
  static judgeMeetMoneyCountByTid(tid: number, count: number, _reserved = false, showTips = true): boolean {
    const owned = ownedOf(CURRENCIES[tid]) ?? MoneyUtil.countInBag(tid);
    if (owned >= count) return true;
    if (showTips) MoneyUtil.showShortage(tid, count);
    return false;
  }

  /**
   * Whether the player has `count` of a currency, by its type. For a type without an item id this is false, and the
   * player isn't told.
   */
  static judgeMeetMoneyCount(type: number, count: number, reserved = false, showTips = true): boolean {
    const tid = MoneyUtil.changeTypeToId(type);
    return tid > 0 && MoneyUtil.judgeMeetMoneyCountByTid(tid, count, reserved, showTips);
  }
}

function byType(type: number): Currency | undefined {
  return CURRENCIES[MoneyUtil.changeTypeToId(type)];
}

function ownedOf(currency: Currency | undefined): number | null {
  return currency?.owned ? RoleManager.selfPlayerVo[currency.owned] : null;
}
