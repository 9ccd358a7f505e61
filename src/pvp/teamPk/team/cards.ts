// The windows that show a team with its members' heroes, and in which the leader sets their order.
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import type { Group } from '#engine/layout/Group';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { isOwnId } from '../../shared/Combatant';
import type { PvpHead } from '../../shared/PvpHead';
import type { TeamHeads } from '../../shared/teams/TeamHeroHead';
import { NO_ID, TEAM_SIZE } from '../messages';
import { faceOf, shownName, type TeamPKMemberVo, type TeamPKTeamInfoVo } from '../records';
import { teamPKServer } from '../TeamPKController';
import { teamPK } from '../TeamPKManager';
import { TeamPKHeroHead } from './TeamPKHeroHead';

const TITLES = { card: 298, order: 299 };
const WIDTH = 588;
const ROW_PITCH = 244;
/**
 * Slots count from 0, whereas `battleSort` and the numbers of the team icons count from 1.
 */
const SLOTS = Array.from({ length: TEAM_SIZE }, (_, slot) => slot);

/** The player's own team or another one. In other teams, the heroes of the last member are hidden. */
const TeamPKHeroHeadType = { NORMAL: 0, OTHERS: 1 } as const;

/**
 * One row of a card. Its slot fixes its position and its icon for good, while `show` can change
 * the member as often as needed, also to none.
 */
class TeamPKTeamInfoItem extends BaseContainer {
  gTeamIcon: Image;
  gImgGrid: Image;
  gHead: PvpHead;
  gTxtName: Label;
  gGroupFight: Group;
  gTxtFight: Label;
  gGroupHeroHeads: TeamHeads;
  /** The member whose card opens when the player taps his head. */
  private mate?: TeamPKMemberVo;

  constructor(private readonly slot: number) {
    super('skins.teamPKTeamInfoItem');
    this.y = slot * ROW_PITCH;
    this.gGroupHeroHeads.Head = TeamPKHeroHead;
    this.gTeamIcon.source = `warMap_json.warMap_teamIcon_${slot + 1}_png`;
    // Reads `mate` at the time of the tap, so this one handler serves whichever member the row
    // shows by then.
    this.onTap(this.gHead, () => this.mate && this.appDispatcher(EventName.OPEN_TEAM_PK_MEMBER_INFO_PANEL, this.mate));
  }

  show(member: TeamPKMemberVo | undefined, heroHeadType: number, showTeamFight: boolean): void {
    const isOwn = heroHeadType === TeamPKHeroHeadType.NORMAL;
    // In another team this also clears the member of an earlier `show`, so a tap on the head opens
    // nothing.
    this.mate = isOwn ? member : undefined;
    this.gImgGrid.visible = !member;
    this.gHead.visible = !!member;
    this.gHead.show(faceOf(member));
    this.gTxtName.text = member?.playerName ?? '';
    // Shows the power of the member's heroes in this team, so that the rows add up to the team's power.
    this.gTxtFight.text = `${member?.embattleFight ?? 0}`;
    this.gGroupFight.visible = showTeamFight;
    // The slot decides, not the number of members. Another team that lacks its last member
    // therefore has no hidden heroes among its filled rows.
    this.gGroupHeroHeads.show(member?.heroList ?? [], !isOwn && this.slot === TEAM_SIZE - 1 ? 'hidden' : undefined);
  }
}

/**
 * The common part of both windows: a heading and one row for each slot. The rows are created once
 * and then refilled, and the index in `rows` is the slot.
 */
abstract class TeamCard extends PopPanel {
  gTxtName: Label;
  gTxtFight: Label;
  gGroupItems: Group;
  readonly rows: readonly TeamPKTeamInfoItem[];

  constructor(skinName: string, titleId: number) {
    super(skinName, Frame.DIALOG_NO_STRIP);
    // The skin of each subclass has to contain `gGroupItems`, since the rows go into it right
    // after the base constructor has run.
    this.rows = SLOTS.map((slot) => this.gGroupItems.addChild(new TeamPKTeamInfoItem(slot)));
    this.setSize(WIDTH, this.height);
    this.setSubImgTitle(titleId);
  }

  /**
   * Without a team, the name is empty and the power is 0.
   */
  protected showHeading(team: TeamPKTeamInfoVo | null): void {
    this.gTxtName.text = team ? shownName(team.teamName, team.memberList) : '';
    this.gTxtFight.text = `${team?.fight ?? 0}`;
  }
}

export class TeamPKTeamInfoPanel extends TeamCard {
  constructor() {
    super('skins.teamPKTeamInfoPanel', TITLES.card);
  }

  showPanel(team: TeamPKTeamInfoVo, showTeamFight = false): void {
    const { memberList } = team;
    // Worked out from the members, so callers needn't say whose team they pass. It decides whether
    // heads react to taps and whether heroes are hidden.
    const isOwn = memberList.some(({ playerId }) => isOwnId(playerId));
    this.showHeading(team);
    for (const [slot, row] of this.rows.entries()) {
      // Rows beyond the last member are hidden, yet still refilled with undefined, so that they
      // don't hold on to a member of the team shown before.
      row.visible = slot < memberList.length;
      row.show(memberList[slot], isOwn ? TeamPKHeroHeadType.NORMAL : TeamPKHeroHeadType.OTHERS, showTeamFight);
    }
    // Fits the window to the team: two members take 2 × 244 = 488, plus the space above the rows
    // and 12 below. The cap keeps the height within the rows that exist.
    this.setSize(WIDTH, this.gGroupItems.y + Math.min(memberList.length, TEAM_SIZE) * ROW_PITCH + 12);
    this.open();
  }
}

/**
 * Works on its own copy of the order. The swaps change only that copy, and the server hears of it
 * when the player saves. Cancelling needs no undoing, because `active` builds the copy anew from
 * the team.
 */
export class TeamPKTeamOrderPanel extends TeamCard {
  gBtnChange1: SimpleButton;
  gBtnChange2: SimpleButton;
  gBtnCancel: SimpleButton;
  gBtnSave: SimpleButton;
  private order: (TeamPKMemberVo | undefined)[] = [];

  constructor() {
    super('skins.teamPKTeamOrderPanel', TITLES.order);
    // Two swaps of neighbours are enough for any order of three: A, B, C becomes C, B, A with the
    // first button, the second and the first again.
    this.onTap(this.gBtnChange1, () => this.swap(0, 1));
    this.onTap(this.gBtnChange2, () => this.swap(1, 2));
    this.onTap(this.gBtnCancel, () => this.close());
    // The position in the sent list is the slot. An empty slot is sent as `NO_ID`, since leaving
    // it out would move the members behind it forward.
    this.onTap(this.gBtnSave, () =>
      this.closeAfter(teamPKServer().sendBattleSortCmd(this.order.map((member) => member?.playerId ?? NO_ID))),
    );
  }

  override active(): void {
    super.active();
    const team = teamPK().myTeamInfo;
    // The member with `battleSort` 1 goes to slot 0. If several have the same number, the last one
    // in the list is taken. A slot that nobody has, or a missing team, gives undefined.
    this.order = SLOTS.map((slot) => team?.memberList.filter(({ battleSort }) => battleSort === slot + 1).pop());
    this.showHeading(team);
    this.showOrder();
  }

  private swap(upper: number, lower: number): void {
    const { order } = this;
    [order[upper], order[lower]] = [order[lower], order[upper]];
    this.showOrder();
  }

  private showOrder(): void {
    for (const [slot, row] of this.rows.entries()) row.show(this.order[slot], TeamPKHeroHeadType.NORMAL, true);
  }
}
