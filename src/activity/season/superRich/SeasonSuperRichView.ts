/*
 * Shows the season's payment race as a hall page by handing a description of it to the shared
 * `RaceBoard`. What the player does on the board leaves as bus events, and the results come back
 * through the manager and the two events in `changes`.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { RaceBoard, type RaceKind } from '../../shared/race/RaceBoard';
import { RaceRow } from '../../shared/race/RaceRow';
import { RechargeProgressPoint } from '../../shared/race/RechargeProgressPoint';
import { SeasonPage } from '../SeasonPage';
import { SeasonSuperRichManager } from './SeasonSuperRichManager';

const TEXT_SCORE = 996301;
const TEXT_OWN_SCORE = 58069;

const race = () => SeasonSuperRichManager.getInstance();
/**
 * Goes over the bus, so the controller makes the request and the manager announces the list when
 * it arrives.
 */
const ask = () => GameDispatcher.send(EventName.REQUEST_SEASON_SUPER_RICH_RANK_LIST);

class SeasonSuperProgressPoint extends RechargeProgressPoint {}
class SeasonSuperRichRankItemView extends RaceRow {}

const SEASON_RACE: RaceKind = {
  manager: race,
  Row: SeasonSuperRichRankItemView,
  Point: SeasonSuperProgressPoint,
  changes: [EventName.GET_SEASON_SUPER_RICH_RANK_ITEM, EventName.UPDATE_SEASON_SUPER_RICH_RANK_AWARD_PANEL],
  ask,
  openStage: (index) => GameDispatcher.send(EventName.OPEN_SEASON_SUPER_RICH_RANK_GET_REWARD_VIEW, index),
  openAwards: () => GameDispatcher.send(EventName.OPEN_SEASON_SUPER_RICH_RANK_AWARD_PANEL),
  // The message says whether the name is shown, the board whether it is hidden, so the value is
  // turned round: hidden sends 0, shown sends 1.
  hideName: (isHidden) =>
    GameDispatcher.send(EventName.SEASON_SUPER_RICH_RANK_IS_SHOW_NAME, { isShowName: isHidden ? 0 : 1 }),
  scoreText: TEXT_SCORE,
  ownScoreText: TEXT_OWN_SCORE,
};

export class SeasonSuperRichView extends SeasonPage {
  readonly gBoard: RaceBoard;

  constructor() {
    super();
    this.gBoard = this.addChild(new RaceBoard(SEASON_RACE));
    this.gBoard.anchors = RaceBoard.IN_HALL;
  }

  /**
   * Read from the manager at each access, so a later info message needs no copying into the page.
   */
  protected get endTime(): number {
    return race().getEndTime();
  }

  override active(): void {
    super.active();
    // The ranking changes with the player's score, and when he hides or shows his name.
    this.listen(EventName.UPDATE_SEASON_SUPER_RICH_RANK_AWARD_PANEL, ask);
  }
}
