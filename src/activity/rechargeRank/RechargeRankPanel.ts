/*
 * Puts the shared race board into a hall tab for the payment race. `RECHARGE_RACE` tells the board
 * which manager to read, which events to redraw on and what to send for each action, so the board
 * itself needs to know nothing about payments.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { TimeUtil } from '#core/date/TimeUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { AS_CLOCK, BaseHallTabView } from '../hall/BaseHallTabView';
import { RaceBoard, type RaceKind } from '../shared/race/RaceBoard';
import { RaceRow } from '../shared/race/RaceRow';
import { HIDES_NAME, RechargeRankManager } from './RechargeRankManager';

const TEXT_LEAST = 995005;
const TEXT_SCORE = 995009;
const TEXT_OWN_SCORE = 995011;
const TEXT_PERIOD = 33436;

const race = () => RechargeRankManager.getInstance();

class RechargeRankItemView extends RaceRow {}

/**
 * `manager` is the function, not its result, so nothing is fetched when the module loads.
 */
export const RECHARGE_RACE: RaceKind = {
  manager: race,
  Row: RechargeRankItemView,
  changes: [EventName.GET_RECHARGE_RANK_ITEM, EventName.UPDATE_RECHARGE_RANK_AWARD_PANEL],
  ask: () => GameDispatcher.send(EventName.REQUEST_PAY_RANK_LIST, { rankId: race().getRankId() }),
  openStage: (id) => GameDispatcher.send(EventName.OPEN_RECHARGE_RANK_GET_REWARD_VIEW, id),
  openAwards: () => GameDispatcher.send(EventName.OPEN_RANK_AWARD_PANEL),
  // Hiding sends 1 and showing sends 0, the reverse of what the field's name suggests.
  hideName: (isHidden) => GameDispatcher.send(EventName.SET_IS_SHOW_NAME, { isShowName: isHidden ? HIDES_NAME : 0 }),
  scoreText: TEXT_SCORE,
  ownScoreText: TEXT_OWN_SCORE,
};

export class RechargeRankPanel extends BaseHallTabView {
  readonly gBoard: RaceBoard;

  constructor() {
    super(undefined, true);
    this.gCoolTimeType = AS_CLOCK;
    this.gBoard = this.addChild(new RaceBoard(RECHARGE_RACE));
    this.gBoard.anchors = RaceBoard.IN_HALL;
    this.setTipContent(LanguageUtil.getLanguage(TEXT_LEAST, race().leastScore));
  }

  override get surplusTime(): number {
    return race().getSurplusTime();
  }

  /**
   * The period is read each time the rules are asked for, so it follows the manager's current
   * times. It goes on a line of its own before the inherited rules.
   */
  protected override get rules(): string {
    const period = [race().getBeginTime(), race().getEndTime()].map(TimeUtil.getTimeStrBySeconds9).join('-');
    return `${LanguageUtil.getLanguage(TEXT_PERIOD, period)}\n${super.rules}`;
  }

  protected override onCoolTimeHandler(): void {
    super.onCoolTimeHandler();
    // At 0 seconds left the race is over, and the whole hall is closed, not just this tab.
    if (!this.surplusTime) this.appDispatcher(EventName.CLOSE_CAMPAIGNHALL_VIEW);
  }
}
