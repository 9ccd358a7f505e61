/*
 * Shows the player's own team in one tab: its name, its power, its joining conditions and a row
 * for each of the TEAM_SIZE places. The view redraws everything from teamPK() when it opens and on
 * three events, and hands each row its member or undefined. Rows and buttons don't alter the team
 * data here; they open other windows through events, show a message or send a command, and the
 * picture follows when one of the events arrives.
 */
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import { AlertII } from '#ui/alert/AlertII';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { BeautyTipsManager } from '#ui/tips/BeautyTipsManager';
import { isOwnId } from '../../shared/Combatant';
import type { PvpHead } from '../../shared/PvpHead';
import { TEAM_SIZE } from '../messages';
import { faceOf, type TeamPKMemberVo } from '../records';
import { teamPKServer } from '../TeamPKController';
import { teamPK } from '../TeamPKManager';
import { TeamPKPage } from '../TeamPKPage';
import { TEXT_ANY, TEXT_NO_TEAM } from '../texts';

const TEXT_LEADER_RECRUITS = 33292;
const TEXT_ONESELF = 66033;
const TEXT_CONDITIONS = 7626005;
/**
 * Indexed by Number(needVerify === 1): the first text if the leader doesn't check applicants, the
 * second if he does.
 */
const VERIFY_TEXTS = [7626006, 7626007];
const TEXT_QUIT = 7626008;
const TEXT_ENTER = 7626010;
const ROW = { pitch: 140, height: 128 };
/**
 * The height that the rows fill before any stretching: the last of three starts at 2 * 140 = 280
 * and ends at 280 + 128 = 408. It isn't computed, so it must be changed along with ROW or
 * TEAM_SIZE.
 */
const ROOM = 408;
/** The share of a tall phone's additional height that each row gets. */
const SHARE = 1 / TEAM_SIZE;

class TeamPKMyTeamTabItem extends BaseContainer {
  gGroupMember: Group;
  gHead: PvpHead;
  gTxtName: Label;
  gTxtFight: Label;
  gTxtLeader: Label;
  gGroupGrid: Group;
  gImgGrid: SimpleButton;
  private member?: TeamPKMemberVo;

  constructor() {
    super('skins.teamPKMyTeamTabItem');
    this.onTap(this.gHead, this.openCard);
    this.onTap(this.gGroupGrid, () => {
      if (teamPK().isLeader) this.appDispatcher(EventName.OPEN_TEAM_PK_ADD_MEMBER_PANEL);
      else Message.say(TEXT_LEADER_RECRUITS);
    });
  }

  /**
   * Without a member, the row turns into an empty place with the button for recruiting. The labels
   * then keep their old words, but their group is hidden.
   */
  show(member?: TeamPKMemberVo): void {
    this.member = member;
    this.gGroupMember.visible = !!member;
    this.gGroupGrid.visible = !member;
    // Set before the early return, because the mark for waiting applicants belongs to the empty
    // place, which is the case that returns.
    this.gImgGrid.marked = teamPK().hasApplicants;
    if (!member) return;
    this.gHead.show(faceOf(member));
    this.gTxtName.text = member.playerName;
    // Shows the power of the member's heroes in this team, so that the rows add up to the team's power.
    this.gTxtFight.text = `${member.embattleFight}`;
    this.gTxtLeader.visible = member.isLeader === 1;
  }

  private openCard(): void {
    if (!this.member) return;
    if (isOwnId(this.member.playerId)) Message.say(TEXT_ONESELF);
    else this.appDispatcher(EventName.OPEN_TEAM_PK_MEMBER_INFO_PANEL, this.member);
  }
}

export class TeamPKMyTeamTabView extends TeamPKPage {
  gGroupTeam: Group;
  gGroupMembers: Group;
  gTxtTeamName: Label;
  gTxtFight: Label;
  gTxtConditions: Label;
  gBtnRename: SimpleButton;
  gBtnCondition: SimpleButton;
  gBtnQuit: SimpleButton;
  gBtnJoin: SimpleButton;
  readonly rows: readonly TeamPKMyTeamTabItem[];

  constructor() {
    super('skins.teamPKMyTeamTabView');
    this.rows = Array.from({ length: TEAM_SIZE }, (_, at) => {
      const row = this.gGroupMembers.addChild(new TeamPKMyTeamTabItem());
      // The rows start at 0, 140 and 280. On a taller screen, `above` is 0, 1/3 and 2/3, the
      // shares that the rows before this one have taken.
      row.anchors = { share: { of: ROOM, y: at * ROW.pitch, height: ROW.height, above: at * SHARE, within: SHARE } };
      return row;
    });
    this.onTap(this.gBtnRename, () => this.appDispatcher(EventName.OPEN_TEAM_PK_TEAM_RENAME_PANEL));
    this.onTap(this.gBtnCondition, () => this.appDispatcher(EventName.OPEN_TEAM_PK_TEAM_CONDITION_PANEL));
    // The command goes out only from the callback of the question, not from the tap itself.
    this.onTap(this.gBtnQuit, () =>
      AlertII.ask(LanguageUtil.getLanguage(TEXT_QUIT), () => teamPKServer().sendQuitCmd()),
    );
    this.onTap(this.gBtnJoin, () =>
      AlertII.ask(LanguageUtil.getLanguage(TEXT_ENTER), () => teamPKServer().sendJoinCmd()),
    );
  }

  override active(): void {
    super.active();
    this.listen(EventName.TEAM_PK_MY_TEAM_INFO_UPDATE, this.updateView);
    this.listen(EventName.TEAM_PK_TEAM_MEMEBER_UPDATE, this.updateView);
    this.listen(EventName.TEAM_PK_TEAM_APPLY_PLAYER_UPDATE, this.updateView);
    // The events only tell of later changes, so the first picture has to be drawn here.
    this.updateView();
  }

  private updateView(): void {
    const { myTeamInfo: team, isLeader, isFighting } = teamPK();
    this.gGroupTeam.visible = !!team;
    // Without a team there is nothing to read below, so the hint is shown and the old texts stay
    // behind in the hidden group.
    if (!team) {
      BeautyTipsManager.showTips(this, LanguageUtil.getLanguage(TEXT_NO_TEAM), 159, 260);
      return;
    }
    // The hint may still be there from a time without a team.
    BeautyTipsManager.hiddenTips(this);
    const any = LanguageUtil.getLanguage(TEXT_ANY);
    const verify = LanguageUtil.getLanguage(VERIFY_TEXTS[Number(team.needVerify === 1)]);
    this.gTxtTeamName.text = team.teamName;
    this.gTxtFight.text = `${team.fight}`;
    // A limit of 0 means no limit and is shown as the word for "any".
    this.gTxtConditions.text = LanguageUtil.getLanguage(
      TEXT_CONDITIONS,
      team.needLv || any,
      team.needFight || any,
      verify,
    );
    // Runs over the rows, not the members: with two members, the third row gets undefined and
    // becomes an empty place.
    for (const [at, row] of this.rows.entries()) row.show(team.memberList[at]);
    this.gBtnRename.visible = this.gBtnCondition.visible = isLeader;
    this.gBtnJoin.visible = isLeader && !isFighting;
    // Moves the quit button to 90 to leave room for the join button, and to 220 when that one is
    // hidden.
    this.gBtnQuit.x = this.gBtnJoin.visible ? 90 : 220;
  }
}
