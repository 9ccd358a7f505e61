/*
 * Shows how much gold the player can still get back, with a button that leads to the packs that
 * earn it. The amount is read from the manager when the page opens and again on each update it
 * sends.
 */
import { EventName } from '#core/bus/EventName';
import type { Group } from '#engine/layout/Group';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { showGold } from '../../shared/showGold';
import { SeasonPage } from '../SeasonPage';
import { seasonReturnManager } from './seasonReturnManager';

const rebate = () => seasonReturnManager.getInstance();

export class SeasonReturnView extends SeasonPage {
  gGroup: Group;
  gBtnGo: SimpleButton;

  constructor() {
    super('skins.seasonReturnSkins');
    this.onTap(this.gBtnGo, this.goToShop);
  }

  protected get endTime(): number {
    return rebate().getEndTime();
  }

  override active(): void {
    super.active();
    this.listen(EventName.UPDATE_SEASON_RETURN_VIEW, this.updateView);
    this.updateView();
  }

  private updateView(): void {
    showGold(this.gGroup, rebate().surplusReturn());
  }
}
