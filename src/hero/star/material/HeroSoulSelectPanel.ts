/*
 * Lists the candidates for one `MaterialSlot` and lets the player toggle them. A tap changes the
 * slot at once, so there is nothing to confirm and `gBtnOk` merely closes the window. Taps, the
 * button that fills the slot and updates of the bag all end in `showOutcome`, which reads the
 * marks and the count back from the slot. `gEntries` links the list's indices to the entries, so
 * it must change together with the list's data.
 */
import { listParam } from '#core/config/param';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import { single } from '#engine/base/single';
import type { EngineEvent } from '#engine/events/EngineEvent';
import { BagManager } from '#items/bag/BagManager';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { LumScroller } from '#ui/list/LumScroller';
import { Message } from '#ui/message/Message';
import { GetWayPanel } from '#ui/reward/GetWayPanel';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { type MaterialPick, MaterialType } from '../../config/materials';
import { HeroManager } from '../../own/HeroManager';
import { HeroParam } from '../../own/HeroParam';
import { GET_MORE, HeroSoulSelectItem } from './HeroSoulSelectItem';
import { MaterialSlot } from './MaterialSlot';
import { fillOfSlot, nameOfMaterial } from './slotTexts';

const TEXT_NEEDED = 14048;
const TEXT_CONSUMED = 14049;
const TEXT_HEROES_ONLY = 14069;
const TEXT_COUNT = 14025;
const TITLE = 259;

/** The window in which the player picks cards and heroes for one slot of an upgrade. */
export class HeroSoulSelectPanel extends PopPanel {
  gImgBg: Image;
  gTxtNeeded: Label;
  gTxtTips: Label;
  gTxtCount: Label;
  gBtnOneKey: SimpleButton;
  gBtnOk: SimpleButton;
  private gList: LumScroller;
  private gSlot: MaterialSlot;
  /**
   * The entries in the order of the list, since a tap reports an index.
   */
  private gEntries: readonly MaterialPick[] = [];

  constructor() {
    super('skins.heroSoulSelectPanel', Frame.DIALOG_NO_STRIP);
    this.setSubImgTitle(TITLE);
  }

  static getInstance(): HeroSoulSelectPanel {
    return single(HeroSoulSelectPanel);
  }

  /**
   * A subclass can override this to draw the entries with another cell; `configUI` reads it once
   * to build the list.
   */
  protected get Cell(): typeof HeroSoulSelectItem {
    return HeroSoulSelectItem;
  }

  protected override configUI(): void {
    this.gImgBg.loadByURL(UrlManager.getFightLogBgUrl('fightLogBoBg'));
    this.gList = this.addChild(new LumScroller(this.Cell, 502, 353));
    this.gList.position.set(43, 120);
    this.gList.setOrientation('rows', 4);
    // A slot may need several materials, so several cells can be marked at a time.
    this.gList.allowMultipleSelection = true;
    this.gList.addEventListener(LumScroller.ITEM_SELECTED, this.onCellTap, this);
    this.onTap(this.gBtnOneKey, () => this.showOutcome(this.gSlot.fill()));
    this.onTap(this.gBtnOk, this.close);
  }

  show(heroId: number, type: number, index: number, effect: readonly number[]): void {
    this.showSlot(new MaterialSlot(heroId, index, { type, effect }));
  }

  showSlot(slot: MaterialSlot): void {
    // The window stays closed while choosing isn't allowed, for example while a requested step
    // waits for the server's answer.
    if (!HeroManager.getInstance().materials.mayChoose()) return;
    const { type, effect } = slot.material;
    // Set before `showEntries`, which takes the candidates, the marks and the count from this
    // slot.
    this.gSlot = slot;
    this.gTxtNeeded.htmlText = LanguageUtil.getLanguage(TEXT_NEEDED) + nameOfMaterial({ type, effect });
    this.gTxtTips.textId = type === MaterialType.STAR ? TEXT_HEROES_ONLY : TEXT_CONSUMED;
    this.open();
    this.showEntries();
  }

  /** The player can open other windows from here and get more materials, so the list follows the bag. */
  protected override registerGlobalEventHandler(): void {
    this.listenPerFrame(BagManager.getInstance(), BagManager.UPDATE, this.showEntries);
  }

  private showEntries(): void {
    this.gEntries = [...this.gSlot.candidates, GET_MORE];
    this.gList.updateData(this.gEntries);
    this.showOutcome();
  }

  private onCellTap({ data: at }: EngineEvent): void {
    const entry: MaterialPick | undefined = this.gEntries[at as number];
    // Comparing by identity works because `showEntries` puts this very constant into the list.
    if (entry === GET_MORE) {
      GetWayPanel.show(listParam(HeroParam.MATERIAL_WAYS));
    }
    // Also called with null for `GET_MORE` and for an index without an entry: the list has already
    // marked the tapped cell, and this takes the mark away again.
    this.showOutcome(entry && entry !== GET_MORE ? this.gSlot.toggle(entry) : null);
  }

  /** The list has marked the tapped entry. Here the marks are set to what the slot really holds. */
  private showOutcome(objection: string | null = null): void {
    // An objection can be an empty text. Then no message appears, but the refused entry still
    // loses its mark below.
    if (objection) Message.show(objection);
    // An entry that isn't picked gives an empty array, which `flatMap` drops. If the first and
    // third of four entries are picked, the result is [0, 2].
    this.gList.selectedIndices = this.gEntries.flatMap((entry, at) => (this.gSlot.has(entry) ? at : []));
    this.gTxtCount.htmlText = LanguageUtil.getLanguage(TEXT_COUNT, fillOfSlot(this.gSlot));
  }
}
