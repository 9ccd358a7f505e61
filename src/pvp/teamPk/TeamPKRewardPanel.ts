/*
 * Shows the season's awards by rank on one tab and the awards for taking part in fights on the
 * other. The rows of the second tab get their state and progress from the manager and claim
 * through the server. The answer changes the manager, whose event redraws the list and the tab's
 * dot.
 */
import { type Claim, ClaimRow } from '#activity/shared/ClaimRow';
import { pageList } from '#activity/shared/pageList';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { rankCaption } from '#social/chart/PrivateRankAwardTab';
import type { RankAwardList } from '#social/chart/RankAwardList';
import { Frame } from '#ui/window/Frame';
import { PopTabPanel } from '#ui/window/PopTabPanel';
import type { TeamPKStageRewardVo } from './records';
import { teamPKServer } from './TeamPKController';
import { teamPK } from './TeamPKManager';
import { TeamPKPage } from './TeamPKPage';

const TITLE = 7626001;
const TAB_TEXTS = [58016, 58015];
/**
 * The place of the stage awards in both TAB_TEXTS and `gClass`, whose orders have to agree.
 */
const STAGE_TAB = 1;
const TEXT_GOAL = 33238;

class TeamPKRankRewardTabView extends TeamPKPage {
  gAwards: RankAwardList;

  constructor() {
    super('skins.teamPKRankRewardTabView');
  }

  override show(): void {
    const rows = teamPK().seasonRankAwards.all();
    // Without a team, the player is shown with rank 0.
    const rank = teamPK().myTeamInfo?.rank ?? 0;
    this.gAwards.showRows(rows);
    this.gAwards.showOwn(rankCaption(rank), rank, rows);
  }
}

class TeamPKStageRewardItem extends ClaimRow<TeamPKStageRewardVo> {
  /**
   * Progress is a pair of the attacks made and those needed: three attacks towards a goal of five
   * give [3, 5]. Until the battle data has arrived, the first number is 0.
   */
  protected describe({ id, joinNum, props }: TeamPKStageRewardVo): Claim {
    return {
      title: LanguageUtil.getLanguage(TEXT_GOAL, joinNum),
      awards: props,
      state: teamPK().stateOf(id),
      progress: [teamPK().battleData?.attackTimes ?? 0, joinNum],
      claim: () => teamPKServer().sendGetStageAwardCmd(id),
      go: () => {
        GameDispatcher.send(EventName.CLOSE_TEAM_PK_REWARD_PANEL);
        GameDispatcher.send(EventName.OPEN_TEAM_PK_PANEL);
      },
    };
  }
}

class TeamPKStageRewardTabView extends TeamPKPage {
  private readonly gList = this.addChild(pageList(TeamPKStageRewardItem, 312, 1052));

  constructor() {
    super('skins.teamPKStageRewardTabView');
  }

  override active(): void {
    super.active();
    this.listen(EventName.TEAM_PK_STAGE_AWARD_UPDATE, this.updateView);
    // Shows the states known so far, from the first row on, while the request below is under way.
    this.gList.updateData(teamPK().stageAwardList, true);
    teamPKServer().sendStageAwardListCmd();
  }

  private updateView(): void {
    // Runs before `idOf` is set, so that the first answer is drawn while the rows have no ids yet.
    this.gList.updateData(teamPK().stageAwardList);
    // The first answer tells which awards were claimed before. Only those that are claimed from now on slide.
    this.gList.idOf = ({ id }: TeamPKStageRewardVo) => id;
  }
}

export class TeamPKRewardPanel extends PopTabPanel {
  constructor() {
    super('', Frame.MAIN);
    this.setImgTitle(TITLE);
  }

  override active(): void {
    super.active();
    // Heard by the window and not by the page, so the dot is also right while the other tab is
    // shown.
    this.listen(EventName.TEAM_PK_STAGE_AWARD_UPDATE, this.markStages);
    // The event tells only of later changes, so the present state is marked at once.
    this.markStages();
  }

  protected override initClasss(): void {
    this.gClass = [TeamPKRankRewardTabView, TeamPKStageRewardTabView];
  }

  protected override initTabDatas(): void {
    this.makeTabs(TAB_TEXTS);
  }

  private markStages(): void {
    this.markTab(STAGE_TAB, teamPK().getAwardBubbleState());
  }
}
