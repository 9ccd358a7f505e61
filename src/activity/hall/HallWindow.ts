import { WebInterfaceUtil } from '#boot/host/WebInterfaceUtil';
import { EventName } from '#core/bus/EventName';
import type { LumEvent } from '#core/bus/LumEvent';
import { CampaignType } from '#core/const/CampaignType';
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import type { Point } from '#engine/display/DisplayObject';
import type { Group } from '#engine/layout/Group';
import { MainUIController } from '#maincity/hud/MainUIController';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { EntryIcon } from '../shared/EntryIcon';
import { EntryStrip } from '../shared/EntryStrip';
import { CampaignHallManager, WINDOW_ICONS } from './CampaignHallManager';
import type { CampaignHallVo } from './CampaignHallVo';
import { type HallPage, hallPageOf } from './hallPages';

const manager = () => CampaignHallManager.getInstance();

/** What differs between the halls. */
interface Hall {
  readonly type: number;
  readonly title: number;
  readonly decoration: string;
  /** The field by which this hall identifies its entries. */
  readonly key: 'id' | 'skinType';
  /** The keys of the entries to hide where the platform forbids payments. */
  readonly paid: readonly number[];
  /** True if the window stays on the daily payment's page when its red dot goes out. */
  readonly holdsDayPay?: boolean;
}

class CampaignHallIconNew extends EntryIcon<CampaignHallVo> {
  protected pictureOf({ skinType }: CampaignHallVo): string {
    return UrlManager.getCampaignHallIcon(skinType);
  }
}

/** The window of a hall: a strip of entries, and the page of the chosen entry below it. */
export class HallWindow extends PopPanel {
  gPageHolder: Group;
  gStripHolder: Group;
  gImgDecoration: Image;
  /** By `skinType`. Only the visible page is on the stage. */
  protected readonly gPages: Map<number, HallPage>;
  private readonly gHall: Hall;
  private readonly gStrip: EntryStrip<CampaignHallVo>;
  private gEntries: CampaignHallVo[];
  private gSelectedKey: number;
  /** The entry that the opener asked for. It is kept until the server's list arrives. */
  private gWanted: number;
  private gPage?: HallPage;

  constructor(hall: Hall) {
    super('skins.ActivityWindow', Frame.MAIN);
    this.gHall = hall;
    this.gPages = new Map();
    this.gEntries = [];
    this.gSelectedKey = 0;
    this.gWanted = 0;
    this.gStrip = this.gStripHolder.addChild(
      new EntryStrip(CampaignHallIconNew, (vo: CampaignHallVo) => this.choose(vo)),
    );
    this.gImgDecoration.source = hall.decoration;
    // The window is never thrown away, so that it opens again on the page where the player left it.
    this.delayGCTime = Number.POSITIVE_INFINITY;
    this.setImgTitle(hall.title);
  }

  showTabView(wanted = 0): void {
    const wasOpen = this.isPop;
    this.gWanted = wanted;
    manager().gIsDelay = !wasOpen;
    this.open();
    if (wasOpen) this.onListChanged();
  }

  override active(): void {
    super.active();
    this.listen(manager(), EventName.UPDATE_CAMPAIGNHALL_INFO, this.onListChanged);
    this.listen(manager(), EventName.CAMPAIGNHALL_RED_TIP, this.showStrip);
    this.listen(EventName.REFRESH_CAMPAIGNHALL_SELECT_TAB, this.moveOn);
    this.refill();
    this.appDispatcher(EventName.GET_CAMPAIGNHALL_INFO);
  }

  override deActive(): void {
    super.deActive();
    this.gEntries = [];
    this.gStrip.show([]);
    this.dropPage();
  }

  /** A page closes the hall when its time is over. Dialogs that lie on the hall then close too. */
  override close(): void {
    if (this.isPop) PopPanelManager.closeDialogsOn(this);
    super.close();
  }

  override getCloseTargetPos(): Point | null {
    return MainUIController.getInstance().getSceneIconPos(WINDOW_ICONS.get(this.gHall.type) ?? 0);
  }

  protected findWanted(entries: readonly CampaignHallVo[], wanted: number): CampaignHallVo | undefined {
    return entries.find((entry) => entry[this.gHall.key] === wanted);
  }

  protected hasDot(entry: CampaignHallVo): boolean {
    return isWaiting(entry);
  }

  /** Called when the player taps an entry. */
  protected choose(entry: CampaignHallVo): void {
    this.gWanted = 0;
    this.select(entry);
  }

  private onListChanged(): void {
    this.refill();
    this.gWanted = 0;
  }

  /** Shows the next page with a red dot, when the visible page has nothing left to claim. */
  private moveOn({ data }: LumEvent<number>): void {
    const shown = this.gEntries.find((entry) => entry[this.gHall.key] === this.gSelectedKey);
    if (shown?.skinType === data) this.refill(true);
  }

  /**
   * Keeps the visible page as long as it is listed. Its buttons cost money, and another page would put other buttons
   * under the player's finger.
   */
  private refill(movesOn = false): void {
    const { type, key, paid, holdsDayPay } = this.gHall;
    const hidden = WebInterfaceUtil.isShieldRecharge() ? paid : [];
    const entries = manager()
      .getCampaignHallVoArr(type)
      .filter((entry) => entry.isInHall && !hidden.includes(entry[key]));
    if (!entries.length) {
      // All activities have ended. The window closes, so that the player can't pay for an ended one.
      if (this.gPage) this.close();
      return;
    }
    const placeBefore = this.selectedPlace;
    this.gEntries = entries;
    const last = entries.find((entry) => entry[key] === this.gSelectedKey);
    if (this.gPage && !last) PopPanelManager.closeDialogsOn(this);
    const isHeld = (this.gPage && !movesOn) || (holdsDayPay && this.gSelectedKey === CampaignType.DAYPAY);
    const held = isHeld ? last : undefined;
    this.select(this.findWanted(entries, this.gWanted) ?? held ?? entries.find(isWaiting) ?? last ?? entries[0]);
    // The chosen entry moves when entries before it appear or disappear. Otherwise the strip stays where the player has
    // scrolled it.
    if (this.selectedPlace !== placeBefore) this.gStrip.reveal();
  }

  private get selectedPlace(): number {
    return this.gEntries.findIndex((entry) => entry[this.gHall.key] === this.gSelectedKey);
  }

  private select(entry: CampaignHallVo): void {
    const isOther = entry[this.gHall.key] !== this.gSelectedKey || !this.gPage;
    this.gSelectedKey = entry[this.gHall.key];
    this.showStrip();
    if (isOther) {
      this.gStrip.reveal();
      this.showPage(entry);
    } else if (this.gPage) this.gPage.HallVo = entry;
    manager().gIsDelay = false;
  }

  private showStrip(): void {
    const isSelected = (entry: CampaignHallVo) => entry[this.gHall.key] === this.gSelectedKey;
    this.gStrip.show(
      this.gEntries.map((entry) => ({ entry, isSelected: isSelected(entry), hasDot: this.hasDot(entry) })),
    );
  }

  private showPage(entry: CampaignHallVo): void {
    this.dropPage();
    const kind = hallPageOf(entry.skinType);
    if (!kind) return;
    const page = this.gPages.get(entry.skinType) ?? new kind.contentClass();
    this.gPages.set(entry.skinType, page);
    // Set before `addChild`: a page may clear its red dot as it appears, and then the window looks at `gPage`.
    this.gPage = page;
    page.HallVo = entry;
    page.anchors = { top: 0, bottom: 0 };
    this.gPageHolder.addChild(page);
  }

  private dropPage(): void {
    this.gPage?.removeFromParent();
    this.gPage = undefined;
  }
}

const isWaiting = ({ skinType }: CampaignHallVo): boolean => !!manager().getHadllIconRedVo(skinType);
