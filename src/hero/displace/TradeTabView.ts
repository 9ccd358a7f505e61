/*
 * Draws a page with tabs for the camps, a list of heads, the chosen source and the result, and
 * leaves it to subclasses what can be a source and in which item the page is paid. Taps, tab
 * changes, activation and the events of the bag and the heroes lead to refresh. It asks the
 * subclass for the source and the entries, draws the list and the left head, and calls updateView
 * for the rest; showResult is there for the right head. The source isn't stored here, so a choice
 * counts once the source getter returns it.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import type { Group } from '#engine/layout/Group';
import { ease } from '#engine/time/ease';
import { stopTweens, tween } from '#engine/time/tween';
import { BagManager } from '#items/bag/BagManager';
import { sampleOf } from '#items/prop/propOf';
import { PopTabView } from '#ui/base/PopTabView';
import { LumScroller } from '#ui/list/LumScroller';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { GlobalTips } from '#ui/tips/GlobalTips';
import { CampTabs } from '../head/CampTabs';
import { HeroManager } from '../own/HeroManager';
import { isSamePick } from '../star/material/MaterialSlot';
import { HeroDisplaceHeadView } from './HeroDisplaceHeadView';
import type { HeadEntry } from './rules';

const BOB = { rise: 24, time: 1000 };

/**
 * The base of the pages for displacing and for transfers. The list is below; the chosen source is shown on the left,
 * and the result on the right.
 */
export abstract class TradeTabView extends PopTabView {
  gImgBg: Image;
  gGroupFloat: Group;
  gGroupLeft: Group;
  gGroupRight: Group;
  gImgExclamation: Image;
  gImgQuestion: Image;
  gGroupTabs: Group;
  gTxtEmpty: Label;
  /** The amount that the player has of the item in which the page is paid. */
  gGroupPurse: Group;
  gImgPurse: Image;
  gTxtPurse: Label;
  gImgPrice: Image;
  gTxtPrice: Label;
  protected gLeft: HeroDisplaceHeadView;
  protected gRight: HeroDisplaceHeadView;
  private gTabs: CampTabs;
  private gList: LumScroller;

  protected abstract get source(): HeadEntry | null;
  protected abstract get priceTid(): number;
  protected abstract sourcesOf(camp: number): HeadEntry[];
  /** Makes an entry the source, or returns why that isn't possible. */
  protected abstract choose(entry: HeadEntry): string | null;
  /** Draws everything except for the list and the source. */
  protected abstract updateView(): void;

  protected override configUI(): void {
    const addHead = (holder: Group) => {
      const head = holder.addChild(new HeroDisplaceHeadView());
      head.showTeam = false;
      return head;
    };
    this.gLeft = addHead(this.gGroupLeft);
    this.gRight = addHead(this.gGroupRight);
    this.gTabs = this.gGroupTabs.addChild(new CampTabs(620));
    this.gTabs.addEventListener(CampTabs.TAB_CHANGE, () => this.showCamp());
    // The height is left at 0 because the top and bottom anchors set it.
    this.gList = this.addChild(new LumScroller(HeroDisplaceHeadView, 624, 0));
    this.gList.anchors = { left: 8, top: 700, bottom: 123 };
    this.gList.setOrientation('rows', 4);
    this.gList.addEventListener(LumScroller.ITEM_SELECTED, ({ data }) => this.onHeadTap(data as number));
    this.onTap(this.gGroupPurse, () => GlobalTips.getInstance().showGoodsTipsById(this.priceTid));
  }

  override active(): void {
    super.active();
    const { iconUrl } = sampleOf(this.priceTid);
    for (const icon of [this.gImgPurse, this.gImgPrice]) icon.loadByURL(iconUrl);
    this.refresh();
    // deActive can stop the tween at a height between -24 and 0, so the group is put back before a
    // new loop starts.
    this.gGroupFloat.y = 0;
    // One round is two legs of 1000, up by 24 and back to 0, so it ends where the next one begins.
    tween(this.gGroupFloat, { loop: true })
      .to({ y: -BOB.rise }, BOB.time, ease.quad.inOut)
      .to({ y: 0 }, BOB.time, ease.quad.inOut);
  }

  override deActive(): void {
    super.deActive();
    // The loop has no end of its own and would go on while the page is hidden.
    stopTweens(this.gGroupFloat);
  }

  protected override registerGlobalEventHandler(): void {
    this.listenPerFrame(BagManager.getInstance(), BagManager.UPDATE, this.refresh);
    for (const type of [EventName.HERO_MSG_VO_UPDATE, EventName.DELETE_HERO]) {
      this.listenPerFrame(HeroManager.getInstance(), type, this.refresh);
    }
  }

  protected refresh(): void {
    const { source } = this;
    const entries = this.sourcesOf(this.gTabs.index);
    this.gList.updateData(entries);
    // findIndex gives -1 too if the source belongs to a camp that isn't shown, and then no head is
    // marked.
    this.gList.selectedIndex = source ? entries.findIndex((entry) => isSamePick(entry, source)) : -1;
    this.gTxtEmpty.visible = !entries.length;
    this.gImgExclamation.visible = !source;
    this.gLeft.visible = source !== null;
    if (source) this.gLeft.data = source;
    this.updateView();
  }

  /** Shows the result; `heroId` is 0 while it isn't known. */
  protected showResult(heroId: number, quality: number): void {
    const { source, gRight } = this;
    // With a source but no known result, the question mark is shown instead of the right head;
    // without a source, both are hidden.
    this.gImgQuestion.visible = source !== null && !heroId;
    gRight.visible = source !== null && heroId > 0;
    if (!source || !heroId) return;
    gRight.data = source;
    gRight.toHeroId = heroId;
    gRight.quality = quality;
  }

  private showCamp(): void {
    // Otherwise updateData would meet the entries of the former camp and treat the new ones as a
    // change of them.
    this.gList.dataProvider = [];
    this.refresh();
  }

  private onHeadTap(at: number): void {
    const entry = this.gList.dataProvider[at] as HeadEntry;
    // A tap on the present source isn't a new choice, so choose isn't called; the refresh below
    // still marks the head in the list.
    const objection = this.source && isSamePick(entry, this.source) ? null : this.choose(entry);
    if (objection) Message.show(objection);
    this.refresh();
  }
}
