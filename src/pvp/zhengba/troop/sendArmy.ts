import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { AlertII } from '#ui/alert/AlertII';
import { ZhengbaArmyOpType } from '../data/constants';
import type { ZhengbaArmyInfoVo } from '../data/records';
import { ZhengbaManager } from '../data/ZhengbaManager';
import { ZhengbaUtil } from '../data/ZhengbaUtil';

const TEXT_CANCEL_AWAY_ORDER = 1020051;

/**
 * Orders a march, or tells the player why that isn't possible. If the army has an order for the player's absence, he is
 * asked whether to cancel it first.
 */
export function sendArmy(army: ZhengbaArmyInfoVo | null, cityId: number): void {
  const formationId = army?.formationId ?? 0;
  const dispatch = () => GameDispatcher.send(EventName.SEND_ZHENGBA_DISPATCH_ARMY, { cityId, formationId });
  if (army?.isAfk === 1) {
    const names = [army.afkTargetCity, cityId].map((id) => ZhengbaManager.getInstance().getCityCfgNameById(id));
    AlertII.ask(LanguageUtil.getLanguage(TEXT_CANCEL_AWAY_ORDER, ...names), () => {
      GameDispatcher.send(EventName.SEND_ZHENGBA_SET_AFK, { formationId, cityId: 0 });
      dispatch();
    });
  } else if (ZhengbaUtil.checkArmyCanMove(army, ZhengbaArmyOpType.MOVE, cityId, true)) dispatch();
}
