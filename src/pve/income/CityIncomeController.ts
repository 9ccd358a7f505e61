/*
 * Connects the income's messages with its windows. An incoming income is stored in MapManager and
 * announced by an event, while the answer to a claim goes straight to the panel of rewards. The
 * windows call the methods here to send a claim or to open the details.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { attempt } from '#core/wire/Attempt';
import { ComPropNumVo } from '#items/prop/ComPropNumVo';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { MapManager } from '../campaign/data/MapManager';
import { C_CITY_LOOP_AWARD_GET, M_CITY_LOOP_AWARD_GET, M_CITY_LOOP_AWARD_INFO } from './messages';

export class CityIncomeController extends Controller {
  override listNotification(): void {
    this.addEventListener(EventName.OPEN_CITY_CONQUER_INCOME_VIEW, () =>
      PopPanelManager.creatPanel('map.CityConquerIncomeView')?.open(),
    );
  }

  override registerMsgHandler(): void {
    this.socket.addMsgListener(M_CITY_LOOP_AWARD_INFO, this.takeIncome, this);
    this.socket.addMsgListener(M_CITY_LOOP_AWARD_GET, ({ awardlist }) => GetRewardTipsPanel.show(awardlist));
  }

  /**
   * Only sends the claim. The rewards appear when the listener in registerMsgHandler gets the
   * answer, so a refused claim shows none.
   */
  sendLoopAwardGetCMD(): void {
    attempt(C_CITY_LOOP_AWARD_GET).until(M_CITY_LOOP_AWARD_GET);
  }

  openCityIncomeDetailsView(): void {
    PopPanelManager.creatPanel('map.CityIncomeDetailsView')?.open();
  }

  closeCityConquerIncomeView(): void {
    PopPanelManager.closePanel('map.CityConquerIncomeView');
  }

  private takeIncome({ accTime, endTime, awardlist }: M_CITY_LOOP_AWARD_INFO): void {
    const awards = awardlist.map(({ tid, count }) => new ComPropNumVo(tid, count));
    // The record is replaced as a whole and before the event, because the listeners take the new
    // figures from MapManager and not from the event.
    MapManager.getInstance().loopAwardInfo = { accTime, endTime, awardlist: awards };
    this.dispatcherEvent(EventName.UPDATE_LOOP_AWARD_INFO);
  }
}
