/*
 * Shows an item with buttons to use, compose, sell or obtain it, and decides what a use means.
 * `setTips` stores the item through `begin`, stacks the parts downwards by y and loads the picker.
 * `use` later reads count and total back from the picker and tries the cases in a fixed order: a
 * refusal, a buff, a gift of choice, a jump to a feature, and last the compose or use event. Buffs
 * and gifts may put a question to the player before their event is sent.
 */
import { LayerManager } from '#core/app/LayerManager';
import { EventName } from '#core/bus/EventName';
import { listParam } from '#core/config/param';
import { PropType } from '#core/const/PropType';
import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_CANCEL, TEXT_OK } from '#core/text/words';
import { single } from '#engine/base/single';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { HandlerUtil } from '#guide/functionOpen/HandlerUtil';
import { BagManager } from '#items/bag/BagManager';
import type { PropVo } from '#items/prop/PropVo';
import { PropGoodsSubType } from '#items/prop/subtypes';
import { Alert } from '../alert/Alert';
import { AlertII } from '../alert/AlertII';
import { AlertType } from '../alert/AlertType';
import type { SimpleButton } from '../button/SimpleButton';
import { gathered } from '../item/itemState';
import { Message } from '../message/Message';
import { UIManager } from '../widget/UIManager';
import { ItemTips } from './ItemTips';
import { MapTruceTipView } from './MapTruceTipView';
import { TEXT_COMPOSE, TEXT_NOTHING_LEFT } from './texts';
import { tipQuestions } from './tipQuestions';

const TEXT_USE = 30009;
const TEXT_PRISON_FULL = 30217;
const TEXT_NO_SUMMON = 65012;
const TEXT_WHEEL_LOCKED = 994263;
const TEXT_CAPTIVES_LEAVE = 30347;
const TEXT_OPEN_SEVERAL = 66053;

const SUMMON_TICKET = 110511;
const WHEEL_TICKET = 110509;
/** The system parameter with the levels that open the second lottery wheel. */
const WHEEL_LEVELS = 329;
/** The effect of gifts whose content the player chooses. */
const GIFT_OF_CHOICE = 18;
/** The buff that releases a captive beauty. */
const CAPTIVES_BUFF = 1;
/** The template id of a hero's fragment is the hero's id plus a multiple of this number. */
const HERO_IDS = 10000;

/**
 * The method is called here without its class, so this works only as long as it doesn't need
 * `this`.
 */
const text = LanguageUtil.getLanguage;

/** The tips of goods, of hero fragments, and of all items for which there are no other tips. */
export class GoodsTips extends ItemTips {
  private gBtnDetails: SimpleButton;

  static getInstance(): GoodsTips {
    return single(GoodsTips);
  }

  /**
   * It names the class instead of `this`, because GlobalTips calls it as a detached function.
   */
  static showTips(item: PropVo): void {
    GoodsTips.getInstance().setTips(item);
  }

  protected override configUI(): void {
    super.configUI();
    this.gBtnDetails = this.addChild(UIManager.createButton(-1));
    this.gBtnDetails.source = 'tips_json.detail_png';
    this.gBtnDetails.anchors = { right: 16, top: 16 };
    this.gBtnDetails.addEventListener(EngineTouchEvent.TOUCH_TAP, this.showHero, this);
  }

  setTips(item: PropVo): void {
    this.begin(item);
    const { gHeader, gPicker, gBtnUse, isSoul } = this;
    gHeader.show(item);
    this.gBtnDetails.visible = isSoul;
    let y = gHeader.centre();
    if (item.id && item.useAll) {
      y = this.addLine(y);
      gPicker.isComposing = isSoul;
      const one = !item.batchUse || item.effect === GIFT_OF_CHOICE;
      // `offer` runs even if the picker stays hidden, since `use` takes its count from there.
      // Without it, the count of an earlier item would apply.
      gPicker.offer(this.total, one ? 1 : this.total);
      if (item.batchUse) y = this.addPicker(y);
      gBtnUse.label = text(isSoul && item.batchUse ? TEXT_COMPOSE : TEXT_USE);
      y = this.addButtons(y, this.getButton, gBtnUse);
    } else if (this.getButton || this.sellButton) {
      y = this.addButtons(this.addLine(y), this.sellButton, this.getButton);
    }
    this.setSize(ItemTips.WIDTH, y);
    // If `guideToUse` returns true, taps outside the tip no longer close it.
    if (gBtnUse.visible && tipQuestions.guideToUse(gBtnUse, () => this.use())) this.isClickStageClose = false;
  }

  /**
   * For hero fragments, 130 with a need of 50 give 2, and a need of 0 gives 0.
   */
  protected get total(): number {
    if (!this.isSoul) return this.held;
    const { have, need } = gathered(this.gVo);
    return need > 0 ? Math.floor(have / need) : 0;
  }

  protected use(): void {
    const { gVo, gPicker, isSoul, isForEvents } = this;
    const { count, total } = gPicker;
    // The reasons against a use are checked first, so that no event is sent for an item that is
    // refused.
    const refusal = this.findRefusal();
    if (refusal) {
      this.tweenClose();
      Message.show(refusal);
    } else if (tipQuestions.buffOf(gVo.tid)) this.useBuff();
    else if (gVo.effect === GIFT_OF_CHOICE) this.chooseGift();
    else if (gVo.funId && gVo.funId !== '0') {
      // A `funId` of '12,3,4' calls handler '12' with the parameters '3' and '4', all as strings.
      const [jump, ...params] = gVo.funId.split(',');
      this.tweenClose();
      HandlerUtil.doHandler(jump, params);
    } else if (count <= 0 || total <= 0) Message.say(TEXT_NOTHING_LEFT);
    else {
      // Composing takes the template id, while using takes the id of the item in the bag.
      if (isSoul) this.appDispatcher(EventName.COMPOSE_PROP_BY_ID, { id: gVo.tid, count });
      else this.appDispatcher(EventName.USE_PROP_BY_ID, { id: gVo.id, count });
      // Event items close the tip after each use, even if some are left.
      if (isForEvents || count >= total) this.tweenClose();
      else gPicker.takeAway();
    }
  }

  private get isSoul(): boolean {
    return this.gVo.type === PropType.SOUL;
  }

  private get isForEvents(): boolean {
    return this.gVo.type === PropType.GOODS && this.gVo.subtype === PropGoodsSubType.RAND_EVENT;
  }

  /** The text that tells why the item can't be used now, or null. */
  private findRefusal(): string | null {
    const { tid } = this.gVo;
    if (this.isForEvents && tipQuestions.isPrisonFull(tid)) return text(TEXT_PRISON_FULL);
    if (tid === SUMMON_TICKET && !tipQuestions.canSummon()) return text(TEXT_NO_SUMMON);
    // Only a wheel ticket whose wheel is still locked gets past this line.
    if (tid !== WHEEL_TICKET || tipQuestions.canTurnSecondWheel()) return null;
    return text(TEXT_WHEEL_LOCKED, ...listParam(WHEEL_LEVELS));
  }

  /**
   * Uses an item that gives the city a buff. There can be only one buff of each kind, so the new one replaces the old
   * one.
   */
  private useBuff(): void {
    const { tid, effect, effectParam } = this.gVo;
    const buff = tipQuestions.buffOf(tid);
    // The bag is searched again at the moment of use, since the answer may come long after the tap
    // and the item may be gone by then. One item is used, whatever the picker shows.
    const useOne = () => {
      const item = BagManager.getInstance().getPropByTid(tid);
      if (item) this.appDispatcher(EventName.USE_PROP_BY_ID, { id: item.id, count: 1 });
    };
    this.tweenClose();
    // A buff that is still running leads to this question alone. The one about captives comes only
    // if the buff isn't running.
    if (buff && buff.endTime > GameManager.getInstance().serverSec) {
      const answered = (answer: AlertType) => answer === AlertType.YES && useOne();
      const question = new MapTruceTipView(effect, '', buff.endTime, effectParam[0] ?? 0, answered);
      LayerManager.alertLayer.addChild(question);
    } else if (buff?.id === CAPTIVES_BUFF && tipQuestions.hasCaptive()) AlertII.ask(text(TEXT_CAPTIVES_LEAVE), useOne);
    else useOne();
  }

  private chooseGift(): void {
    const { tid, colorName } = this.gVo;
    const { count } = this.gPicker;
    const choose = () => {
      this.appDispatcher(EventName.OPEN_GIFT_SELECT_PANEL, { tid, num: count });
      this.tweenClose();
    };
    if (count <= 1) {
      choose();
      return;
    }
    // Taps on the question must not close the tip behind it. `onNo` allows closing again.
    this.isClickStageClose = false;
    Alert.show({
      text: text(TEXT_OPEN_SEVERAL, count, colorName),
      yes: text(TEXT_OK),
      onYes: choose,
      no: text(TEXT_CANCEL),
      onNo: () => {
        this.isClickStageClose = true;
      },
    });
  }

  private showHero(): void {
    // Template id 251203 belongs to hero 1203, the remainder after division by 10000.
    const heroId = this.gVo.tid % HERO_IDS;
    const currentHeroVo = tipQuestions.heroOf(heroId);
    if (!currentHeroVo) return;
    this.close();
    this.appDispatcher(EventName.SHOW_HERODETAILS_PANEL2, { currentHeroVo, heroArr: [heroId] });
  }
}
