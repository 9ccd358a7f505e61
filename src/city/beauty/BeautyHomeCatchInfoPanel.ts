/*
 * Shows a caught beauty with the place, the time left and the holder. Place and time come from the
 * beauty's own data in `refresh`, but the holder's name has to be asked from the server each time
 * the window opens. Closing it stops the countdown.
 */
import { EventName } from '#core/bus/EventName';
import { param } from '#core/config/param';
import { TimeUtil } from '#core/date/TimeUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { attemptFreely } from '#core/wire/Attempt';
import { escapeMarkup } from '#engine/text/markup';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { countDown, stopCountDown } from '#ui/text/countDown';
import type { Label } from '#ui/text/Label';
import { BeautyPanel } from './BeautyPanel';
import { showBeauty } from './beautyLooks';
import { C_BEAUTY_HOLDER, M_BEAUTY_HOLDER } from './messages';
import { BeautyParam, BeautyState } from './rows';

const TITLE = 7304102;
const TEXT_HOLDER = 7304115;
const TEXT_PLACE = 7304116;
const TEXT_RETURN = 7304117;

/**
 * The method is called without its class here, so it must not rely on `this`.
 */
const text = LanguageUtil.getLanguage;

/** The window that says who holds one of the player's beauties, where, and for how long. */
export class BeautyHomeCatchInfoPanel extends BeautyPanel {
  gImgBg: Image;
  gImgHero: Image;
  gImgName: Image;
  gTxtHolder: Label;
  gTxtPlace: Label;
  gTxtTime: Label;
  gBtnHolder: SimpleButton;

  constructor() {
    super('skins.beautyHomeCatchInfoPanel', TITLE);
  }

  protected override configUI(): void {
    this.onTap(this.gBtnHolder, () =>
      this.appDispatcher(EventName.OPEN_OTHER_PLAYER_INFO_PANEL, this.beauty.caughtPlayerId),
    );
  }

  override active(): void {
    super.active();
    // Dots fill the line until the answer brings the name.
    this.showHolder('……');
    // The name is shown only if the answer is about the beauty that the window shows by then; an
    // answer about another one is dropped.
    attemptFreely(C_BEAUTY_HOLDER, { beautyId: this.beauty.beautyId })
      .until(M_BEAUTY_HOLDER)
      .done(({ beautyId, name }) => beautyId === this.beauty.beautyId && this.showHolder(name));
  }

  override deActive(): void {
    super.deActive();
    stopCountDown(this.gTxtTime);
  }

  protected override get fits(): boolean {
    return this.beauty.state === BeautyState.CAUGHT;
  }

  protected override refresh(): void {
    const { caughtX, caughtY, caughtTime } = this.beauty;
    // The end is the time of the catch plus the holding time: caught at 1000 and held for 600
    // seconds, she returns at 1600.
    const end = caughtTime + param(BeautyParam.HELD_SECONDS);
    showBeauty(this, this.beauty);
    this.gTxtPlace.htmlText = text(TEXT_PLACE, caughtX, caughtY);
    countDown(this.gTxtTime, end, (left) => text(TEXT_RETURN, TimeUtil.getTimeStrBySeconds(left)));
  }

  private showHolder(name: string): void {
    // The name goes into `htmlText`, where a character such as `<` would be read as markup if it
    // weren't escaped.
    this.gTxtHolder.htmlText = text(TEXT_HOLDER, escapeMarkup(name));
  }
}
