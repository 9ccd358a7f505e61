/*
 * Shows how many signets a weapon holds, how many its level allows and what power they add, and
 * lets the player add one more. The window keeps a single weapon, handed over on opening, and
 * reads it again at each redraw. A tap on the button sends a request instead of changing the count
 * here; the numbers are redrawn when UPDATE_GOD_WEAPON_INFO arrives.
 */
import { EventName } from '#core/bus/EventName';
import { param } from '#core/config/param';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { attempt } from '#core/wire/Attempt';
import type { ProgressBar } from '#engine/ui/ProgressBar';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { CostRow } from '#ui/cost/CostRow';
import type { PropGrid } from '#ui/item/PropGrid';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { SIGNET_FIGHT, SIGNET_ITEM } from './constants';
import { GodWeaponManager } from './GodWeaponManager';
import type { GodWeaponVo } from './GodWeaponVo';
import { M_MAGIC_WEAPON_CARVE } from './messages';
import { TEXT_SIGNETS_FULL } from './texts';
import { TEXT_WEAPON_SHORT } from './weaponTexts';

const TEXT_USED = 7615020;
const TEXT_WORTH = 7615021;

/** The window for adding signets to a weapon. The weapon's level limits their number. */
export class GodWeaponSignetPanel extends PopPanel {
  gCell: PropGrid;
  gTxtUsed: Label;
  gTxtWorth: Label;
  gBar: ProgressBar;
  gCosts: CostRow;
  gBtnUse: SimpleButton;
  private weapon: GodWeaponVo;

  constructor() {
    super('skins.godWeaponSignetSkin', Frame.DIALOG);
    this.setSubImgTitle(761502);
    this.gCosts.show([{ tid: SIGNET_ITEM, count: 1 }]);
    this.onTap(this.gBtnUse, this.use);
  }

  /**
   * The weapon is stored before anything else, because refresh and room read it without a null
   * check.
   */
  showPanel(weapon: GodWeaponVo): void {
    this.weapon = weapon;
    this.open();
    this.gCell.setData(SIGNET_ITEM);
    this.refresh();
  }

  protected override registerGlobalEventHandler(): void {
    this.listen(EventName.UPDATE_GOD_WEAPON_INFO, this.refresh);
  }

  /**
   * Comes from the table row of the weapon's current level, so it can change while the window is
   * open. A missing row counts as 0, and then use refuses every signet.
   */
  private get room(): number {
    return GodWeaponManager.getInstance().getLvUpConfByIdAndLv(this.weapon.id, this.weapon.level)?.carveNum ?? 0;
  }

  private refresh(): void {
    const { name, hadUseSignet } = this.weapon;
    // With a parameter of 50 and 3 signets, the text receives 50 and 150.
    const each = param(SIGNET_FIGHT);
    this.gTxtUsed.text = LanguageUtil.getLanguage(TEXT_USED, name, hadUseSignet, this.room);
    this.gTxtWorth.htmlText = LanguageUtil.getLanguage(TEXT_WORTH, each, each * hadUseSignet);
    // A level that allows no signets would give the bar a maximum of 0, so 1 is the floor.
    this.gBar.maximum = Math.max(1, this.room);
    this.gBar.value = hadUseSignet;
  }

  private use(): void {
    const { id, hadUseSignet } = this.weapon;
    // Room is tested before the price, so a full weapon (2 of 2, say) reports that it is full even
    // if the player also has no signet item.
    if (hadUseSignet >= this.room) Message.say(TEXT_SIGNETS_FULL);
    else if (this.gCosts.checkEnough(TEXT_WEAPON_SHORT))
      attempt(EventName.SEND_USE_GOODS, { id }).until(M_MAGIC_WEAPON_CARVE);
  }
}
