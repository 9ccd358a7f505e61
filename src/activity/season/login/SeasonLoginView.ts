/*
 * Lists the season's days as claim rows, in the order that the manager gives them. A row reads its
 * state and progress from the manager, and its claim goes out as an event for the controller to
 * send. The result comes back as the manager's update, which fills the list again.
 */
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { LumScroller } from '#ui/list/LumScroller';
import { type Claim, ClaimRow } from '../../shared/ClaimRow';
import type { SeasonLoginDayVo } from '../messages';
import { SeasonPage } from '../SeasonPage';
import { SeasonLoginManager } from './SeasonLoginManager';

const TEXT_DAY = 996302;
const TEXT_TOO_EARLY = 1000469;

const login = () => SeasonLoginManager.getInstance();

export class SeasonLoginItemView extends ClaimRow<SeasonLoginDayVo> {
  protected describe(row: SeasonLoginDayVo): Claim {
    const day = row.day.value;
    return {
      title: LanguageUtil.getLanguage(TEXT_DAY, day),
      awards: row.awardList,
      state: login().stateOf(row),
      progress: [login().getDayTimes(), day],
      lockedHint: LanguageUtil.getLanguage(TEXT_TOO_EARLY, day),
      // Sends the plain number, as the event declares it, not the row's `Int8`.
      claim: () => this.appDispatcher(EventName.REQUEST_SEASON_LOGIN_AWARD, { day }),
    };
  }
}

export class SeasonLoginView extends SeasonPage {
  readonly gList: LumScroller;

  constructor() {
    super();
    this.gList = this.addList(SeasonLoginItemView);
  }

  protected get endTime(): number {
    return login().getEndTime();
  }

  override active(): void {
    super.active();
    this.listen(EventName.UPDATE_SEASON_LOGIN_VIEW, this.updateView);
    this.updateView();
    // Comes after the first fill. Later updates replace the data without sliding.
    this.gList.slideIn();
  }

  private updateView(): void {
    this.gList.updateData(login().getStageConfVoList());
  }
}
