import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { BagManager } from '#items/bag/BagManager';
import { cityLevel } from '#maincity/level/cityLevel';
import { Message } from '#ui/message/Message';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { CityVo } from '../data/CityVo';
import { SWEEP_POWER_ITEM } from '../data/constants';
import { MapManager } from '../data/MapManager';

const TEXT_NEEDS_LEVEL = 3108;

/** Offers more sweep power: the item that gives it, if the player has one, or else the purchase. */
export function offerSweepPower(): void {
  const item = MapManager.getInstance().sweepPowerPrice
    ? BagManager.getInstance().getPropByTid(SWEEP_POWER_ITEM)
    : null;
  if (item) GameDispatcher.send(EventName.TIPS_SHOW_GOODS_TIPS_BY_VO, item);
  else GameDispatcher.send(EventName.OPEN_CITY_SWEEP_POWER_BUY_PANEL);
}

/** Whether the main city's level allows an attack on `city`. If not, the player is told. */
export function hasLevelFor(city: CityVo | undefined): boolean {
  if (!city || city.levelLimit <= cityLevel()) return true;
  Message.say(TEXT_NEEDS_LEVEL, HtmlUtil.color(city.levelLimit, '#d8a748'));
  return false;
}
