/*
 * Lets the player answer those who apply to his team and invite others to it, on two tabs. Rows
 * send their commands for the player who was touched, and the lists are redrawn from the manager
 * when its events come. Accepting and inviting both need a free place in the team, which is
 * checked before anything is sent. The window itself keeps the dot on the applicants' tab.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { attempt } from '#core/wire/Attempt';
import type { Group } from '#engine/layout/Group';
import type { TextInput } from '#engine/text/TextInput';
import { LiveRow } from '#ui/base/LiveRow';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { KeptRows } from '#ui/list/KeptRows';
import { Message } from '#ui/message/Message';
import { addInput } from '#ui/text/addInput';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopTabPanel } from '#ui/window/PopTabPanel';
import type { PvpHead } from '../../shared/PvpHead';
import { NO_ID, Reply } from '../messages';
import { faceOf, type TeamPKMemberVo } from '../records';
import { teamPKServer } from '../TeamPKController';
import { teamPK } from '../TeamPKManager';
import { TEXT_FULL } from '../texts';
import { ListPage } from './ListPage';

const TITLE = 297;
const TAB_TEXTS = [33269, 33270];
const TEXT_NOT_FOUND = 33245;
const TEXT_NOBODY = 33246;
const TEXT_TOO_SOON = 33247;
const TEXT_NO_APPLICANTS = 33260;
const TEXT_ALL_REFUSED = 33261;
const TEXT_ACCEPTED = 33296;
const TEXT_ENTER_NAME = 61014;
const TEXT_REFUSED = 68111;

/** Whether the team has a free place. If not, the player is told. */
function hasRoom(): boolean {
  // Before the team's record has arrived, it counts as having no members and therefore as having
  // room.
  if (teamPK().isTeamFull) Message.say(TEXT_FULL);
  return !teamPK().isTeamFull;
}

abstract class PlayerLine extends LiveRow<TeamPKMemberVo> {
  gHead: PvpHead;
  gTxtName: Label;
  gTxtFight: Label;

  protected override configUI(): void {
    this.onTap(this.gHead, () => this.appDispatcher(EventName.OPEN_OTHER_PLAYER_INFO_PANEL, this.touched.playerId));
  }

  protected override drawRow(player: TeamPKMemberVo): void {
    this.showPlayer(player);
  }

  protected showPlayer(player: TeamPKMemberVo): void {
    this.gHead.show(faceOf(player));
    this.gTxtName.text = player.playerName;
    this.gTxtFight.text = `${player.fight}`;
  }
}

class TeamPKTeamApplyPlayerTabItem extends PlayerLine {
  gBtnAgree: SimpleButton;
  gBtnRefuse: SimpleButton;

  constructor() {
    super('skins.teamPKTeamApplyPlayerTabItem');
    // In a full team, nothing is sent, as the check has already told the player why. Refusing
    // needs no room.
    this.onTap(this.gBtnAgree, () => hasRoom() && this.reply(Reply.ACCEPT, TEXT_ACCEPTED));
    this.onTap(this.gBtnRefuse, () => this.reply(Reply.REFUSE, TEXT_REFUSED));
  }

  private reply(op: number, textId: number): void {
    teamPKServer()
      .sendTeamApplyOpCmd(op, this.touched.playerId)
      .done(() => Message.say(textId));
  }
}

class TeamPKTeamApplyPlayerTabView extends ListPage {
  gBtnOneKeyDelete: SimpleButton;
  private readonly applicants = new KeptRows<TeamPKMemberVo>(({ playerId }) => playerId);

  constructor() {
    super('skins.teamPKTeamApplyPlayerTabView', TeamPKTeamApplyPlayerTabItem);
    this.onTap(this.gBtnOneKeyDelete, this.refuseAll);
  }

  override active(): void {
    super.active();
    this.listen(EventName.TEAM_PK_TEAM_APPLY_PLAYER_UPDATE, this.updateView);
    // Forgets the places kept from the last visit, so the list starts in the manager's order.
    this.applicants.clear();
    this.updateView();
  }

  private updateView(): void {
    // The manager puts new applicants in front; passing them through `applicants` keeps the rows
    // from moving under the player's finger. A list that hasn't arrived is shown as empty.
    this.showRows(this.applicants.inOrder(teamPK().applyPlayerList ?? []), TEXT_NO_APPLICANTS);
  }

  private refuseAll(): void {
    // A function and not a value, since it is asked again after the command, when the list may
    // have changed.
    const hasAny = () => !!teamPK().applyPlayerList?.length;
    if (!hasAny()) Message.say(TEXT_NO_APPLICANTS);
    else {
      // NO_ID in place of a player's id refuses all applicants at once. The attempt waits until
      // the list is empty, so an update that leaves somebody in it doesn't bring the text yet.
      attempt(() => teamPKServer().sendTeamApplyOpCmd(Reply.REFUSE, NO_ID))
        .until(EventName.TEAM_PK_TEAM_APPLY_PLAYER_UPDATE, () => !hasAny())
        .done(() => Message.say(TEXT_ALL_REFUSED));
    }
  }
}

class TeamPKInvitePlayerTabItem extends PlayerLine {
  gBtnInvite: SimpleButton;
  gImgInvited: Image;

  constructor() {
    super('skins.teamPKInvitePlayerTabItem');
    this.onTap(this.gBtnInvite, this.invite);
  }

  protected override showPlayer(player: TeamPKMemberVo): void {
    super.showPlayer(player);
    // A row is used again for other players, so the mark of the one before has to be taken away.
    this.showInvited(false);
  }

  private showInvited(isInvited: boolean): void {
    this.gImgInvited.visible = isInvited;
    this.gBtnInvite.visible = !isInvited;
  }

  private invite(): void {
    if (!hasRoom()) return;
    // The row may show another player by now than the one who was touched. The mark is set only if
    // they are the same, while the invitation goes to the touched one in either case.
    if (this.touched === this.data) this.showInvited(true);
    teamPKServer().sendInviteCmd(this.touched.playerId);
  }
}

class TeamPKInvitePlayerTabView extends ListPage {
  gGroupInput: Group;
  gBtnSearch: SimpleButton;
  gBtnRefresh: SimpleButton;
  readonly gTxtPlayerName: TextInput;

  constructor() {
    super('skins.teamPKInvitePlayerTabView', TeamPKInvitePlayerTabItem, 210);
    const prompt = LanguageUtil.getLanguage(TEXT_ENTER_NAME);
    this.gTxtPlayerName = addInput(this.gGroupInput, { prompt, maxChars: 12 });
    this.onTap(this.gBtnSearch, this.search);
    this.onTap(this.gBtnRefresh, this.refresh);
  }

  override active(): void {
    super.active();
    this.listen(EventName.TEAM_PK_SEARCH_PLAYER_UPDATE, this.updateView);
    // Emptied before the request, because updateView takes a text in the field as a sign that a
    // name was searched.
    this.gTxtPlayerName.text = '';
    teamPKServer().sendSearchPlayerCmd();
  }

  private updateView(): void {
    const { searchPlayerList } = teamPK();
    // If a name isn't found, the player is told and the old rows stay. If nothing was entered, the
    // list is emptied and shows its own text.
    if (!searchPlayerList.length && this.gTxtPlayerName.text) Message.say(TEXT_NOT_FOUND);
    else this.showRows(searchPlayerList, TEXT_NOBODY, true);
  }

  private search(): void {
    const name = this.gTxtPlayerName.text;
    // A command without a name asks for the general list, so an empty field isn't sent as a
    // search.
    if (name) teamPKServer().sendSearchPlayerCmd(name);
    else Message.say(TEXT_ENTER_NAME);
  }

  private refresh(): void {
    const now = GameManager.getInstance().clientTime;
    // The time is kept in the manager, so closing the window doesn't shorten the wait. With a
    // `refreshCD` of 10, a refresh at 100 blocks the next one until 110; 109 is too soon, 110 is
    // not. Searching by name doesn't have to wait.
    if (now < teamPK().nextRefreshTime) {
      Message.say(TEXT_TOO_SOON);
      return;
    }
    teamPK().nextRefreshTime = now + teamPK().rules.refreshCD;
    teamPKServer().sendSearchPlayerCmd();
  }
}

export class TeamPKAddPlayerPanel extends PopTabPanel {
  constructor() {
    super('', Frame.MAIN);
    this.setImgTitle(TITLE);
  }

  override active(): void {
    super.active();
    this.listen(EventName.TEAM_PK_TEAM_APPLY_PLAYER_UPDATE, this.markApplicants);
    this.markApplicants();
  }

  protected override initClasss(): void {
    // In the order of TAB_TEXTS. The applicants have to stay first, since markApplicants marks tab
    // 0.
    this.gClass = [TeamPKTeamApplyPlayerTabView, TeamPKInvitePlayerTabView];
  }

  protected override initTabDatas(): void {
    this.makeTabs(TAB_TEXTS);
  }

  private markApplicants(): void {
    // Players who don't lead the team get no dot, even if the list has entries.
    this.markTab(0, teamPK().hasApplicants);
  }
}
