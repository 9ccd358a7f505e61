/*
 * Shows the two daily awards, one for the king and one for the other members of his camp, each
 * with a button to claim it. A tap only sends the award's id. The panel changes when the server's
 * new award list has reached RoyalBattleManager, which then sends the event that redraws it.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { TEXT_CLAIMED } from '#core/text/words';
import { UrlManager } from '#core/url/UrlManager';
import { RoleManager } from '#player/role/RoleManager';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropRow } from '#ui/item/PropRow';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { RoyalBattleManager } from './RoyalBattleManager';
import type { RoyalDayAwardVo } from './royalAwards';

const TEXT_DUE = 66005;
const TEXT_NOT_ENTITLED = 1000316;
/** The width for the awards beside the button. */
const ROOM_FOR_AWARDS = 372;

/**
 * Fetches the manager at each use and not when the module is loaded.
 */
const royal = () => RoyalBattleManager.getInstance();

/**
 * Fills one award's row and sets its button. A null award, not yet received, gives an empty row
 * and a disabled button.
 */
function showAward(award: RoyalDayAwardVo | null, isEntitled: boolean, row: PropRow, button: SimpleButton): void {
  // The comparison with false matters: a missing award yields undefined, which a plain negation
  // would turn into a due award.
  const isDue = isEntitled && award?.isTaken === false;
  row.fit(award?.awards ?? [], ROOM_FOR_AWARDS, 'large');
  // Tested before the entitlement, so a claimed award says so in any case.
  if (award?.isTaken) button.textId = TEXT_CLAIMED;
  else button.textId = isDue ? TEXT_DUE : TEXT_NOT_ENTITLED;
  // The tap handler checks just for null, so the button itself has to be off whenever nothing is
  // due.
  button.enabled = button.touchEnabled = button.marked = isDue;
}

/** What the king and his countrymen get each day. */
export class RoyalDayAwardPanel extends PopPanel {
  gImgBg: Image;
  gKingAwards: PropRow;
  gNormalAwards: PropRow;
  gBtnKing: SimpleButton;
  gBtnNormal: SimpleButton;

  constructor() {
    super('skins.royalDayAwardPanel', Frame.DIALOG);
    this.setSubImgTitle(89);
    this.gImgBg.loadByURL(UrlManager.getRoyalDayAwardBg());
    // Reads the award at the tap, since each award message replaces the object.
    this.onTap(this.gBtnKing, () => this.onGetAwardHandler(royal().kingDayAward));
    this.onTap(this.gBtnNormal, () => this.onGetAwardHandler(royal().normalDayAward));
  }

  override active(): void {
    super.active();
    this.listen(EventName.UPDATE_ROYAL_AWARD_VIEW, this.updateView);
    this.updateView();
  }

  updateView(): void {
    const { kingVo, kingDayAward, normalDayAward } = royal();
    const { userId, campid } = RoleManager.selfPlayerVo;
    const isKing = kingVo?.userId === userId;
    showAward(kingDayAward, isKing, this.gKingAwards, this.gBtnKing);
    // The king belongs to the camp as well and has to be ruled out here. If he is of camp 2, he
    // gets the first award, and the other players of camp 2 get the second.
    showAward(normalDayAward, !isKing && kingVo?.campId === campid, this.gNormalAwards, this.gBtnNormal);
  }

  private onGetAwardHandler(award: RoyalDayAwardVo | null): void {
    if (award) this.appDispatcher(EventName.ROYAL_DAY_AWARD_GET, award.id);
  }
}
