/*
 * Shows the contest in a window made of a podium, a board of stages with three pages, and three
 * buttons. `configUI` wires these parts together. `active` subscribes to the contest's events,
 * draws what the manager already holds and then asks the server for newer data, whose arrival runs
 * the same drawing methods again. The window keeps no contest data of its own.
 */
import { EventName } from '#core/bus/EventName';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import type { Podium } from '../contest/Podium';
import { StageBoard } from '../contest/StageBoard';
import { StageIcon } from '../contest/StageStrip';
import { StrongestKingManager } from './StrongestKingManager';
import { StrongestKingMyTargetTab, StrongestKingStageRankAwardTab, StrongestKingStageRankTab } from './tabs';

const TITLE = 7730200;
const HELP = 1044;
const TEXT_GOALS = 994420;
const TEXT_STAGE_RANK = 33435;
const TEXT_STAGE_AWARDS = 1020211;
/**
 * An index into the `pages` passed to `build`, so it must change if their order does.
 */
const GOALS_PAGE = 0;

const king = () => StrongestKingManager.getInstance();

class StrongestKingStageIcon extends StageIcon {}

/** The contest's window: the best three players, the stages, and the goals, ranking and awards of the chosen stage. */
export class StrongestKingPanel extends PopPanel {
  gPodium: Podium;
  gStages: StageBoard;
  gTxtActivityTime: Label;
  gBtnRank: SimpleButton;
  gBtnAward: SimpleButton;
  gBtnDesc: SimpleButton;

  constructor() {
    super('skins.strongestKingPanel', Frame.MAIN_RISING);
    this.setImgTitle(TITLE);
  }

  protected override configUI(): void {
    this.gStages.build({
      contest: king,
      Icon: StrongestKingStageIcon,
      pages: [
        { textId: TEXT_GOALS, make: () => new StrongestKingMyTargetTab(...StageBoard.PAGE) },
        { textId: TEXT_STAGE_RANK, make: () => new StrongestKingStageRankTab(...StageBoard.PAGE) },
        { textId: TEXT_STAGE_AWARDS, make: () => new StrongestKingStageRankAwardTab() },
      ],
      // Only the goals page can be marked, because it is the one with something to claim. The mark
      // follows the chosen stage, not the running one.
      isMarked: (page) => page === GOALS_PAGE && !!king().getStageInfoVo(king().selectStage)?.flag,
    });
    this.onTap(this.gBtnRank, () => this.appDispatcher(EventName.OPEN_STRONGEST_KING_RANK_PANEL));
    this.onTap(this.gBtnAward, () => this.appDispatcher(EventName.OPEN_STRONGEST_KING_RANK_AWARD_PANEL));
    this.onTap(this.gBtnDesc, () => this.appDispatcher(EventName.OPEN_HELP_CENTER, HELP));
  }

  override active(): void {
    super.active();
    const showStages = () => this.gStages.showStages();
    this.listen(EventName.STRONGEST_KING_INFO_UPDATE, this.updateView);
    this.listen(EventName.STRONGEST_KING_RANK_UPDATE, this.updateRank);
    this.listen(EventName.STRONGEST_KING_SELECT_STAGE, showStages);
    // `showStages` gets nothing from the event, so several updates within a frame can be drawn as
    // one.
    this.listenPerFrame(EventName.STRONGEST_KING_PRIVATE_UPDATE, showStages);
    this.listen(EventName.CLOSE_STRONGEST_KING_PANEL, this.close);
    // Both draw from the data at hand, so the window needn't wait for the answers to the two
    // requests below.
    this.updateRank();
    this.updateView();
    this.gStages.gTabs.setIndex(GOALS_PAGE);
    this.appDispatcher(EventName.SEND_STRONGEST_KING_INFO_CMD);
    this.appDispatcher(EventName.SEND_STRONGEST_KING_RANK_CMD);
  }

  private updateView(): void {
    // News of the contest's end comes by the same event as other news, so each update has to check
    // whether the window may stay.
    if (king().isActvityOpen) this.gStages.redraw(this.gTxtActivityTime);
    else this.close();
  }

  private updateRank(): void {
    // The spread makes a copy, so setting the level to 0 for the podium leaves the ranking's own
    // entry as it was.
    this.gPodium.show(king().rankList.map(({ entry }) => ({ ...entry, vipLevel: 0 })));
  }
}
