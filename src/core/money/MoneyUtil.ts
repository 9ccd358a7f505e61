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
/** With one decimal: cut, so that nobody seems to have more than he has. */
const tenths = (amount: number, unit: number) => Math.floor(amount / (unit / 10)) / 10;

/**
 * Currencies go by two numbers: as an item (`MoneyId`) in costs and rewards, as a type (`MoneyType`) in prices.
 * Amounts are read from the player's record each time; who shows one listens to the record.
 */
export class MoneyUtil {
  /** Tells the player that he has less than `count` of it; whoever has the windows for that puts himself here. */
  static showShortage: (tid: number, count: number) => void = () => {};
  /** How many items of a template the player has; the bag answers, which itself reckons in currencies. */
  static countInBag: (tid: number) => number = () => 0;

  /** An amount as counters and prices show it: 9999, 1.2万, 1234万, 1.2亿. */
  static formatMoney(amount: number): string {
    if (amount < TEN_THOUSAND) return StringUtil.getNumberDecimals(amount);
    if (amount >= HUNDRED_MILLION) return withUnit(tenths(amount, HUNDRED_MILLION), TEXT_HUNDRED_MILLION);
    const count = tenths(amount, TEN_THOUSAND);
    return withUnit(count > 1000 ? Math.floor(count) : count, TEXT_TEN_THOUSAND);
  }

  /** A price in a shop: the tenth is rounded up, so that nobody is charged more than he has read. */
  static formatTenThousandMoney(amount: number): string {
    if (amount < TEN_THOUSAND) return StringUtil.getNumberDecimals(amount);
    return withUnit(Math.ceil(amount / 1000) / 10, TEXT_TEN_THOUSAND);
  }

  /** The troops of two sides that fight: whole below the limit. */
  static formatTenThousandMoney2(amount: number, limit = 1_000_000): string {
    if (amount < limit) return StringUtil.getNumberDecimals(amount);
    return withUnit(tenths(amount, TEN_THOUSAND), TEXT_TEN_THOUSAND);
  }

  /** Empty for 0, which an event has before the server names its currency, and after the logout. */
  static getMoneyIconUrlByType(type: number): string {
    return type ? `moneyIcon_json.moneyIcon_${type}_png` : '';
  }

  /** Empty for what isn't a currency: so one tells whether a cost is paid from the player's record or from the bag. */
  static getMoneyIconUrlByTid(tid: number): string {
    return MoneyUtil.getMoneyIconUrlByType(CURRENCIES[tid]?.icon ?? 0);
  }

  /** The large picture, as that of an item. */
  static bigIconByType(type: number): string {
    return UrlManager.getPropIconUrl(MoneyUtil.changeTypeToId(type));
  }

  static getMoneyNameByType(type: number): string {
    const text = byType(type)?.name;
    return text ? LanguageUtil.getLanguage(text) : '';
  }

  /** The name of a currency or of any other item. */
  static getMoneyNameById(tid: number): string {
    const text = CURRENCIES[tid]?.name;
    return text ? LanguageUtil.getLanguage(text) : (PropManager.getInstance().getPropConfigData(tid)?.name ?? '');
  }

  static getMoneyCountByType(type: number): number {
    return ownedOf(byType(type)) ?? 0;
  }

  /** −1 for what isn't counted in the player's record. */
  static getMoneyCountByTid(tid: number): number {
    const currency = CURRENCIES[tid];
    return (currency?.byType ? null : ownedOf(currency)) ?? -1;
  }

  /** How many the player has of a currency or of any other item. */
  static getItemCountbytid(tid: number): number {
    const count = MoneyUtil.getMoneyCountByTid(tid);
    return count >= 0 ? count : MoneyUtil.countInBag(tid);
  }

  /** 0 for a type that is no item. */
  static changeTypeToId(type: number): number {
    return idsByType.get(type) ?? 0;
  }

  /** 0 for an item that is no currency. */
  static changeIdToType(tid: number): number {
    const currency = CURRENCIES[tid];
    return (currency?.oneWay ? 0 : currency?.type) ?? 0;
  }

  /** Whether the player has so many of a currency or of any other item; he is told if not, unless `showTips` is false. */
  static judgeMeetMoneyCountByTid(tid: number, count: number, _reserved = false, showTips = true): boolean {
    const owned = ownedOf(CURRENCIES[tid]) ?? MoneyUtil.countInBag(tid);
    if (owned >= count) return true;
    if (showTips) MoneyUtil.showShortage(tid, count);
    return false;
  }

  /** The same by the type; false for one that is no item, of which the player isn't told. */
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
