/*
 * Previews the returns of a weapon's rebirth and sends the rebirth after a confirmation. Each tap
 * on the tick area flips the mode and asks for a new preview through ask(); the answer reaches
 * showReturns(), which redraws title, tick and items together. The mode field links the steps: it
 * selects the texts, decides whether the item is needed and goes out with the final request.
 */
import { EventName } from '#core/bus/EventName';
import { MoneyUtil } from '#core/money/MoneyUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { attemptFreely } from '#core/wire/Attempt';
import type { Group } from '#engine/layout/Group';
import { BagManager } from '#items/bag/BagManager';
import { iconUrlOf } from '#items/prop/propOf';
import { tellShortage } from '#items/shortage/tellShortage';
import { AlertII } from '#ui/alert/AlertII';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { Cost } from '#ui/cost/price';
import type { PropRow } from '#ui/item/PropRow';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { WEAPON_REBIRTH_ITEM, WeaponRebirthMode } from './constants';
import { GodWeaponController } from './GodWeaponController';
import type { GodWeaponVo } from './GodWeaponVo';

/** Texts by `WeaponRebirthMode`. */
const TITLE_TEXTS = [68603, 68602];
const QUESTION_TEXTS = [68604, 68605];

/** Shows what the player would get back for a weapon's rebirth, with and without the item that returns more. */
export class GodWeaponRebirthPrePanel extends PopPanel {
  gTxtMode: Label;
  gReturns: PropRow;
  gTickArea: Group;
  gImgTick: Image;
  gImgItem: Image;
  gBtnRebirth: SimpleButton;
  private weapon: GodWeaponVo;
  private mode: number;

  constructor() {
    super('skins.godWeaponRebirthPreSkin', Frame.DIALOG);
    this.setSubImgTitle(436);
    this.gImgItem.source = iconUrlOf(WEAPON_REBIRTH_ITEM);
    this.onTap(this.gImgItem, () =>
      this.appDispatcher(EventName.TIPS_SHOW_GOODS_TIPS_BY_TID, { tid: WEAPON_REBIRTH_ITEM, count: 1 }),
    );
    this.onTap(this.gTickArea, () => this.ask(this.withItem ? WeaponRebirthMode.PLAIN : WeaponRebirthMode.WITH_ITEM));
    this.onTap(this.gBtnRebirth, () =>
      AlertII.ask(LanguageUtil.getLanguage(QUESTION_TEXTS[this.mode]), this.confirm, this),
    );
  }

  showPanel(weapon: GodWeaponVo): void {
    this.weapon = weapon;
    this.open();
    // ask() sets the mode, which showReturns() needs for the title and the tick, so it comes
    // first. The empty list then clears the returns of the weapon shown before until the answer
    // comes.
    this.ask(WeaponRebirthMode.PLAIN);
    this.showReturns([]);
  }

  private get withItem(): boolean {
    return this.mode === WeaponRebirthMode.WITH_ITEM;
  }

  private ask(mode: number): void {
    this.mode = mode;
    const { weapon } = this;
    attemptFreely(EventName.REQUEST_WEAPON_REBIRTH_RETURN_PRE, { type: mode, id: weapon.id })
      .until(EventName.WEAPON_REBIRTH_RETURN_PREVIEW)
      .done(({ data }) => weapon === this.weapon && mode === this.mode && this.showReturns(data));
  }

  private showReturns(items: readonly Cost[]): void {
    this.gTxtMode.htmlText = LanguageUtil.getLanguage(TITLE_TEXTS[this.mode]);
    this.gImgTick.visible = this.withItem;
    this.gReturns.show(items);
  }

  private confirm(): void {
    // The item is checked only here, so a player without it can still preview what it would
    // return. On a shortage the panel stays open and nothing is sent.
    if (this.withItem && BagManager.getInstance().getPropCountByTid(WEAPON_REBIRTH_ITEM) <= 0) {
      const name = MoneyUtil.getMoneyNameById(WEAPON_REBIRTH_ITEM);
      tellShortage({ tid: WEAPON_REBIRTH_ITEM, count: 1 }, { name });
      return;
    }
    this.closeAfter(GodWeaponController.getInstance().onSendWeaponRebirthCMDHandler(this.weapon.id, this.mode));
  }
}
