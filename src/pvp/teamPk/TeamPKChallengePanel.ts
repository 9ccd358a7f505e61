/*
 * Shows the opponents for a team challenge, together with the remaining energy and the player's
 * own team. The panel keeps no copy of the data: it reads `teamPK()` and redraws as a whole when
 * the battle data or the own team changes. A row's button sends the challenge through
 * `teamPKServer()`, if there is energy left.
 */
import { pageList } from '#activity/shared/pageList';
import { PlatformType } from '#boot/host/PlatformType';
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { TimeUtil } from '#core/date/TimeUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { LumScroller } from '#ui/list/LumScroller';
import { Message } from '#ui/message/Message';
import { countDown, stopCountDown } from '#ui/text/countDown';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { fillRows } from './fillRows';
import { NO_ID } from './messages';
import type { TeamPKTeamInfoVo } from './records';
import { teamPKServer } from './TeamPKController';
import { teamPK } from './TeamPKManager';
import { TeamPKRankItem } from './TeamPKRankItem';
import { TeamPKTeamLine } from './TeamPKTeamLine';
import { TEXT_NO_ENERGY } from './texts';

const TITLE = 7626000;
const TEXT_ENERGY = 7626001;
const TEXT_NEXT_ENERGY = 7626002;
const TEXT_NO_OPPONENTS = 7626003;
const POWER_COLOUR = 0xd9c984;

export class TeamPKChallengeItem extends TeamPKTeamLine {
  gTxtScore: Label;
  gBtnFight: SimpleButton;

  constructor() {
    super('skins.teamPKChallengeItem');
    this.onTap(this.gGroupHeads, () => this.openCard());
    this.onTap(this.gBtnFight, this.challenge);
  }

  protected override showTeam({ memberList, teamName, score, fight }: TeamPKTeamInfoVo): void {
    // The server's number is taken from the first member's id, or from `NO_ID` if the team has no
    // members.
    this.gTxtTeamName.text = `[s${PlatformType.getServerIdByUserId(memberList[0]?.playerId ?? NO_ID)}]${teamName}`;
    this.gTxtScore.text = `${score}`;
    // Green marks a weaker opponent: with 500 against 400 the number is green. Equal power keeps
    // the usual colour, and a player without a team counts as 0.
    this.gTxtFight.textColor = (teamPK().myTeamInfo?.fight ?? 0) > fight ? ColorUtil.GREEN_NUM : POWER_COLOUR;
  }

  private challenge(): void {
    // Missing battle data count as no energy, so the player gets the text and nothing is sent.
    if ((teamPK().battleData?.energy ?? 0) > 0) teamPKServer().sendBattleCmd(this.touched.teamId);
    else Message.say(TEXT_NO_ENERGY);
  }
}

export class TeamPKChallengePanel extends PopPanel {
  gTxtEnergy: Label;
  gTxtNextEnergy: Label;
  gGroupMyTeam: Group;
  private readonly gList: LumScroller;
  private readonly gOwnRow: TeamPKRankItem;

  constructor() {
    super('skins.teamPKChallengePanel', Frame.MAIN);
    this.gList = this.addChild(pageList(TeamPKChallengeItem, 254, 892));
    this.gOwnRow = this.gGroupMyTeam.addChild(new TeamPKRankItem(true));
    this.setImgTitle(TITLE);
  }

  override active(): void {
    super.active();
    this.listen(EventName.TEAM_PK_BATTLE_DATA_UPDATE, this.updateView);
    this.listen(EventName.TEAM_PK_MY_TEAM_INFO_UPDATE, this.updateView);
    // The data may have arrived before the opening, so the first drawing doesn't wait for an
    // event.
    this.updateView();
  }

  private updateView(): void {
    const { battleData, myTeamInfo, rules } = teamPK();
    // The defaults let the panel be drawn before any battle data have come, with no opponents and
    // no energy.
    const { teamList = [], energy = 0, nextEnergyAddTime = 0 } = battleData ?? {};
    fillRows(this.gList, teamList, TEXT_NO_OPPONENTS);
    // Without an own team, the row is hidden and keeps its former data, so it never has to draw a
    // missing team.
    this.gOwnRow.visible = !!myTeamInfo;
    if (myTeamInfo) this.gOwnRow.data = myTeamInfo;
    this.gTxtEnergy.text = LanguageUtil.getLanguage(TEXT_ENERGY, energy, rules.maxEnergy);
    // The old count-down has to stop before the text is cleared, or it could write into the label
    // again. If no time is set for the next energy, the label stays empty.
    stopCountDown(this.gTxtNextEnergy);
    this.gTxtNextEnergy.text = '';
    const write = (left: number) => LanguageUtil.getLanguage(TEXT_NEXT_ENERGY, TimeUtil.getTimeStrBySeconds(left));
    if (nextEnergyAddTime) countDown(this.gTxtNextEnergy, nextEnergyAddTime, write);
  }
}
