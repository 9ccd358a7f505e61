/*
 * Lets an officer choose the level that players need and send out a call, free or for gold. The
 * counts aren't stored here: isFree and callsLeft derive them from CountryManager whenever they
 * are read, so refresh, the tap and the check for success agree. A tap passes through onCallTap,
 * which looks for reasons to refuse, and then call sends the request. The event about used calls
 * both redraws the window and tells the request that it has worked.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { param } from '#core/config/param';
import { MoneyId } from '#core/money/MoneyId';
import type { Image } from '#core/picture/Image';
import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import { attempt } from '#core/wire/Attempt';
import type { Group } from '#engine/layout/Group';
import { iconUrlOf } from '#items/prop/propOf';
import { RoleManager } from '#player/role/RoleManager';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { RulesPanel } from '#ui/intro/RulesPanel';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import type { NumberStepper } from '#ui/widget/NumberStepper';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import type { MapVo } from '#warmap/tile/MapVo';
import { CountryManager } from '../nation/CountryManager';
import { CountryParam } from '../nation/constants';
import { C_COUNTRY_OFFICE_CALL } from '../nation/messages';
import { TEXT_NO_CALLS } from './texts';

const TITLE = 221;
const TEXT_RULES = 65974;
const TEXT_NO_OFFICE = 1000119;
const TEXT_NO_GOLD = 1000120;
const TEXT_CALLED = 65876;

/** The window in which an officer calls members of his nation to his city. */
export class OfficalSendCallView extends PopPanel {
  gImgBg: Image;
  gTxtLeft: Label;
  gTxtFree: Label;
  gGroupPrice: Group;
  gImgGold: Image;
  gTxtPrice: Label;
  gStepper: NumberStepper;
  gBtnCall: SimpleButton;
  gBtnDesc: SimpleButton;
  /**
   * This only serves to find out whether a call is already running. It is null if the window
   * wasn't opened from the player's city.
   */
  private city: MapVo | null;

  constructor() {
    super('skin.officalSendCallViewSkin', Frame.DIALOG);
    this.setSize(588, 600);
    this.setSubImgTitle(TITLE);
  }

  private get isFree(): boolean {
    const country = CountryManager.getInstance();
    // With 2 free calls, the player pays from the third on: 1 used gives true and 2 used give
    // false. Without an office there are 0 free calls, so this is false.
    return country.getOfficeFreeCallUseTimes() < (country.getSelfOfficeConfigVo()?.freeCallTimes ?? 0);
  }

  private get callsLeft(): number {
    const country = CountryManager.getInstance();
    // The result never falls below 0, even if more calls were used than the office allows: 3
    // allowed and 5 used give 0. Without an office it is 0 too.
    return Math.max(0, (country.getSelfOfficeConfigVo()?.callTimes ?? 0) - country.getOfficeCallUseTimes());
  }

  protected override configUI(): void {
    this.gImgBg.loadByURL(UrlManager.getOffCallBg());
    this.gImgGold.loadByURL(iconUrlOf(MoneyId.GOLD_COIN));
    this.onTap(this.gBtnCall, this.onCallTap);
    this.onTap(this.gBtnDesc, () => RulesPanel.getInstance().show(LanguageUtil.getLanguage(TEXT_RULES)));
  }

  /** `city` is the player's own city on the map, if he opens the window there. */
  override open(city: MapVo | null = null): void {
    this.city = city;
    // The limits are set before the starting value, and each opening begins anew instead of
    // keeping the level chosen last time.
    this.gStepper.minimum = param(CountryParam.CALL_LEVEL_MIN);
    this.gStepper.maximum = param(CountryParam.CALL_LEVEL_MAX);
    this.gStepper.text = 1;
    super.open();
    // This has to follow super.open, since refresh closes the window again if the player holds no
    // office.
    this.refresh();
  }

  protected override registerGlobalEventHandler(): void {
    this.listen(EventName.UPDATA_OFFICE_USE_TIMES_INFO, this.refresh);
  }

  private refresh(): void {
    const office = CountryManager.getInstance().getSelfOfficeConfigVo();
    if (!office) {
      Message.say(TEXT_NO_OFFICE);
      this.close();
      return;
    }
    this.gTxtLeft.text = `${this.callsLeft}/${office.callTimes}`;
    this.gTxtLeft.textColor = this.callsLeft ? ColorUtil.GREEN_NUM : ColorUtil.RED_NUM;
    this.gTxtPrice.text = `${param(CountryParam.CALL_GOLD)}`;
    this.gTxtFree.visible = this.isFree;
    this.gGroupPrice.visible = !this.isFree;
  }

  private onCallTap(): void {
    // The limit of calls comes first, as neither a free call nor gold helps once it is reached.
    // Gold is compared only if the call isn't free, and having exactly the price is enough.
    if (!this.callsLeft) Message.say(TEXT_NO_CALLS);
    else if (this.isFree || RoleManager.selfPlayerVo.goldCoin >= param(CountryParam.CALL_GOLD)) this.call();
    else Message.say(TEXT_NO_GOLD);
  }

  private call(): void {
    // The number is kept from before the request. The event alone doesn't prove success, so the
    // request is done only when fewer calls are left than before, such as 2 after 3.
    const { callsLeft } = this;
    // This is also read before sending, as the new call may change the end time. If a call was
    // already running, no message follows; without a city the end time counts as 0, so the message
    // is shown.
    const isCalling = (this.city?.campCallEndTime ?? 0) > GameManager.getInstance().clientTime;
    this.closeIfSent(() =>
      attempt(C_COUNTRY_OFFICE_CALL, { needPlayerLv: this.gStepper.value })
        .until(EventName.UPDATA_OFFICE_USE_TIMES_INFO, () => this.callsLeft < callsLeft)
        .done(() => isCalling || Message.say(TEXT_CALLED)),
    );
  }
}
