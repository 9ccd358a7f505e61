/*
 * Shows a team member's card in a dialog, from which the leader can hand him the lead or remove
 * him. `showPanel` fills the card before it opens the window. Later updates of the team look the
 * member up again by his id and fill the card anew. Both buttons go through `ask`, so a command is
 * sent only after the player has confirmed it.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import type { Attempt } from '#core/wire/Attempt';
import { escapeMarkup } from '#engine/text/markup';
import { PLACES } from '#hero/own/HeroBattleInfoVo';
import { AlertII } from '#ui/alert/AlertII';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { isOwnId, nameWithServer } from '../../shared/Combatant';
import type { PvpHead } from '../../shared/PvpHead';
import type { TeamHeads } from '../../shared/teams/TeamHeroHead';
import { faceOf, type TeamPKMemberVo } from '../records';
import { teamPKServer } from '../TeamPKController';
import { teamPK } from '../TeamPKManager';
import { TeamPKHeroHead } from './TeamPKHeroHead';

const TITLE = 296;
const TEXT_GIVE_LEAD = 33281;
const TEXT_KICK = 33282;
/**
 * From this level on, the badge no longer tells the number: level 12 loads `mainUI_vip_12_png`,
 * but level 100 loads `mainUI_vip_v_png`.
 */
const VIP_HIDDEN = 100;
const HEIGHTS = { plain: 377, leading: 477 };

export class TeamPKMemberInfoPanel extends PopPanel {
  gHead: PvpHead;
  gLblName: Label;
  gLblLevel: Label;
  gLblFight: Label;
  gImgVip: Image;
  gImgMilitary: Image;
  gLblEmbattleFight: Label;
  gGroupHeroHeads: TeamHeads;
  gBtnChangeLeader: SimpleButton;
  gBtnKick: SimpleButton;
  private member: TeamPKMemberVo;

  constructor() {
    super('skins.teamPKMemberInfoPanel', Frame.DIALOG_NO_STRIP);
    this.setSubImgTitle(TITLE);
    this.gGroupHeroHeads.Head = TeamPKHeroHead;
    this.onTap(this.gBtnChangeLeader, () => this.ask(TEXT_GIVE_LEAD, (id) => teamPKServer().sendChangeLeaderCmd(id)));
    this.onTap(this.gBtnKick, () => this.ask(TEXT_KICK, (id) => teamPKServer().sendKickMemberCmd(id)));
  }

  showPanel(member: TeamPKMemberVo): void {
    this.showMember(member);
    this.open();
  }

  override active(): void {
    super.active();
    this.listen(EventName.TEAM_PK_MY_TEAM_INFO_UPDATE, this.refreshView2);
    this.listen(EventName.TEAM_PK_TEAM_MEMEBER_UPDATE, this.refreshView2);
  }

  /**
   * If the member is no longer found, the card keeps the last data it showed.
   */
  refreshView2(): void {
    const member = teamPK().getMemberVo(this.member.playerId);
    if (member) this.showMember(member);
  }

  private showMember(member: TeamPKMemberVo): void {
    this.member = member;
    const { playerId, vip, heroList } = member;
    // The zeros must follow the spread, or the values from `faceOf` would replace them. The level
    // and the VIP level have their own fields on this card.
    this.gHead.show({ ...faceOf(member), vipLv: 0, lv: 0 });
    this.gLblName.text = nameWithServer(playerId, member.playerName);
    this.gLblLevel.text = `${member.level}`;
    this.gLblFight.text = `${member.fight}`;
    this.gImgVip.load('mainUI_json', vip >= VIP_HIDDEN ? 'mainUI_vip_v_png' : `mainUI_vip_${vip}_png`);
    this.gImgMilitary.source = UrlManager.getMilitaryByLv(member.militaryLv);
    this.gLblEmbattleFight.text = `${member.embattleFight}`;
    // `pos` counts from 1, so index 0 takes the hero whose `pos` is 1. A place without a hero
    // stays in the list as undefined, which keeps the heroes after it in their places.
    this.gGroupHeroHeads.show(PLACES.map((_, at) => heroList.find(({ pos }) => pos === at + 1)));

    const { isActivityOpen, isLeader, isFighting } = teamPK();
    const leads = isActivityOpen && isLeader && !isOwnId(playerId);
    this.gBtnChangeLeader.visible = leads;
    // During the battles the kick button is hidden, so the remaining button moves from 70 to 194.
    this.gBtnChangeLeader.x = isFighting ? 194 : 70;
    this.gBtnKick.visible = leads && !isFighting;
    this.setSize(588, leads ? HEIGHTS.leading : HEIGHTS.plain);
  }

  /**
   * Takes the id and the name before it asks, so the answer concerns the member in the question
   * even if the card is filled anew meanwhile. The name is escaped because players choose it: tags
   * in it appear as typed.
   */
  private ask(textId: number, send: (playerId: string) => Attempt<unknown>): void {
    const { playerId, playerName } = this.member;
    AlertII.ask(LanguageUtil.getLanguage(textId, escapeMarkup(playerName)), () => this.closeAfter(send(playerId)));
  }
}
