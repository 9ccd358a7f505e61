/*
 * Holds the three tabs for teams, invitations and the player's own team, and picks the tab that
 * fits his membership, both on opening and when he joins or leaves a team. It also marks the tabs
 * where invitations or applicants wait.
 */
import { EventName } from '#core/bus/EventName';
import { Frame } from '#ui/window/Frame';
import { PopTabPanel } from '#ui/window/PopTabPanel';
import { teamPK } from '../TeamPKManager';
import { TeamPKMyTeamTabView } from './TeamPKMyTeamTabView';
import { TeamPKTeamInviteTabView } from './TeamPKTeamInviteTabView';
import { TeamPKTeamTabView } from './TeamPKTeamTabView';

const TITLE = 292;
/**
 * Texts, classes in initClasss and numbers in Tab share one order; change all three together.
 */
const TAB_TEXTS = [33288, 33289, 33290];
const Tab = { TEAMS: 0, INVITATIONS: 1, MY_TEAM: 2 } as const;

export class TeamPKTeamHallPanel extends PopTabPanel {
  constructor() {
    super('', Frame.MAIN);
    this.setImgTitle(TITLE);
  }

  showHall(): void {
    this.showPanel(teamPK().myTeamInfo ? Tab.MY_TEAM : Tab.TEAMS);
  }

  override active(): void {
    super.active();
    this.listen(EventName.TEAM_PK_JOIN_IN_TEAM, () => this.setIndex(Tab.MY_TEAM, null, true));
    this.listen(EventName.TEAM_PK_EXIT_TEAM, () => this.setIndex(Tab.TEAMS, null, true));
    this.listen(EventName.TEAM_PK_INVITE_TEAM_UPDATE, this.markTabs);
    this.listen(EventName.TEAM_PK_TEAM_APPLY_PLAYER_UPDATE, this.markTabs);
    // Marks what was already waiting before the panel began to listen.
    this.markTabs();
  }

  protected override initClasss(): void {
    this.gClass = [TeamPKTeamTabView, TeamPKTeamInviteTabView, TeamPKMyTeamTabView];
  }

  protected override initTabDatas(): void {
    this.makeTabs(TAB_TEXTS);
  }

  private markTabs(): void {
    // A list that hasn't been set counts as empty.
    this.markTab(Tab.INVITATIONS, !!teamPK().inviteTeamList?.length);
    this.markTab(Tab.MY_TEAM, !!teamPK().applyPlayerList?.length);
  }
}
