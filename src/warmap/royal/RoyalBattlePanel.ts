/*
 * Serves as the lobby from which the player reaches the awards, the ranking and the store. It
 * keeps no state of its own and redraws wholly from RoyalBattleManager. The buttons raise events
 * to open the other panels, so this one doesn't depend on their classes.
 */
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { escapeMarkup } from '#engine/text/markup';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { showActivityTime } from './activityTime';
import { RoyalBattleManager } from './RoyalBattleManager';

const TITLE = 7610002;
const TEXT_KING = 7610003;
const TEXT_NO_KING = 7610004;

/**
 * The royal city between its battles. Shows the king and the unclaimed awards, and leads to the daily award, the
 * ranking and the store.
 */
export class RoyalBattlePanel extends PopPanel {
  gTxtKing: Label;
  gTxtTime: Label;
  gBtnReachAward: SimpleButton;
  gBtnAward: SimpleButton;
  gBtnRank: SimpleButton;
  gBtnStore: SimpleButton;

  constructor() {
    super('skins.royalBattlePanel', Frame.DIALOG);
    this.setSubImgTitle(TITLE);
    this.onTap(this.gBtnAward, () => this.appDispatcher(EventName.OPEN_ROYAL_AWARD_PANEL));
    this.onTap(this.gBtnStore, () => this.appDispatcher(EventName.OPEN_ROYAL_STORE_PANEL));
    this.onTap(this.gBtnRank, () => this.appDispatcher(EventName.OPEN_ROYAL_BATTLE_RANK));
    this.onTap(this.gBtnReachAward, () => this.appDispatcher(EventName.OPEN_ROYAL_REACH_AWARD_PANEL));
  }

  override active(): void {
    super.active();
    // The first event covers the king and the awards, the second the activity's time. One redraw
    // serves both.
    for (const event of [EventName.UPDATE_ROYAL_AWARD_VIEW, EventName.WAR_ACTIVITY_UPDATE]) {
      this.listen(event, this.updateView);
    }
    // Draws the stored king at once and then asks for the current one. The answer passes through
    // setKing, which sends UPDATE_ROYAL_AWARD_VIEW and so leads back to updateView.
    this.updateView();
    this.appDispatcher(EventName.REQUEST_ROYAL_KING_DATA);
  }

  private updateView(): void {
    const royal = RoyalBattleManager.getInstance();
    const { kingVo } = royal;
    // The label reads markup, so the king's name is escaped, or signs in it could be taken for
    // tags. Without a king, an empty name goes to a text of its own.
    this.gTxtKing.htmlText = LanguageUtil.getLanguage(
      kingVo ? TEXT_KING : TEXT_NO_KING,
      escapeMarkup(kingVo?.name ?? ''),
    );
    this.gBtnReachAward.marked = royal.getPersonOrCountryAwardBubbleState();
    this.gBtnAward.marked = royal.getDayAwardsBubbleState();
    // No callback is given here, unlike in the main view, as the panel has its use between battles
    // too.
    showActivityTime(this.gTxtTime);
  }
}
