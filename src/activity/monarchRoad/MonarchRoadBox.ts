/*
 * Fills the shared reward popup with one box of the road, looked up by its id when the popup is
 * opened. Claiming only sends an event, which the controller turns into the request to the server.
 */
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { RewardBoxView } from '../shared/RewardBoxView';
import { MonarchRoadManager } from './MonarchRoadManager';

const TEXT_NEEDS = 7730610;
const TITLE = 65;

/** The awards of a box on the road's progress bar. */
export class MonarchRoadBox extends RewardBoxView {
  setData(id: number): void {
    const box = MonarchRoadManager.getInstance().getBoxFromId(id);
    // An unknown id opens nothing.
    if (!box) return;
    this.open({
      awards: box.boxAward,
      state: box.state,
      title: TITLE,
      hint: LanguageUtil.getLanguage(TEXT_NEEDS, box.num),
      claim: () => this.appDispatcher(EventName.REQUEST_KING_ROAD_BOX_AWARD, id),
    });
  }
}
