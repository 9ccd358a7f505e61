/*
 * Lets the player exchange the levels and steps of two treasures. `showPanel` fixes the first one,
 * a drop-down list gives the second, and each side shows its values now and after the exchange. A
 * tap on the button checks that there is a difference and that the price can be paid, then asks
 * the player. After a yes, the request goes over the bus to `CountryTreasureController`, which
 * sends it to the server. Both treasures are looked up by id each time they are needed.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { listParam } from '#core/config/param';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import { attempt } from '#core/wire/Attempt';
import type { Group } from '#engine/layout/Group';
import { AlertII } from '#ui/alert/AlertII';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { CostRow } from '#ui/cost/CostRow';
import type { ModelStage } from '#ui/effect/ModelStage';
import { Message } from '#ui/message/Message';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { ExtendBtnData } from '#ui/widget/ExtendBtnData';
import { ExtendBtnGroup } from '#ui/widget/ExtendBtnGroup';
import { ExtendBtnType } from '#ui/widget/ExtendBtnType';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { CountryTreasureManager, type CountryTreasureVo } from './CountryTreasureManager';
import { TRANSFER_PRICE } from './configs';
import { M_COUNTRY_TREASURE_TRANSFER } from './messages';
import { TEXT_ALIKE } from './texts';

const TEXT_LEVEL = 32004;
const TEXT_STEP = 14405;
const TEXT_QUESTION = 14407;
const HELP = 3031;
const TITLE = 437;
const NAME_COLOUR = '#D68C17';

const configOf = ({ id }: CountryTreasureVo) => CountryTreasureManager.getInstance().getCountryTreasureConfigVo(id);
const nameOf = (treasure: CountryTreasureVo) => configOf(treasure)?.name ?? '';
const valueText = (text: number, value: number) =>
  LanguageUtil.getLanguage(text, HtmlUtil.color(value, ColorUtil.GREEN_STR));

/**
 * Picks the picture for a value that falls or rises, and none for one that stays. From 12 to 7
 * gives icon 15, from 7 to 12 icon 16.
 */
function markerOf(now: number, then: number): string | null {
  if (now === then) return null;
  return now > then ? 'skin_icon_json.skin_icon_15_png' : 'skin_icon_json.skin_icon_16_png';
}

/** One of the two treasures, with its level and step before and after the exchange. */
class TransferSide extends BaseContainer {
  gModel: ModelStage;
  gTxtLevel: Label;
  gTxtStep: Label;
  gTxtLevelThen: Label;
  gTxtStepThen: Label;
  gImgLevel: Image;
  gImgStep: Image;

  constructor() {
    super('skins.countryTreasureTransferSide');
  }

  /**
   * What `own` will have afterwards is what `other` has now. If `own` is at level 12 and step 3
   * and `other` at level 7 and step 5, this side shows 12 and 7 with the marker for a fall, then 3
   * and 5 with the one for a rise.
   */
  show(own: CountryTreasureVo, other: CountryTreasureVo): void {
    const config = configOf(own);
    this.gModel.show(config?.modelId ?? 0, config?.offsetX, config?.offsetY);
    this.gTxtLevel.htmlText = valueText(TEXT_LEVEL, own.level);
    this.gTxtStep.htmlText = valueText(TEXT_STEP, own.step);
    this.gTxtLevelThen.htmlText = valueText(TEXT_LEVEL, other.level);
    this.gTxtStepThen.htmlText = valueText(TEXT_STEP, other.step);
    this.gImgLevel.source = markerOf(own.level, other.level);
    this.gImgStep.source = markerOf(own.step, other.step);
  }
}

/** Exchanges the level and the step of two treasures. */
export class CountryTreasureTransferPanel extends PopPanel {
  gImgBg: Image;
  gFromPlace: Group;
  gToPlace: Group;
  gChoicePlace: Group;
  gTxtName: Label;
  gCosts: CostRow;
  gBtnTransfer: SimpleButton;
  gBtnRule: SimpleButton;
  private readonly gFrom = new TransferSide();
  private readonly gTo = new TransferSide();
  private readonly gChoice = new ExtendBtnGroup<CountryTreasureVo>(0, ExtendBtnType.DOWN, 997, 220, 54, 24);
  /**
   * Set by `showPanel`; `pair` finds nothing without it.
   */
  private fromId: number;

  constructor() {
    super('skins.countryTreasureTransferViewSkin', Frame.DIALOG);
    this.setSubImgTitle(TITLE);
    this.gImgBg.source = UrlManager.getCountryTreasureTransferBg();
    this.gFromPlace.addChild(this.gFrom);
    this.gToPlace.addChild(this.gTo);
    this.gChoicePlace.addChild(this.gChoice).addEventListener(ExtendBtnGroup.SELECT, this.updateItems, this);
    this.onTap(this.gBtnTransfer, this.transfer);
    this.onTap(this.gBtnRule, () => this.appDispatcher(EventName.OPEN_HELP_CENTER, HELP));
  }

  /**
   * The caller sees to it that there is another active treasure, as `CountryTreasurePanel` does.
   * With an empty list `pair` would be null, and the sides would keep what they showed before.
   */
  showPanel(from: CountryTreasureVo): void {
    const others = CountryTreasureManager.getInstance().getListFromCurrentVo(from.id);
    const [tid, count] = listParam(TRANSFER_PRICE);
    this.fromId = from.id;
    this.open();
    this.gChoice.setBtnList(others.map((other) => new ExtendBtnData(nameOf(other), other, 0xd68c17)));
    this.gChoice.extend = false;
    this.gTxtName.text = nameOf(from);
    // A price without an item id leaves the row of costs empty.
    this.gCosts.show(tid ? [{ tid, count }] : []);
    // Draws both sides at once, without waiting for the player to choose from the list.
    this.updateItems();
  }

  protected override registerGlobalEventHandler(): void {
    // The answer to an earlier upgrade can arrive while this panel is open, and would change the
    // values on both sides of the comparison.
    this.listen(EventName.COUNTRY_TREASURE_UPGRADE, this.updateItems);
    this.listen(EventName.COUNTRY_TREASURE_STEP_UP, this.updateItems);
  }

  /** The present records of both treasures: each change replaces them. */
  private get pair(): readonly [from: CountryTreasureVo, to: CountryTreasureVo] | null {
    const manager = CountryTreasureManager.getInstance();
    const from = manager.getCountryTreasureVo(this.fromId);
    // The list's entries carry the records from the time of opening, which may be out of date, so
    // only the id is used. Without a choice, 0 is looked up, which gives null as long as no
    // treasure has that id.
    const to = manager.getCountryTreasureVo(this.gChoice.page?.id ?? 0);
    return from && to && [from, to];
  }

  private updateItems(): void {
    const { pair } = this;
    if (!pair) return;
    const [from, to] = pair;
    this.gFrom.show(from, to);
    this.gTo.show(to, from);
  }

  private transfer(): void {
    const { pair } = this;
    if (!pair) return;
    const [from, to] = pair;
    // Comes before the price, so nobody pays for an exchange that changes nothing. One difference
    // is enough: level 10 and step 2 against level 10 and step 3 goes on.
    if (from.level === to.level && from.step === to.step) Message.say(TEXT_ALIKE);
    else if (this.gCosts.checkEnough()) {
      // The names follow the order of `pair`, the giving treasure first, and fill the question's
      // places in that order.
      const names = pair.map((treasure) => HtmlUtil.color(nameOf(treasure), NAME_COLOUR));
      // The ids are fixed before the question is asked, so a yes applies to the two treasures
      // named in it.
      const transfer = { fromId: from.id, toId: to.id };
      // The attempt sends a bus event rather than a command, and lasts until the server's message
      // about the exchange. That message, not the player's yes, is what the closing is tied to.
      AlertII.ask(LanguageUtil.getLanguage(TEXT_QUESTION, ...names), () =>
        this.closeAfter(
          attempt(EventName.REQUEST_COUNTRY_TREASURE_TRANSFER, transfer).until(M_COUNTRY_TREASURE_TRANSFER),
        ),
      );
    }
  }
}
