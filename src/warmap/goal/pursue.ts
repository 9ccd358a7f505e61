import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { param } from '#core/config/param';
import { SystemItemType } from '#core/config/SystemItemType';
import { WORLDGOAL_BOSS_EMBATTLE_ID } from '#core/const/EmbattleId';
import { MapType } from '#core/const/MapType';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { HandlerUtil } from '#guide/functionOpen/HandlerUtil';
import { ComBuyTimesPanel } from '#ui/buyTimes/ComBuyTimesPanel';
import { ComBuyTimesType } from '#ui/buyTimes/ComBuyTimesVo';
import { Message } from '#ui/message/Message';
import { WORLDGOAL_TYPE, type WorldGoalRow } from './constants';
import { cityOfGoal } from './goalCity';
import { TEXT_NONE_TO_BUY } from './texts';
import { WorldGoalManager } from './WorldGoalManager';

const TEXT_BUY_TIPS = 58033;
const TEXT_BOSS_TO_COME = 1000815;
const TEXT_BOSS_BEATEN = 1000814;
const PRICE_CAP = 100000000;

const goals = () => WorldGoalManager.getInstance();

export const mayBuyAttack = () => goals().bossBuyTimes < param(SystemItemType.WORLDGOAL_BUY_TIMES);

/** Offers to sell the player an attack on the boss, or tells him that there are none to buy. */
export function offerAttack(): void {
  if (!mayBuyAttack()) {
    Message.say(TEXT_NONE_TO_BUY);
    return;
  }
  const { bossBuyTimes: curBuyCount, bossLeftTimes } = goals();
  ComBuyTimesPanel.show({
    type: ComBuyTimesType.WORLDGOAL_BOSS,
    price: param(SystemItemType.WORLDGOAL_BUY_PRICE),
    addPrice: param(SystemItemType.WORLDGOAL_BUY_ADD_PRICE),
    maxPrice: PRICE_CAP,
    tips: LanguageUtil.getLanguage(TEXT_BUY_TIPS),
    curBuyCount,
    maxBuyCount: bossLeftTimes + curBuyCount,
  });
}

/** Leads the player to the place or the window where he can work on a goal. */
export function pursue(goal: WorldGoalRow): void {
  switch (goal.type) {
    case WORLDGOAL_TYPE.WORLD_BOSS:
      GameDispatcher.send(EventName.OPEN_HERO_BATTLE_PANEL, {
        embattleId: WORLDGOAL_BOSS_EMBATTLE_ID,
        isDirectlyAttack: false,
      });
      break;
    case WORLDGOAL_TYPE.MONSTER:
      GameDispatcher.send(EventName.OPEN_SEARCH_POINT_RES_PANEL, { type: MapType.MONSTER });
      break;
    case WORLDGOAL_TYPE.CITY: {
      const city = cityOfGoal(goal);
      if (city) GameDispatcher.send(EventName.MAP_MOVE_TO_POINT, { pos: { x: city.cityX, y: city.cityY } });
      break;
    }
    case WORLDGOAL_TYPE.OPEN_DAY:
    case WORLDGOAL_TYPE.PREPARE_FOR_WAR_SWASON:
      HandlerUtil.doHandler(goal.fun_id, goal.client_str.split(','));
  }
}

/**
 * Like `pursue`, but also for goals that are over or haven't begun, whose boss isn't there. Returns false if the player
 * isn't led anywhere.
 */
export function pursueAnytime(id: number): boolean {
  const goal = goals().getGoalDataById(id);
  const { goalTargetId, bossLeftTimes } = goals();
  const isBoss = goal?.type === WORLDGOAL_TYPE.WORLD_BOSS;
  if (isBoss && id !== goalTargetId) {
    Message.say(id > goalTargetId ? TEXT_BOSS_TO_COME : TEXT_BOSS_BEATEN);
    return false;
  }
  if (isBoss && bossLeftTimes <= 0) {
    offerAttack();
    return false;
  }
  if (goal) pursue(goal);
  return true;
}
