/*
 * Shows the day's payment gifts with one tab for each tier, and lets the player pay or claim.
 * `updateView` rebuilds the tabs and chooses one, `selectTier` keeps it in `gTier` and fills in
 * price and awards, and `showStates` sets buttons, gleam and dots. New tiers run that whole chain,
 * but new states run only the last step, so the chosen tab stays. A claim goes out over the bus,
 * and the buttons change when the manager reports new states.
 */
import { goToDiscounts } from '#activity/shared/goToDiscounts';
import { EventName } from '#core/bus/EventName';
import { SystemIconID } from '#core/const/SystemIconID';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import { attempt } from '#core/wire/Attempt';
import type { Point } from '#engine/display/DisplayObject';
import type { Group } from '#engine/layout/Group';
import { MainUIController } from '#maincity/hud/MainUIController';
import { RoleManager } from '#player/role/RoleManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { LoopingEffect } from '#ui/effect/LoopingEffect';
import type { PropRow } from '#ui/item/PropRow';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { DailyFirstPayManager, type DailyFirstPayVo } from './DailyFirstPayManager';
import { DailyFirstPayViewTab, M_ACTIVITY_DAILY_FIRST_PAY_GET } from './messages';
import { NewDailyFirstPayItemView } from './NewDailyFirstPayItemView';

const TEXT_PAID = 1000354;
const EFFECT_GLEAM = 9003;
const TAB_PITCH = 159;

const daily = () => DailyFirstPayManager.getInstance();

export class NewDailyFirstPayView extends PopPanel {
  gImgBg: Image;
  gImgPrice: Image;
  gTabs: Group;
  gAwards: PropRow;
  gTxtPaid: Label;
  gBtnPay: SimpleButton;
  gBtnGet: SimpleButton;
  gImgTaken: Image;
  gBtnLeave: SimpleButton;
  private gGleam: LoopingEffect;
  /**
   * The tier on show, which `showStates` and `claim` read. It is null until a tier is chosen, and
   * also when there are no tiers.
   */
  private gTier: DailyFirstPayVo | null;

  constructor() {
    super('newDailyFirstPayView', Frame.BARE);
    this.gBgMask.touchEnabled = true;
    this.onTap(this.gBgMask, this.close);
  }

  /**
   * The cast holds because `updateView` fills the group with this class alone.
   */
  private get tabs(): NewDailyFirstPayItemView[] {
    return this.gTabs.children as NewDailyFirstPayItemView[];
  }

  protected override configUI(): void {
    this.gTier = null;
    this.gGleam = new LoopingEffect(EFFECT_GLEAM, (effect) => effect.showEffect(301, 222, this.gBtnGet));
    this.onTap(this.gBtnLeave, this.close);
    this.onTap(this.gBtnPay, goToDiscounts);
    this.onTap(this.gBtnGet, this.claim);
  }

  override active(): void {
    super.active();
    this.listen(EventName.DAILY_FIRST_PAY_FIRST_SEND_UPDATE, this.updateView);
    this.listen(EventName.UPDATE_ACT_DAILY_AWARD_STATE, this.showStates);
    // This event comes from the player object, not from the bus, so the source is passed first.
    this.listen(RoleManager.selfPlayerVo, SelfPlayerVo.DAY_PAY_UPDATE, this.showPaid);
    const background = UrlManager.getDailyFirstPayBg();
    this.gImgBg.loadByURL(background);
    this.loadModelRes(background);
    this.updateView();
  }

  /**
   * Turns the gleam off with the window. The next `active` reaches `showStates` through
   * `updateView` and turns it on again if the gift can still be claimed.
   */
  override deActive(): void {
    super.deActive();
    this.gGleam.shown = false;
  }

  override getCloseTargetPos(): Point | null {
    return MainUIController.getInstance().getSceneIconPos(SystemIconID.ACT_DAILY_FIRST_PAY);
  }

  private updateView(): void {
    const tiers = daily().firstPayCfgArr;
    // The tabs are built anew because each one reads its tier only in its constructor.
    this.gTabs.removeChildren();
    // Centres the tabs. Two tiers take 2 * 159 = 318, so in a window 640 wide they would start at
    // (640 - 318) / 2 = 161.
    this.gTabs.x = (this.width - TAB_PITCH * tiers.length) / 2;
    tiers.forEach((tier, i) => {
      const tab = this.gTabs.addChild(new NewDailyFirstPayItemView(tier));
      tab.x = TAB_PITCH * i;
      this.onTap(tab, () => this.selectTier(tier));
    });
    // When the first tier has been claimed, the second one is shown.
    const isSecond = daily().getFirstPayInfoById(tiers[0]?.id) === DailyFirstPayViewTab.GETTED;
    // If there is no second tier, this falls back to the first; with no tiers at all, `selectTier`
    // gets undefined.
    this.selectTier((isSecond && tiers[1]) || tiers[0]);
    this.showPaid();
  }

  private selectTier(tier: DailyFirstPayVo | undefined): void {
    this.gTier = tier ?? null;
    // Compares by identity, which works because the tabs and the argument come from the same
    // `firstPayCfgArr`.
    for (const tab of this.tabs) tab.select = tab.vo === tier;
    const picture = (tier && daily().table.get(tier.id)?.picture) ?? 1;
    this.gImgPrice.source = `dailyFirstPay_json.dailyFirstPay_${picture}_png`;
    this.gAwards.show(tier?.award ?? []);
    this.showStates();
  }

  private showStates(): void {
    const { CHARGE, ABLE, GETTED } = DailyFirstPayViewTab;
    for (const tab of this.tabs) tab.gImgDot.visible = daily().getFirstPayInfoById(tab.vo.id) === ABLE;
    // Null if there is no tier or its state hasn't arrived; then both buttons, the gleam and the
    // taken picture are all hidden.
    const state = this.gTier && daily().getFirstPayInfoById(this.gTier.id);
    this.gBtnPay.visible = state === CHARGE;
    this.gBtnGet.visible = state === ABLE;
    this.gGleam.shown = state === ABLE;
    this.gImgTaken.visible = state === GETTED;
  }

  private showPaid(): void {
    this.gTxtPaid.text = LanguageUtil.getLanguage(TEXT_PAID, RoleManager.selfPlayerVo.dailyPay);
  }

  private claim(): void {
    // The id is read once, before the request. If the player changes tabs while waiting, the
    // answer is still compared with the tier that was claimed.
    const id = this.gTier?.id;
    if (id === undefined) return;
    attempt(EventName.ACT_DAILY_FIRST_PAY_GET_AWARD, id).until(
      M_ACTIVITY_DAILY_FIRST_PAY_GET,
      (answer) => answer.id.value === id,
    );
  }
}
