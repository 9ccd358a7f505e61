/*
 * Lists teams that the player can apply to, with their conditions, and offers to apply to one, to
 * all suitable ones, or to create a team. Opening the page sends a search, and the rows are drawn
 * when its event arrives. Single and joint applications both end in the same event with a list of
 * team ids, which each row uses to mark itself as applied.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { MainCityPanelManager } from '#maincity/level/MainCityPanelManager';
import { RoleManager } from '#player/role/RoleManager';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import type { TeamPKTeamInfoVo } from '../records';
import { teamPKServer } from '../TeamPKController';
import { teamPK } from '../TeamPKManager';
import { TeamPKTeamLine } from '../TeamPKTeamLine';
import { TEXT_ANY, TEXT_HAS_TEAM } from '../texts';
import { ListPage } from './ListPage';

const TEXT_LEVEL = 31100;
const TEXT_POWER = 31101;
const TEXT_LEVEL_TOO_LOW = 33242;
const TEXT_TOO_WEAK = 33243;
const TEXT_NO_TEAMS = 7626004;
const TEXT_AT_LEAST = 7626025;

/** The id of the text that says why the player can't join the team; 0 if he can. */
function shortfall({ needLv, needFight }: TeamPKTeamInfoVo): number {
  // While the city's level is unknown, needLv is compared with itself and the check passes. With a
  // known level of 28, a team that needs 30 gives TEXT_LEVEL_TOO_LOW; 30 itself would be enough.
  if (needLv > (MainCityPanelManager.getInstance().mainCityInfoVo?.mainCityLevel ?? needLv)) return TEXT_LEVEL_TOO_LOW;
  // Power is checked only after the level, so a player who lacks both is told about the level.
  return needFight > RoleManager.selfPlayerVo.fight ? TEXT_TOO_WEAK : 0;
}

/** What a player needs to join. The row above shows the team's own power, so the words say that this is a minimum. */
function condition(textId: number, least: number): string {
  const { getLanguage } = LanguageUtil;
  // A minimum of 0 is no condition and gets the word for "any" instead of a number.
  return least
    ? getLanguage(TEXT_AT_LEAST, getLanguage(textId), least)
    : `${getLanguage(textId)} ${getLanguage(TEXT_ANY)}`;
}

class TeamPKTeamTabItem extends TeamPKTeamLine {
  gTxtNeedLevel: Label;
  gTxtNeedFight: Label;
  gBtnApply: SimpleButton;
  gImgApplied: Image;

  constructor() {
    super('skins.teamPKTeamTabItem');
    this.onTap(this.gGroupHeads, () => this.openCard(true));
    this.onTap(this.gBtnApply, this.apply);
  }

  override active(): void {
    super.active();
    this.listen(EventName.TEAM_PK_ONE_KEY_APPLY_TEAM, ({ data: teamIds }) => {
      // The event reaches all listening rows, so each looks for its own team among the ids.
      if (teamIds.includes(this.data.teamId)) this.showApplied(true);
    });
  }

  protected override showTeam(team: TeamPKTeamInfoVo): void {
    this.gTxtNeedLevel.text = condition(TEXT_LEVEL, team.needLv);
    this.gTxtNeedFight.text = condition(TEXT_POWER, team.needFight);
    // Only the conditions disable the button. A player who already has a team can still tap it and
    // is told why it fails.
    this.gBtnApply.enabled = !shortfall(team);
    // Clears the mark that the row may carry from the team it showed before.
    this.showApplied(false);
  }

  private showApplied(isApplied: boolean): void {
    this.gImgApplied.visible = isApplied;
    this.gBtnApply.visible = !isApplied;
  }

  private apply(): void {
    // Checks again at the tap, because the player's team, level or power may have changed since
    // the row was drawn.
    const refusal = teamPK().myTeamInfo ? TEXT_HAS_TEAM : shortfall(this.touched);
    if (refusal) {
      Message.say(refusal);
      return;
    }
    const teamIds = [this.touched.teamId];
    teamPKServer().sendTeamApplyCmd(teamIds);
    // Marks the row right after sending, without waiting for the server's answer.
    this.appDispatcher(EventName.TEAM_PK_ONE_KEY_APPLY_TEAM, teamIds);
  }
}

/** The page with the teams that still have a free place. */
export class TeamPKTeamTabView extends ListPage {
  gBtnOneKeyApply: SimpleButton;
  gBtnCreate: SimpleButton;

  constructor() {
    super('skins.teamPKTeamTabView', TeamPKTeamTabItem);
    this.onTap(this.gBtnOneKeyApply, this.applyToAll);
    this.onTap(this.gBtnCreate, () => {
      if (teamPK().myTeamInfo) Message.say(TEXT_HAS_TEAM);
      else this.appDispatcher(EventName.OPEN_TEAM_PK_CREATE_PANEL);
    });
  }

  override active(): void {
    super.active();
    // Listens before the search is sent, since this event is what fills the list.
    this.listen(EventName.TEAM_PK_SEARCH_TEAM_UPDATE, () =>
      this.showRows(teamPK().searchTeamList, TEXT_NO_TEAMS, true),
    );
    teamPKServer().sendSearchTeamCmd();
  }

  private applyToAll(): void {
    const { searchTeamList, myTeamInfo } = teamPK();
    // With a power of 6000 and no level conditions, teams that need 0, 5000 and 9000 yield the ids
    // of the first two.
    const teamIds = searchTeamList.filter((team) => !shortfall(team)).map(({ teamId }) => teamId);
    // Having a team takes precedence in the message. An empty list is never sent.
    if (myTeamInfo || !teamIds.length) {
      Message.say(myTeamInfo ? TEXT_HAS_TEAM : TEXT_NO_TEAMS);
      return;
    }
    teamPKServer().sendTeamApplyCmd(teamIds);
    this.appDispatcher(EventName.TEAM_PK_ONE_KEY_APPLY_TEAM, teamIds);
  }
}
