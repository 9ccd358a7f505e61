/*
 * Shows the race as a page of the hall. DRAGON_RACE tells the shared RaceBoard where to read the
 * state, which events redraw it and what its buttons send, so the page adds just the board, a tip
 * and its own end time.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_SCORE } from '#core/text/words';
import { Message } from '#ui/message/Message';
import { BaseHallTabView } from '../hall/BaseHallTabView';
import { LotteryTabType } from '../lotteryDraw/LotteryDrawConst';
import { LotteryDrawManager } from '../lotteryDraw/LotteryDrawManager';
import { RaceBoard, type RaceKind } from '../shared/race/RaceBoard';
import { RaceRow } from '../shared/race/RaceRow';
import { FindDragonManager } from './FindDragonManager';

const TEXT_LEAST = 995013;
const TEXT_TO_WHEEL = 7730800;
const TEXT_LOCKED = 994263;

/**
 * Looks the manager up on each use, so that loading the module doesn't create it.
 */
const race = () => FindDragonManager.getInstance();

class TreasureRankItemView extends RaceRow {}

function goToWheel(): void {
  const lottery = LotteryDrawManager.getInstance();
  // The button leads to the gold tab if the second wheel is open. Otherwise a message names the
  // levels that open it.
  if (lottery.checkTypeTwoIsOpen())
    GameDispatcher.send(EventName.OPEN_LOTTERY_PANEL, { tabIndex: LotteryTabType.GOLD });
  else Message.say(TEXT_LOCKED, ...lottery.levelsForSecondWheel());
}

const DRAGON_RACE: RaceKind = {
  manager: race,
  Row: TreasureRankItemView,
  changes: [EventName.GET_FIND_DRAGON_RANK_ITEM, EventName.UPDATE_FIND_DRAGON_RANK_AWARD_PANEL],
  // The id is read when the board asks, because it isn't known yet when this object is built.
  ask: () => GameDispatcher.send(EventName.REQUEST_FIND_DRAGON_RANK_LIST, { rankId: race().getRankId() }),
  openStage: (id) => GameDispatcher.send(EventName.OPEN_FIND_DRAGON_RANK_GET_REWARD_VIEW, id),
  openAwards: () => GameDispatcher.send(EventName.OPEN_FIND_DRAGON_RANK_AWARD_PANEL),
  scoreText: TEXT_SCORE,
  ownScoreText: TEXT_SCORE,
  toScore: { textId: TEXT_TO_WHEEL, go: goToWheel },
};

export class FindDragonPanel extends BaseHallTabView {
  readonly gBoard: RaceBoard;

  constructor() {
    // `true` creates the head, whose label `setTipContent` writes to below. Without it that call
    // would fail.
    super(undefined, true);
    this.gBoard = this.addChild(new RaceBoard(DRAGON_RACE));
    this.gBoard.anchors = RaceBoard.IN_HALL;
    this.setTipContent(LanguageUtil.getLanguage(TEXT_LEAST, race().leastScore));
  }

  /**
   * The countdown follows the race's end instead of that of the hall's entry.
   */
  override get surplusTime(): number {
    return race().getSurplusTime();
  }
}
