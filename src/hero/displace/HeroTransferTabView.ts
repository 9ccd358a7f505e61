/*
 * Shows the chosen source and target of a transfer with its price, and sends the request once the
 * player has confirmed. The base class draws the list and the source's head from what the members
 * here return, and updateView draws the rest. Source, target and picks live in
 * HeroDisplaceManager, which this page shares with the window for choosing a target. The page
 * keeps no copy of them: the events that it listens to lead to refresh, which reads them again.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { param } from '#core/config/param';
import { MoneyUtil } from '#core/money/MoneyUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { BagManager } from '#items/bag/BagManager';
import { tellShortage } from '#items/shortage/tellShortage';
import { AlertII } from '#ui/alert/AlertII';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropGrid } from '#ui/item/PropGrid';
import { Message } from '#ui/message/Message';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { HeroManager } from '../own/HeroManager';
import { dutyOf } from '../star/material/MaterialSlot';
import { copiesText } from './copiesText';
import { HeroDisplaceManager, qualityOfEntry } from './HeroDisplaceManager';
import { DisplaceParam, type HeadEntry, SourceType } from './rules';
import { TradeTabView } from './TradeTabView';
import { TEXT_TOO_FEW_COPIES } from './texts';

const TEXT_NO_SOURCE = 7612106;
const TEXT_COST = 14123;
const TEXT_NO_TARGET = 14124;
const TEXT_CONFIRM = 14125;

const { getLanguage } = LanguageUtil;
const manager = () => HeroDisplaceManager.getInstance();

/** The page that transfers a hero's quality, stars and level to another. */
export class HeroTransferTabView extends TradeTabView {
  gTxtHint: Label;
  gGroupTransfer: Group;
  gGroupMaterial: Group;
  gImgEmpty: Image;
  gGrid: PropGrid;
  gTxtCopies: Label;
  gBtnTransfer: SimpleButton;

  constructor() {
    super('skins.heroTransferTabView');
    this.gGrid.isShowSoul = false;
    this.gImgBg.loadByURL(UrlManager.getHeroTransferBg());
    this.onTap(this.gGroupMaterial, this.pickTarget);
    this.onTap(this.gBtnTransfer, this.transfer);
  }

  protected override registerGlobalEventHandler(): void {
    // The base listens for changes of the bag and of the heroes; without this call, the purse
    // would go stale when the bag changes.
    super.registerGlobalEventHandler();
    for (const type of [
      EventName.HERO_TRANSFER_UPDATE,
      EventName.HERO_TRANSFER_COST_SOUL_UPDATE,
      EventName.HERO_TRANSFER_SUCC_RETURN,
    ]) {
      this.listenPerFrame(type, this.refresh);
    }
  }

  protected override refresh(): void {
    // This must come first: the base reads the source right afterwards, and would still draw a
    // hero who was consumed elsewhere.
    manager().forgetWhatIsGone();
    super.refresh();
  }

  protected get source(): HeadEntry | null {
    const id = manager().transferFromId;
    // The manager has 0 while no hero is chosen.
    return id ? { type: SourceType.HERO, id } : null;
  }

  protected get priceTid(): number {
    return param(DisplaceParam.TRANSFER_ITEM);
  }

  protected sourcesOf(camp: number): HeadEntry[] {
    return manager().getTransferShowListByCamp(camp);
  }

  /**
   * A text from dutyOf stops the choice and goes back to onHeadTap, which shows it; otherwise the
   * hero becomes the source.
   */
  protected choose({ id }: HeadEntry): string | null {
    const duty = dutyOf(id);
    if (!duty) manager().chooseTransferSource(id);
    return duty;
  }

  protected updateView(): void {
    const { source, stock } = this;
    const { transferToId, transferCost } = manager();
    const heroes = HeroManager.getInstance();
    const target = heroes.getOneHeroInfoMsg(transferToId);
    // The result is the target with the source's quality, while the grid further down shows him
    // with the quality that he has now.
    this.showResult(transferToId, source ? qualityOfEntry(source) : 0);
    this.gTxtHint.visible = !source;
    this.gGroupTransfer.visible = source !== null;
    this.gImgEmpty.visible = !target;
    this.gGrid.visible = target !== null;
    if (target) this.gGrid.setData(heroes.getSoulPropTid(target.heroId, target.quality));
    this.gTxtCopies.htmlText = source ? copiesText() : '';
    this.gTxtPurse.text = `${stock}`;
    // The price is red if the stock is too small: with a cost of 3, a stock of 2 makes it red and
    // a stock of 3 leaves it white. The same comparison stops the transfer.
    this.gTxtPrice.htmlText = getLanguage(
      TEXT_COST,
      HtmlUtil.color(transferCost, stock < transferCost ? ColorUtil.RED_STR : '#ffffff'),
    );
  }

  private get stock(): number {
    return BagManager.getInstance().getPropCountByTid(this.priceTid);
  }

  private pickTarget(): void {
    const { transferFromId } = manager();
    if (transferFromId) this.appDispatcher(EventName.OPEN_HERO_TRANSFER_SELECT_PANEL, transferFromId);
    else Message.say(TEXT_NO_SOURCE);
  }

  /**
   * Checks the target, then the stock, then the copies, and tells just the first thing that is
   * lacking. More copies than needed are accepted, fewer aren't.
   */
  private transfer(): void {
    const { transferFromId: fromId, transferToId: toHeroId, transferCost: count } = manager();
    const tid = this.priceTid;
    if (!toHeroId) Message.say(TEXT_NO_TARGET);
    else if (this.stock < count) tellShortage({ tid, count }, { name: MoneyUtil.getMoneyNameById(tid) });
    else if (manager().getSelectSoulListCount() < manager().getCountFromHeroId(fromId)) {
      Message.say(TEXT_TOO_FEW_COPIES);
    } else {
      // Both ids are taken before the question appears, so a new choice made while it is open
      // doesn't change them in this request.
      const request = { fromId, toHeroId, itemIdList: manager().getSelectSoulList() };
      AlertII.ask(getLanguage(TEXT_CONFIRM), () => this.appDispatcher(EventName.REQUEST_HERO_TRANSFER, request));
    }
  }
}
