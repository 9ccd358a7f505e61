import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { Manager } from '#core/state/Manager';
import type { AA_PAY_RETURN_INFO } from './messages';

/** The player gets a part of each payment back as gold, until the event's gold is used up. */
export class richPayReturnManager extends Manager {
  private leftGold = 0;
  private percent = 0;

  onPayReturnHandler({ leftGold, percent }: AA_PAY_RETURN_INFO): void {
    this.leftGold = leftGold;
    this.percent = percent.value;
    GameDispatcher.send(EventName.UPDATE_RICH_PAY_RETURN_PANEL);
  }

  getLeftGold(): number {
    return this.leftGold;
  }

  getPercent(): number {
    return this.percent;
  }
}
