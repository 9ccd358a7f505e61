/*
 * Shows the matched opponent and lets the player fight him, look for another, arrange teams or buy
 * coins. Everything on display is read from TotalWarManager and drawn again when the opponent, the
 * data or the coins change. The fight itself is only requested through an event, which the
 * controller turns into a message. Looking for another opponent closes this window, and the
 * matching window opens it again once one is found.
 */
import { EventName } from '#core/bus/EventName';
import { TimeUtil } from '#core/date/TimeUtil';
import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import { RoleManager } from '#player/role/RoleManager';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Message } from '#ui/message/Message';
import { countDown } from '#ui/text/countDown';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { ChallengePrice, mayChallenge } from '../../shared/challengePrice';
import { totalWar } from '../data/TotalWarManager';
import type { PlayerSheet } from '../teams/PlayerSheet';
import { TEXT_TOO_SOON } from '../texts';

const TITLE = 280;
const TEXT_FREE_LEFT = 7624118;

/**
 * `cd` is the moment at which the wait ends, not its length, so it is compared with the clock.
 * Without data it counts as 0 and nothing is cooling.
 */
const isCooling = () => (totalWar().totalWarVo?.cd ?? 0) > GameManager.getInstance().clientTime;

/** The opponent whom the server has matched. */
export class TotalWarChallengePanel extends PopPanel {
  gSheet: PlayerSheet;
  gGroupSecret: Group;
  gTxtPercent1: Label;
  gTxtPercent2: Label;
  gTxtCooldown: Label;
  gTxtFree: Label;
  gTxtCoin: Label;
  gBtnMatch: SimpleButton;
  gBtnDeploy: SimpleButton;
  gBtnFight: SimpleButton;
  gBtnBuy: SimpleButton;
  private readonly gPrice: ChallengePrice;

  constructor() {
    super('skins.totalWarChallengePanel', Frame.DIALOG);
    this.setSubImgTitle(TITLE);
    this.gPrice = new ChallengePrice(this.gBtnFight);
    this.onTap(this.gBtnMatch, this.matchAnother);
    this.onTap(this.gBtnDeploy, () => this.appDispatcher(EventName.OPEN_TOTAL_WAR_DEPLOY_TEAM_PANEL));
    this.onTap(this.gBtnBuy, () => this.appDispatcher(EventName.OPEN_ARENA_COIN_BUY_VIEW));
    this.onTap(this.gBtnFight, this.fight);
  }

  override active(): void {
    super.active();
    this.listen(EventName.ARENA_COIN_CHANGE, this.updatePrice);
    // A challenge always goes to the last opponent whom the server has chosen, so the window has to show him.
    this.listen(EventName.TOTAL_WAR_REFESH, this.refreshView);
    this.listen(EventName.TOTAL_WAR_DATA_UPDATE, this.updatePrice);
    this.refreshView();
  }

  private refreshView(): void {
    const { totalWarVo, rules } = totalWar();
    const opponent = totalWarVo?.playerList[0];
    const isHidden = !!totalWarVo?.secretPlayer;
    this.gSheet.visible = !!opponent;
    this.gGroupSecret.visible = isHidden;
    // A secret opponent is drawn by showHidden, which is given neither team counts nor unlocked
    // teams.
    if (opponent && isHidden) this.gSheet.showHidden(opponent);
    else if (opponent) {
      // The unlocked teams follow from the opponent's score, not from the player's own.
      this.gSheet.show(opponent, rules.maxChallengeStageTeamCount, totalWar().getUnlockTeamCount(opponent.score));
    }
    this.gTxtPercent1.text = `+${rules.percent1}%`;
    this.gTxtPercent2.text = `+${rules.percent2}%`;
    // Set from the clock at each refresh. The countdown below enables the button when the wait
    // runs out while the window stays open.
    this.gBtnMatch.enabled = !isCooling();
    const write = (left: number) => (left ? TimeUtil.getTimeStrBySeconds(left) : '');
    countDown(this.gTxtCooldown, totalWarVo?.cd ?? 0, write, () => {
      this.gBtnMatch.enabled = true;
    });
    this.updatePrice();
  }

  private updatePrice(): void {
    const { freeLeft } = totalWar();
    this.gPrice.show(freeLeft, totalWar().getCost());
    // freeLeft goes below 0 once paid challenges are made: with 5 free ones and 7 made it is -2,
    // and the text shows 0.
    this.gTxtFree.text = LanguageUtil.getLanguage(TEXT_FREE_LEFT, Math.max(0, freeLeft));
    this.gTxtCoin.text = `${RoleManager.selfPlayerVo.arenaCoin}`;
  }

  private fight(): void {
    // Uses the same two values as the price on display, so the check and the button agree.
    if (mayChallenge(totalWar().freeLeft, totalWar().getCost())) this.appDispatcher(EventName.SEND_TOTAL_WAR_BATTLE);
  }

  private matchAnother(): void {
    // Asks the clock again at the tap, as the button's state dates from the last refresh or
    // countdown.
    if (isCooling()) Message.say(TEXT_TOO_SOON);
    else {
      this.close();
      this.appDispatcher(EventName.OPEN_TOTAL_WAR_MATCHING_PANEL);
    }
  }
}
