/*
 * Lists the opponents on offer, each with a priced fight button, next to the player's own team
 * power, free challenges and coins. The panel builds the row data from the manager's state and
 * rebuilds it when that state or the power of his teams changes. A tap on a fight button only
 * opens the battle window, and a refresh comes back as a state update that fills the list anew.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { param } from '#core/config/param';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_SCORE } from '#core/text/words';
import type { Group } from '#engine/layout/Group';
import { HeroManager } from '#hero/own/HeroManager';
import { RoleManager } from '#player/role/RoleManager';
import { LiveRow } from '#ui/base/LiveRow';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { LumScroller } from '#ui/list/LumScroller';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { ChallengePrice, mayChallenge } from '../shared/challengePrice';
import type { PvpHead } from '../shared/PvpHead';
import { refresh, showCooldown } from '../shared/refreshButton';
import { teamPower } from '../shared/teamPower';
import { hegemony } from './HegemonyManager';
import { type HegemonyPlayerVo, shown } from './records';
import { TEXT_FIGHT } from './texts';

const TITLE = 280;
const TEXT_FREE_LEFT = 7619100;
const TEXT_OWN_FIGHT = 7619101;
const PARAM_COOLDOWN = 421;

const text = LanguageUtil.getLanguage;

/** `isWeaker` is worked out in advance: rows may be drawn after a logout, when the player's teams are gone. */
type Offer = HegemonyPlayerVo & { readonly isWeaker: boolean };

export class HegemonyChallengeItem extends LiveRow<Offer> {
  gHead: PvpHead;
  gTxtName: Label;
  gTxtScore: Label;
  gTxtFight: Label;
  gBtnFight: SimpleButton;
  private gPrice: ChallengePrice;

  constructor() {
    super('skins.hegemonyChallengeItem');
  }

  protected override configUI(): void {
    this.gPrice = new ChallengePrice(this.gBtnFight);
    this.onTap(this.gBtnFight, this.challenge);
    // The player's id is read at the tap and not when the handler is set, because a row gets other
    // players as the list is refilled.
    this.onTap(this.gHead, () => this.appDispatcher(EventName.OPEN_HEGEMONY_PLAYER_INFO_PANEL, this.touched.playerId));
  }

  protected override drawRow(player: Offer): void {
    const { leftCount, costArenaCoin } = hegemony();
    const face = shown(player);
    // Green marks an opponent with less power than the player. With 5000 against 4800 the row is
    // green, and with equal values it isn't.
    const colour = player.isWeaker ? ColorUtil.GREEN_STR : '#d9c984';
    this.gHead.show(face);
    this.gTxtName.text = face.playerName;
    this.gTxtScore.htmlText = text(TEXT_SCORE, player.score);
    this.gTxtFight.htmlText = text(TEXT_FIGHT, HtmlUtil.color(`${player.fight}`, colour));
    this.gPrice.show(leftCount, costArenaCoin);
  }

  private challenge(): void {
    // The count is read afresh, since it may have changed after the row was drawn. The controller
    // checks again before it sends the challenge.
    if (!mayChallenge(hegemony().leftCount, hegemony().costArenaCoin)) return;
    this.appDispatcher(EventName.OPEN_HEGEMONY_BATTLE_PANEL, { playerInfo: this.touched, battle: true });
  }
}

/** The window with the opponents that the player can challenge. */
export class HegemonyChallengePanel extends PopPanel {
  gGroup: Group;
  gTxtFight: Label;
  gTxtLeft: Label;
  gTxtCoinCount: Label;
  gBtnRefresh: SimpleButton;
  gBtnBuy: SimpleButton;
  private gList: LumScroller;

  constructor() {
    super('skins.hegemonyChallengePanel', Frame.DIALOG);
    this.setSubImgTitle(TITLE);
  }

  protected override configUI(): void {
    this.gList = this.gGroup.addChild(
      new LumScroller(HegemonyChallengeItem, this.gGroup.width, this.gGroup.height, 0, 6),
    );
    this.onTap(this.gBtnRefresh, this.refresh);
    this.onTap(this.gBtnBuy, () => this.appDispatcher(EventName.OPEN_ARENA_COIN_BUY_VIEW));
  }

  override active(): void {
    super.active();
    this.listen(EventName.HEGEMONY_MSG_VO_UPDATE, () => this.updateView(true));
    this.listen(EventName.ARENA_COIN_CHANGE, this.updateCoins);
    // A change in the player's teams can turn `isWeaker` for some of the rows, so the rows are
    // rebuilt too and not only the label.
    this.listen(HeroManager.getInstance(), EventName.HERO_BATTLE_FIGHT_UPDATE, () => this.updateView());
    // The cooldown belongs to the manager and outlives this window, so the button has to take up
    // its present state on each activation.
    showCooldown(this.gBtnRefresh, hegemony().cooldown);
    this.updateView(true);
    this.updateCoins();
  }

  /** Fills the list. It is scrolled to its start only for new opponents, not for changes of the player's own data. */
  private updateView(isNewOffer = false): void {
    const { hegemonyVo, attackFight, leftCount = 0 } = hegemony();
    // `attackFight` is a sum over the teams and is read once above, so all rows are compared with
    // the same value. Before the first data arrives there are no offers, and the list is emptied.
    const offers = hegemonyVo?.playerList.map((player): Offer => ({ ...player, isWeaker: attackFight > player.fight }));
    this.gList.updateData(offers ?? [], isNewOffer);
    this.gTxtFight.text = text(TEXT_OWN_FIGHT, teamPower(attackFight));
    this.gTxtLeft.text = text(TEXT_FREE_LEFT, leftCount);
  }

  private updateCoins(): void {
    this.gTxtCoinCount.text = `${RoleManager.selfPlayerVo.arenaCoin}`;
  }

  private refresh(): void {
    // The request is passed as a callback, which leaves it to the shared helper to send it or hold
    // it back during the cooldown.
    refresh(this.gBtnRefresh, hegemony().cooldown, param(PARAM_COOLDOWN), () =>
      this.appDispatcher(EventName.SEND_HEGEMONY_REFRESH_CMD),
    );
  }
}
