import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { SystemIconID } from '#core/const/SystemIconID';
import { Manager } from '#core/state/Manager';
import { Timer } from '#core/time/Timer';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';
import type { RechargeInfoVo } from '../recharge/RechargeInfoVo';
import { RechargeManager } from '../recharge/RechargeManager';
import { rechargeType } from '../recharge/rechargeType';
import { isRunning, isSameGift, LimitedTimeGiftType, type LimitedTimeGiftVo, leftOf } from './LimitedTimeGiftVo';
import type { HeroLimitedGiftVo, LevelLimitedGiftVo, M_LIMITED_GIFT_INFO } from './messages';

const { LEVELTYPE, HEROTYPE, MAINCITYTYPE } = LimitedTimeGiftType;
const ICON = SystemIconID.LIMITED_TIME_GIFT;
const GOODS = {
  [LEVELTYPE]: rechargeType.LIMITED_TIME_LEVEL_GIFT,
  [HEROTYPE]: rechargeType.LIMITED_TIME_HERO_GIFT,
  [MAINCITYTYPE]: rechargeType.LIMITED_TIME_MAIN_CITY_GIFT,
} as const;

const isLive = (gift: LimitedTimeGiftVo) => isRunning(gift) && leftOf(gift) > 0;

/** The gifts that are sold for a limited time. Their icon is visible as long as one of them can be bought. */
export class LimitedTimeGiftManager extends Manager {
  private gifts: readonly LimitedTimeGiftVo[] = [];
  /** Gifts that have begun and that the player hasn't seen yet. */
  private news: readonly LimitedTimeGiftVo[] = [];

  get isShowHeroTips(): boolean {
    return this.newGift?.type === HEROTYPE;
  }

  /** The gift to show next. Gifts for heroes come first, with the highest quality before the others. */
  get newGift(): LimitedTimeGiftVo | null {
    const news = this.getAllData().filter((gift) => this.news.some((one) => isSameGift(one, gift)));
    const heroes = news.filter(({ type }) => type === HEROTYPE);
    return heroes[heroes.length - 1] ?? news[0] ?? null;
  }

  /** The gifts that can be bought now. */
  getAllData(): LimitedTimeGiftVo[] {
    return this.gifts.filter(isLive);
  }

  isAllFinsish(): boolean {
    return !this.gifts.some(isLive);
  }

  /** When the next of these gifts ends; 0 if there is none. */
  getMinLeftTime(): number {
    const ends = this.getAllData().map(({ endTime }) => endTime);
    return ends.length ? Math.min(...ends) : 0;
  }

  /** If the server lists several goods for one gift, the most expensive one is used. */
  getRechargeInfo({ type, itemId }: LimitedTimeGiftVo): RechargeInfoVo | null {
    const goods = RechargeManager.getInstance().getRechargeVoByType(GOODS[type]) ?? [];
    return goods.filter(({ innerId }) => innerId === itemId).pop() ?? null;
  }

  initGiftList(message: M_LIMITED_GIFT_INFO): void {
    this.gifts = [];
    this.updateGiftList(message);
  }

  updateGiftList({ levelLimitList, heroLimitList, mainCityLimitList }: M_LIMITED_GIFT_INFO): void {
    const told = [
      ...levelLimitList.map((gift) => read(LEVELTYPE, gift.level.value, gift)),
      ...heroLimitList.map((gift) => read(HEROTYPE, gift.heroQuality.value, gift)),
      ...mainCityLimitList.map((gift) => read(MAINCITYTYPE, gift.level.value, gift)),
    ];
    const news = [...this.news];
    const gifts = this.gifts.filter((held) => !told.some((gift) => isSameGift(gift, held)));
    for (const gift of told) {
      const held = this.gifts.find((one) => isSameGift(one, gift));
      // A gift that the server sends for the first time isn't news, as it may have begun long ago.
      if (held && !isRunning(held) && isRunning(gift)) news.push(gift);
      // Updates have no name, so the first one is kept.
      gifts.push(held ? { ...gift, name: held.name } : gift);
    }
    this.news = news;
    this.gifts = gifts.sort((a, b) => a.type - b.type || a.num - b.num);
    this.checkNotFinishGift();
  }

  /** Call this when the player has seen the new gifts. */
  forgetNews(): void {
    this.news = [];
  }

  stopWatching(): void {
    Timer.remove(this, this.onTimerUpdateLimitedGift);
  }

  private checkNotFinishGift(): void {
    GameDispatcher.send(EventName.LIMITED_TIME_UPDATE);
    if (this.isAllFinsish()) this.end();
    else {
      Timer.add(1, 0, this, this.onTimerUpdateLimitedGift);
      if (SystemOpenManager.getInstance().isSystempOpen(ICON)) GameDispatcher.send(EventName.ADD_RIGHT_TOP_ICON, ICON);
    }
    GameDispatcher.send(EventName.UPDATE_LIMITED_TIME_GIFT_LEFT_TIME);
  }

  private onTimerUpdateLimitedGift(): void {
    if (this.isAllFinsish()) this.end();
  }

  private end(): void {
    this.stopWatching();
    GameDispatcher.send(EventName.REMOVE_RIGHT_TOP_ICON, ICON);
  }
}

function read(
  type: LimitedTimeGiftVo['type'],
  num: number,
  { itemId, name, startTime, endTime, maxCount, count, propList }: HeroLimitedGiftVo | LevelLimitedGiftVo,
): LimitedTimeGiftVo {
  return { type, num, itemId, name, startTime, endTime, maxCount, count, awards: propList };
}
