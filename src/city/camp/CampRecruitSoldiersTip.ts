/*
 * Works out how many soldiers the given heroes lack, offers that number in a stepper, and sells it
 * for gold or leads to the barracks. The shortage passed to `open` is kept and drives everything:
 * stock, missing soldiers and price are derived from it and from the managers whenever their data
 * changes. Every programmatic change of the number goes through `choose`, which fits it to the
 * room left in the barracks and then updates the price.
 */
import { EventName } from '#core/bus/EventName';
import { NoAlertType } from '#core/const/NoAlertType';
import { MoneyId } from '#core/money/MoneyId';
import { MoneyType } from '#core/money/MoneyType';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { attempt } from '#core/wire/Attempt';
import type { Group } from '#engine/layout/Group';
import { HeroManager } from '#hero/own/HeroManager';
import { AlertII } from '#ui/alert/AlertII';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { canPay } from '#ui/cost/price';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { NumberStepper } from '#ui/widget/NumberStepper';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { ARMS } from './arms';
import { CampManager } from './CampManager';
import type { SoldierShortage } from './events';
import { TroopsType } from './messages';
import { RecruitConsumeItem } from './RecruitConsumeItem';
import { TEXT_NO_ROOM } from './texts';

const { getLanguage: text } = LanguageUtil;
const TEXT_SHORT = 7300003;
const TEXT_STOCK = 7300004;
const TEXT_LACKING = 7300005;
const TEXT_ASK = 7300006;
const TEXT_BOUGHT = 7300007;
const TITLE = 7301;

/** The window that opens when a barracks has too few soldiers. The player can recruit some, or buy them for gold. */
export class CampRecruitSoldiersTip extends PopPanel {
  gImgIcon: Image;
  gTxtShort: Label;
  gTxtStock: Label;
  gTxtLacking: Label;
  gStepper: NumberStepper;
  gGroupPrice: Group;
  gBtnGo: SimpleButton;
  gBtnBuy: SimpleButton;
  private shortage: SoldierShortage;
  private readonly price: RecruitConsumeItem;

  constructor() {
    super('skins.CampRecruitSoldiersTip', Frame.DIALOG);
    this.setSubImgTitle(TITLE);
    this.price = this.gGroupPrice.addChild(new RecruitConsumeItem());
    this.gStepper.addEventListener(NumberStepper.CHANGE, this.showPrice, this);
    this.onTap(this.gBtnBuy, this.buy);
    this.onTap(this.gBtnGo, () => {
      this.close();
      this.appDispatcher(EventName.OPEN_CAMP_VIEW, this.shortage.buildId);
    });
  }

  override open(shortage: SoldierShortage): void {
    const { type, word } = ARMS[shortage.buildId];
    // Must be stored before the calls below, as `camp` and `lacking` read it.
    this.shortage = shortage;
    this.gImgIcon.source = `camp_json.camp_bust_${type}_png`;
    this.gTxtShort.text = text(TEXT_SHORT, text(word));
    this.showStock();
    // Starts with the missing soldiers. If none are missing it starts with one full order, or with
    // 0 if the barracks is unknown, and `choose` then fits the number to the room.
    this.choose(this.lacking || (this.camp?.queueLimit ?? 0));
    super.open();
  }

  override active(): void {
    super.active();
    // Keeps the number that the player has chosen, as far as it still fits.
    this.listen(EventName.CAMP_LIST_DATA_UPDATE, () => {
      this.showStock();
      this.choose(this.gStepper.value);
    });
    // The server sends the heroes' new soldiers after the change of the stock, so the shortage is counted again here.
    this.listenPerFrame(HeroManager.getInstance(), EventName.HERO_MSG_VO_UPDATE, () => {
      this.showStock();
      this.choose(this.lacking || this.gStepper.value);
    });
  }

  private get camp() {
    return CampManager.getInstance().getCampInfoVoByBuildId(this.shortage.buildId);
  }

  /** How many soldiers are missing for the heroes who need soldiers of this barracks. */
  private get lacking(): number {
    // Adds up what the heroes of this barracks' arm lack, then subtracts the stock. Heroes lacking
    // 300 and 200 with 100 soldiers in stock give 400. A hero with more than his total counts as
    // 0, so he can't hide the need of another.
    const { buildId, heroIdList = [], type } = this.shortage;
    const heroes = HeroManager.getInstance();
    let wanted = 0;
    for (const heroId of heroIdList) {
      const hero = heroes.getOneHeroInfoMsg(heroId);
      if (!hero || heroes.getHeroConfigData(heroId)?.armType !== ARMS[buildId].type) continue;
      // The contest has its own count of a hero's soldiers, so the type of the shortage decides
      // which one is compared.
      wanted += Math.max(0, hero.totalHp - (type === TroopsType.CONTEST ? hero.zhengbaHp : hero.leftBingli));
    }
    return Math.max(0, wanted - (this.camp?.currentSoldier ?? 0));
  }

  private showStock(): void {
    const { camp, lacking } = this;
    this.gTxtStock.text = text(TEXT_STOCK, camp?.currentSoldier ?? 0, camp?.maxSoldier ?? 0);
    this.gTxtLacking.visible = lacking > 0;
    this.gTxtLacking.text = text(TEXT_LACKING, lacking);
  }

  /**
   * Keeps the number between 1 and the room: with room for 250, a wish for 400 becomes 250 and a
   * wish for 0 becomes 1. In a full barracks minimum, maximum and number are all 0, which `buy`
   * turns down.
   */
  private choose(wanted: number): void {
    const room = CampManager.getInstance().getRecruitSoilder(this.camp);
    this.gStepper.minimum = Math.min(1, room);
    this.gStepper.maximum = room;
    this.gStepper.text = Math.min(Math.max(1, wanted), room);
    this.showPrice();
  }

  private showPrice(): void {
    const gold = CampManager.getInstance().getSoldiersGoldPrice(this.gStepper.value);
    this.price.setMoneyTypeAndCount(MoneyType.GOLD_COIN_CONFIG, gold);
  }

  /**
   * Count and price are read once at the tap, so the question, the request and the final message
   * name the same number. Nothing is sent before the player agrees, and the window closes only
   * when the purchase has succeeded.
   */
  private buy(): void {
    const { buildId } = this.shortage;
    const count = this.gStepper.value;
    const gold = CampManager.getInstance().getSoldiersGoldPrice(count);
    const arm = text(ARMS[buildId].word);
    const pay = () =>
      this.closeAfter(
        attempt(EventName.SEND_CAMP_BUY_SOLDIERS, { buildId, count }).until(EventName.RECRUIT_GOLD_BUY_SUCCESS),
        () => Message.say(TEXT_BOUGHT, count, arm),
      );
    if (!count) Message.say(TEXT_NO_ROOM);
    else if (canPay([{ tid: MoneyId.GOLD_COIN, count: gold }])) {
      AlertII.ask(text(TEXT_ASK, gold, count, arm), pay, null, NoAlertType.RECRUIT_GOLD_BUY);
    }
  }
}
