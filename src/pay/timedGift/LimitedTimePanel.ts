/*
 * Shows the running gifts as a strip of icons, together with a page for the chosen one. Each
 * update takes the list from the manager anew, looks for the chosen gift in it and hands both to
 * `touchIcon`, which redraws the strip and fills the page. A tap on an icon goes through the same
 * method, with the gifts that the strip already holds. Pages are made on first use, one for each
 * gift type, and kept for later.
 */
import { EntryIcon } from '#activity/shared/EntryIcon';
import { EntryStrip } from '#activity/shared/EntryStrip';
import { EventName } from '#core/bus/EventName';
import { SystemIconID } from '#core/const/SystemIconID';
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import type { Point } from '#engine/display/DisplayObject';
import type { Group } from '#engine/layout/Group';
import { MainUIController } from '#maincity/hud/MainUIController';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { GIFT_PAGES } from './giftPages';
import type { LimitedTimeBaseView } from './LimitedTimeBaseView';
import { LimitedTimeGiftManager } from './LimitedTimeGiftManager';
import { type GiftType, isSameGift, LimitedTimeGiftType, type LimitedTimeGiftVo } from './LimitedTimeGiftVo';

const TITLE = 270;
const PAGE_Y = 208;
const ICONS = {
  [LimitedTimeGiftType.LEVELTYPE]: UrlManager.getLevelLimitedGiftIcon,
  [LimitedTimeGiftType.HEROTYPE]: UrlManager.getHeroLimitedGiftIcon,
  [LimitedTimeGiftType.MAINCITYTYPE]: UrlManager.getMainCityLimitedGiftIcon,
} as const;

class LimitedTimeIconView extends EntryIcon<LimitedTimeGiftVo> {
  protected pictureOf({ type, num }: LimitedTimeGiftVo): string {
    return ICONS[type](num);
  }
}

/** The window with all gifts that can be bought now, and the page of the chosen one. */
export class LimitedTimePanel extends PopPanel {
  gPageHolder: Group;
  gStripHolder: Group;
  gImgDecoration: Image;
  private readonly gStrip: EntryStrip<LimitedTimeGiftVo>;
  private readonly gPages: Map<GiftType, LimitedTimeBaseView>;
  private gSelected?: LimitedTimeGiftVo;

  constructor() {
    super('skins.ActivityWindow', Frame.MAIN);
    this.gPages = new Map();
    this.gStrip = this.gStripHolder.addChild(
      new EntryStrip(LimitedTimeIconView, (gift: LimitedTimeGiftVo) => this.touchIcon(gift)),
    );
    this.gPageHolder.anchors = { ...this.gPageHolder.anchors, top: PAGE_Y };
    this.gImgDecoration.source = 'activity_json.activity_lanterns_png';
    this.setImgTitle(TITLE);
  }

  /** Opens the window on this gift, or on the first one. */
  override open(gift?: LimitedTimeGiftVo): void {
    // Set before `super.open()`, so that the choice is in place by the time `active` reads it.
    this.gSelected = gift;
    super.open();
  }

  override active(): void {
    super.active();
    this.listen(EventName.LIMITED_TIME_UPDATE, this.updateIconView);
    // The event tells only of later changes, so the first fill is done here, before `reveal` needs
    // the icons.
    this.updateIconView();
    this.gStrip.reveal();
  }

  override deActive(): void {
    super.deActive();
    // The page objects stay in `gPages`. As they have no parent now, the next `touchIcon` adds the
    // right one again.
    this.gPageHolder.removeChildren();
  }

  override getCloseTargetPos(): Point | null {
    return MainUIController.getInstance().getSceneIconPos(SystemIconID.LIMITED_TIME_GIFT);
  }

  /** Keeps the selected gift as long as it can be bought. */
  private updateIconView(): void {
    const { gSelected } = this;
    const gifts = LimitedTimeGiftManager.getInstance().getAllData();
    // Compares type and number, not objects, as a new list may hold new objects for the same
    // gifts. If the chosen gift has gone, the first one takes its place.
    const gift = gifts.find((one) => gSelected && isSameGift(one, gSelected)) ?? gifts[0];
    if (gift) this.touchIcon(gift, gifts);
    else this.close();
  }

  private touchIcon(gift: LimitedTimeGiftVo, gifts = this.gStrip.tabs.map(({ entry }) => entry)): void {
    const page = this.gPages.get(gift.type) ?? new GIFT_PAGES[gift.type]();
    this.gSelected = gift;
    this.gPages.set(gift.type, page);
    this.gStrip.show(gifts.map((entry) => ({ entry, isSelected: isSameGift(entry, gift), hasDot: false })));
    // A page with a parent is the one on show, so going from one level gift to another only
    // refills it.
    if (!page.parent) {
      this.gPageHolder.removeChildren();
      page.anchors = { top: 0, bottom: 0 };
      this.gPageHolder.addChild(page);
    }
    page.setLimitVo(gift);
  }
}
