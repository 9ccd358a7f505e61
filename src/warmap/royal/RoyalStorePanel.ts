/*
 * Lists the goods of the royal store in a scroller and shows how many treasure chips the player
 * has. The two parts refresh separately: the chips follow the player's own record, and the list
 * follows RoyalBattleManager. The panel doesn't request the goods itself but shows the list that
 * is stored.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import { PropManager } from '#items/prop/PropManager';
import { RoleManager } from '#player/role/RoleManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { LumScroller } from '#ui/list/LumScroller';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { RoyalBattleManager } from './RoyalBattleManager';
import { RoyalStoreItemView } from './RoyalStoreItemView';
import { TREASURE_CHIP } from './treasureChip';

const HELP = 1004;

/** Sells goods for the chips that the royal battle brings. */
export class RoyalStorePanel extends PopPanel {
  gImgBg: Image;
  gTxtChips: Label;
  gBtnRules: SimpleButton;
  /**
   * Field initialisers run right after super returns, so the list exists when the constructor sets
   * it up below.
   */
  private readonly gList = this.addChild(new LumScroller(RoyalStoreItemView, 546, 610, 9, 9));

  constructor() {
    super('skins.royalStorePanel', Frame.DIALOG);
    this.setSubImgTitle(90);
    this.gImgBg.loadByURL(UrlManager.getRoyalStoreBg());
    this.gList.setOrientation('rows', 3);
    this.gList.position.set(21, 244);
    this.gList.scrollPolicyH = 'off';
    this.onTap(this.gBtnRules, () => this.appDispatcher(EventName.OPEN_HELP_CENTER, HELP));
  }

  override active(): void {
    super.active();
    this.listen(RoleManager.selfPlayerVo, SelfPlayerVo.TREASURE_CHIP_UPDATE, this.showChips);
    // This event follows a full list of goods. A change of stock after a purchase doesn't send it,
    // as the rows hear that from their own records.
    this.listen(RoyalBattleManager.getInstance(), EventName.UPDATE_ROYAL_STORE, this.updateView);
    this.showChips();
    this.updateView();
  }

  /**
   * Passes on the current array, which the controller replaces as a whole. Before the first
   * message it is empty.
   */
  updateView(): void {
    this.gList.updateData(RoyalBattleManager.getInstance().royalStoreList);
  }

  private showChips(): void {
    // If the chip has no config entry, the name is left empty and the number still shows.
    const name = PropManager.getInstance().getPropConfigData(TREASURE_CHIP)?.colorName ?? '';
    this.gTxtChips.htmlText = `${name}：${RoleManager.selfPlayerVo.treasureChip}`;
  }
}
