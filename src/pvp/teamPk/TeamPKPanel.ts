/*
 * Shows the ranking, the player's own team and the time until the activity begins or ends, and
 * leads to the other windows of the team fights. On opening, it first draws what the manager
 * already holds and then asks the server for the team and the ranks. The answers reach it as
 * events, upon which the part concerned is drawn again from the manager. When the countdown ends,
 * the window switches itself to the next phase.
 */
import { pageList } from '#activity/shared/pageList';
import { EventName, type Signal } from '#core/bus/EventName';
import { PropShopType } from '#core/const/PropShopType';
import { TimeUtil } from '#core/date/TimeUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_NOT_OPEN_YET } from '#core/text/words';
import type { Group } from '#engine/layout/Group';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { LumScroller } from '#ui/list/LumScroller';
import { Message } from '#ui/message/Message';
import { countDown, stopCountDown } from '#ui/text/countDown';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { fillRows } from './fillRows';
import { teamPKServer } from './TeamPKController';
import { teamPK } from './TeamPKManager';
import { TeamPKRankItem } from './TeamPKRankItem';

const TITLE = 291;
const HELP = 1032;
const TEXT_BEGINS_IN = 32442;
const TEXT_ENDS_IN = 32443;
const TEXT_NO_RANKS = 33285;
const TEXT_FORM_TEAM = 33286;
const TEXT_LEADER_ONLY = 33287;
const TEXT_CHALLENGE = 42002;

export class TeamPKPanel extends PopPanel {
  gGroupMyTeam: Group;
  gTxtNoTeam: Label;
  gTxtActivityNotOpen: Label;
  gTxtCountdown: Label;
  gBtnBattle: SimpleButton;
  gBtnEmbattle: SimpleButton;
  gBtnRecord: SimpleButton;
  gBtnAward: SimpleButton;
  gBtnShop: SimpleButton;
  gBtnDesc: SimpleButton;
  private readonly gList: LumScroller;
  readonly gOwnRow: TeamPKRankItem;

  constructor() {
    super('skins.teamPKPanel', Frame.MAIN);
    this.gList = this.addChild(pageList(TeamPKRankItem, 254, 782));
    this.gOwnRow = this.gGroupMyTeam.addChild(new TeamPKRankItem(true));
    this.setImgTitle(TITLE);
    this.onTap(this.gBtnBattle, this.toBattle);
    // The heroes and the logs can be opened only during the period; awards, shop and help at any
    // time.
    this.onTap(this.gBtnEmbattle, () => this.openInPeriod(EventName.OPEN_TEAM_PK_EMBATTLE_PANEL));
    this.onTap(this.gBtnRecord, () => this.openInPeriod(EventName.OPEN_TEAM_PK_LOG_PANEL));
    this.onTap(this.gBtnAward, () => this.appDispatcher(EventName.OPEN_TEAM_PK_REWARD_PANEL));
    this.onTap(this.gBtnShop, () => this.appDispatcher(EventName.OPEN_PROPSHOP_VIEW, PropShopType.TEAM_PK));
    this.onTap(this.gBtnDesc, () => this.appDispatcher(EventName.OPEN_HELP_CENTER, HELP));
  }

  override active(): void {
    super.active();
    // The listeners are added before the requests below are sent, so that no answer can come too
    // early for them.
    this.listen(EventName.TEAM_PK_MY_TEAM_INFO_UPDATE, this.showOwnTeam);
    this.listen(EventName.TEAM_PK_TEAM_RANK_UPDATE, this.showRanks);
    // This event is also sent after every change that may affect one of the dots in this window.
    this.listen(EventName.PVP_MODES_UPDATE, this.markButtons);
    // Ends the reminder of unused energy, as the player has now seen the window.
    teamPK().isOpenTeamPK = true;
    this.showPeriod();
    teamPKServer().sendTeamInfoCmd();
    teamPKServer().sendRankCmd();
  }

  override deActive(): void {
    super.deActive();
    // The countdown's end calls showPeriod, which would start another countdown in a closed
    // window.
    stopCountDown(this.gTxtCountdown);
  }

  private showPeriod(): void {
    const { isActivityOpen, period } = teamPK();
    // The text and the time it counts to are chosen together. For a period from 100 to 200, the
    // window counts to 100 before the start and to 200 after it.
    const [textId, end] = isActivityOpen ? [TEXT_ENDS_IN, period.endTime] : [TEXT_BEGINS_IN, period.startTime];
    const write = (left: number) => LanguageUtil.getLanguage(textId, TimeUtil.getTimeStrBySecond8(left));
    // At zero, the method runs again and picks the other text, so the open window passes from one
    // phase to the next by itself.
    countDown(this.gTxtCountdown, end, write, () => this.showPeriod());
    this.showOwnTeam();
    this.markButtons();
  }

  private showRanks(): void {
    fillRows(this.gList, teamPK().rankList, TEXT_NO_RANKS);
  }

  private showOwnTeam(): void {
    const { isActivityOpen, isFighting, myTeamInfo } = teamPK();
    // Exactly one of the next three is visible: the notice that the activity is closed, the notice
    // that there is no team, or the team's row.
    this.gTxtActivityNotOpen.visible = !isActivityOpen;
    this.gTxtNoTeam.visible = isActivityOpen && !myTeamInfo;
    this.gOwnRow.visible = isActivityOpen && !!myTeamInfo;
    // Without a team, the row keeps its old data, but it is hidden then.
    if (myTeamInfo) this.gOwnRow.data = myTeamInfo;
    this.gBtnBattle.textId = isActivityOpen && isFighting ? TEXT_CHALLENGE : TEXT_FORM_TEAM;
  }

  private markButtons(): void {
    const manager = teamPK();
    this.gBtnBattle.marked = manager.isActivityOpen && (manager.owesAnswer || manager.canChallenge);
    this.gBtnRecord.marked = manager.isActivityOpen && manager.checkHasNewLog();
    // Awards can still wait after the period has ended, so this dot doesn't depend on it, unlike
    // the two above.
    this.gBtnAward.marked = manager.getAwardBubbleState();
  }

  private openInPeriod(event: Signal): void {
    if (teamPK().isActivityOpen) this.appDispatcher(event);
    else Message.say(TEXT_NOT_OPEN_YET);
  }

  private toBattle(): void {
    // The checks go from general to special: the period, then whether the team fights yet, then
    // the leader. Members of a fighting team are told that only the leader may challenge.
    const { isActivityOpen, isFighting, isLeader } = teamPK();
    if (!isActivityOpen) Message.say(TEXT_NOT_OPEN_YET);
    else if (!isFighting) this.appDispatcher(EventName.OPEN_TEAM_PK_TEAM_HALL_PANEL);
    else if (isLeader) this.appDispatcher(EventName.OPEN_TEAM_PK_CHALLENGE_PANEL);
    else Message.say(TEXT_LEADER_ONLY);
  }
}
