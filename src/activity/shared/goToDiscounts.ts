import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { CampaignType } from '#core/const/CampaignType';

/** Opens the page with discounts. Events lead a player there who hasn't paid enough. */
export function goToDiscounts(): void {
  GameDispatcher.send(EventName.CLOSE_WELFARE_HALL);
  GameDispatcher.send(EventName.OPEN_WELFARE_HALL, CampaignType.NEW_PLAYER_DISCOUNT);
}
