/*
 * Lets the player pick a hero or card, pay for its displacement and decide on the result. The
 * choice is local until `displace` sends it; the answer arrives in `HeroDisplaceManager`, whose
 * event refreshes the page. From then on the manager's state takes precedence over the local
 * choice, and the decision is sent through the controller. `updateView` derives the whole display
 * from these two sources, so it can run at any time.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { param } from '#core/config/param';
import { MoneyId } from '#core/money/MoneyId';
import { MoneyUtil } from '#core/money/MoneyUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { RoleManager } from '#player/role/RoleManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { canPay } from '#ui/cost/price';
import { Message } from '#ui/message/Message';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { TapGuard } from '#ui/widget/TapGuard';
import { HeroManager } from '../own/HeroManager';
import { dutyOf } from '../star/material/MaterialSlot';
import { STEP_TAP_PAUSE } from '../star/sendStep';
import { HeroDisplaceController } from './HeroDisplaceController';
import { HeroDisplaceManager, qualityOfEntry } from './HeroDisplaceManager';
import { DisplaceOp, DisplaceParam, type HeadEntry, SourceType } from './rules';
import { TradeTabView } from './TradeTabView';
import { TEXT_PENDING, TEXT_TOO_MANY_STARS } from './texts';

const manager = () => HeroDisplaceManager.getInstance();
const controller = () => HeroDisplaceController.getInstance();

/** The page that exchanges a hero or a card for a random one. The player can accept or refuse the result. */
export class HeroDisplaceTabView extends TradeTabView {
  gTxtHint: Label;
  gGroupDisplace: Group;
  gGroupDecide: Group;
  gBtnDisplace: SimpleButton;
  gBtnSave: SimpleButton;
  gBtnCancel: SimpleButton;
  private gChoice: HeadEntry | null = null;
  /**
   * Shared by `displace` and `save`, so the pause after a tap on one button covers the other too.
   */
  private readonly gGuard = new TapGuard(STEP_TAP_PAUSE);

  constructor() {
    super('skins.heroDisplaceTabView');
    this.gRight.dynamicSoul = true;
    this.gImgBg.loadByURL(UrlManager.getHeroDisplaceBg());
    this.onTap(this.gBtnDisplace, this.displace);
    this.onTap(this.gBtnSave, this.save);
    this.onTap(this.gBtnCancel, () => controller().sendHeroDisplaceOp(DisplaceOp.CANCEL));
  }

  override deActive(): void {
    super.deActive();
    // Only the local choice is dropped. A result that awaits a decision is kept by the manager and
    // shows again later.
    this.gChoice = null;
  }

  protected override registerGlobalEventHandler(): void {
    super.registerGlobalEventHandler();
    this.listen(EventName.HERO_DISPLACE_INFO_UPDATE, this.refresh);
    // The amount of jade affects the purse and the colour of the price, so the view alone is
    // updated.
    this.listen(RoleManager.selfPlayerVo, SelfPlayerVo.UPDATE_EXCHANGECOIN, this.updateView);
  }

  /**
   * The hero or card that is being displaced, else the chosen one. After a refusal, the choice is kept for another try.
   */
  protected get source(): HeadEntry | null {
    const { fromType: type, fromId: id } = manager();
    const entry = id ? { type, id } : this.gChoice;
    // Quality 0 means that the player no longer has the hero or card, for instance a card that was
    // used up.
    return entry && qualityOfEntry(entry) ? entry : null;
  }

  protected get priceTid(): number {
    return MoneyId.EXCHANGE_JADE;
  }

  protected sourcesOf(camp: number): HeadEntry[] {
    return manager().getDisplaceShowListByCamp(camp);
  }

  /**
   * Returns the text that explains a refusal, or null if the entry was chosen. While a result is
   * pending, nothing can be chosen; a hero with a duty is refused too, whereas cards aren't
   * checked for one.
   */
  protected choose(entry: HeadEntry): string | null {
    if (manager().toHeroId) return LanguageUtil.getLanguage(TEXT_PENDING);
    const duty = entry.type === SourceType.HERO ? dutyOf(entry.id) : null;
    if (!duty) this.gChoice = entry;
    return duty;
  }

  protected updateView(): void {
    const { source } = this;
    const { toHeroId, toHeroQuality } = manager();
    const jade = MoneyUtil.getMoneyCountByTid(this.priceTid);
    const price = source ? manager().getDisplacePrice(source) : 0;
    this.showResult(toHeroId, toHeroQuality);
    this.gTxtPurse.text = `${jade}`;
    // Having exactly the price is enough: with 300 jade, a price of 300 stays white and 301 turns
    // red.
    this.gTxtPrice.htmlText = HtmlUtil.color(price, jade < price ? ColorUtil.RED_STR : '#ffffff');
    // One of the three parts shows at a time: the hint without a source, the price and button with
    // one, and the decision once there is a result, even if its source is gone.
    this.gTxtHint.visible = !source && !toHeroId;
    this.gGroupDisplace.visible = source !== null && !toHeroId;
    this.gGroupDecide.visible = toHeroId > 0;
  }

  private displace(): void {
    const { source } = this;
    if (!this.gGuard.pass() || !source || manager().toHeroId) return;
    if (canPay([{ tid: this.priceTid, count: manager().getDisplacePrice(source) }])) {
      // The type goes along because the id alone doesn't tell a hero from a card.
      controller().sendHeroDisplace(source.type, source.id);
    }
  }

  private save(): void {
    if (!this.gGuard.pass() || !manager().toHeroId) return;
    // The list applied the same limit, but the hero may have gained stars while the result was
    // waiting. For a card, `heldId` gives 0, so no hero is found and the star count of 0 passes.
    const star = HeroManager.getInstance().getOneHeroInfoMsg(manager().heldId(SourceType.HERO))?.star ?? 0;
    if (star > param(DisplaceParam.HIGHEST_STAR)) Message.say(TEXT_TOO_MANY_STARS);
    else controller().sendHeroDisplaceOp(DisplaceOp.SAVE);
  }
}
