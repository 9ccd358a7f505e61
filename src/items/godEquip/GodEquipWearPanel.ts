/*
 * Lets the player choose a piece for each of a hero's slots. `showPanel` stores the hero and the
 * slot, then `updateView` redraws the suits and slots and passes on to `updateList`, which fills
 * the list from the slot and the three selectors. Tapping a slot, changing a selector or a change
 * in the hero's equipment leads back into one of these two methods. Both read `hero` and `slot`,
 * so neither may run before `showPanel` has set them.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { HeroManager } from '#hero/own/HeroManager';
import type { HeroVo } from '#hero/own/HeroVo';
import { HeroCommonHeadGrid } from '#ui/item/HeroCommonHeadGrid';
import { LumScroller } from '#ui/list/LumScroller';
import type { Label } from '#ui/text/Label';
import { BeautyTipsManager } from '#ui/tips/BeautyTipsManager';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { GodEquipType } from '../prop/subtypes';
import { WearOp } from './commands';
import { DropUpSelector, type Option } from './DropUpSelector';
import { GodEquipConst, Scope } from './GodEquipConst';
import { GodEquipManager } from './GodEquipManager';
import { GodEquipWearGrid } from './GodEquipWearGrid';
import { GodEquipWearItem } from './GodEquipWearItem';
import { suitText } from './suitText';
import { TEXT_SUIT } from './texts';

const TITLE = 422;
/** Texts in the order of `Scope`. */
const SCOPE_TEXTS = [994727, 994728, 994729];
const TEXT_ANY_STAR = 994730;
const TEXT_STAR = 994731;
const TEXT_ANY_SUIT = 994732;
const TEXT_EMPTY = 994738;
const LIST = { width: 552, height: 471 };
const WORN_ROW = 153;
const SLOT_PITCH = 132;

const { getLanguage } = LanguageUtil;

export class GodEquipWearPanel extends PopPanel {
  gImgBg: Image;
  gGroupHead: Group;
  gGroupSlots: Group;
  gGroupList: Group;
  gTxtSuits: Label;
  gScope: DropUpSelector;
  gStar: DropUpSelector;
  gSuit: DropUpSelector;
  gSlots: GodEquipWearGrid[];
  gList: LumScroller;
  private gHead: HeroCommonHeadGrid;
  private gWorn: GodEquipWearItem;
  private hero: HeroVo;
  private slot: number;

  constructor() {
    super('skins.godEquipWearPanel', Frame.DIALOG);
    this.setImgTitle(TITLE);
    this.gImgBg.loadByURL(UrlManager.getGodEquipImageURL('godWearBg'));
    this.gHead = this.gGroupHead.addChild(new HeroCommonHeadGrid());
    this.gHead.showName = false;
    this.gHead.showArmyType = false;
    // The worn piece has a row of its own above the scroller, so it stays in view while the list
    // scrolls.
    this.gWorn = this.gGroupList.addChild(new GodEquipWearItem(WearOp.TAKE_OFF));
    this.gList = this.gGroupList.addChild(new LumScroller(GodEquipWearItem, LIST.width, LIST.height, 0, 8));
    this.gSlots = Object.values(GodEquipType).map((slot, at) => {
      const grid = this.gGroupSlots.addChild(new GodEquipWearGrid(slot));
      grid.x = SLOT_PITCH * at;
      // Each grid keeps its slot from `GodEquipType`, and that value, not the position in the row,
      // is what `choose` and `updateView` work with.
      this.onTap(grid, () => this.choose(slot));
      return grid;
    });
    this.makeSelectors();
  }

  showPanel(heroId: number, slot = 1): void {
    // For an unknown hero the window doesn't open, and the hero and slot shown before stay as they
    // were.
    const hero = HeroManager.getInstance().getOneHeroInfoMsg(heroId);
    if (!hero) return;
    this.hero = hero;
    this.slot = slot;
    this.gHead.setData(heroId, hero.level, hero.quality, hero.star);
    this.open();
    this.updateView();
  }

  protected override registerGlobalEventHandler(): void {
    // Passes false to keep the scroll position, since the player may be far down the list when the
    // equipment changes.
    this.listenPerFrame(HeroManager.getInstance(), EventName.HERO_GOD_EQUIP_CHANGE, () => this.updateView(false));
  }

  private makeSelectors(): void {
    // The index in `SCOPE_TEXTS` serves as the option's value, so the order of the texts has to
    // match `Scope`.
    const scopes = SCOPE_TEXTS.map((id, scope): Option => [getLanguage(id), scope]);
    const stars = Array.from(
      { length: GodEquipConst.TOP_STAR },
      (_, at): Option => [getLanguage(TEXT_STAR, at + 1), at + 1],
    );
    const suits = GodEquipManager.getInstance()
      .getSuitNameList()
      .map(({ suitId, suitNameLangId }): Option => [getLanguage(suitNameLangId) + getLanguage(TEXT_SUIT), suitId]);
    this.gScope.setOptions(scopes, Scope.BAG);
    // Value 0 belongs to the entry for any star, so the real stars are numbered from 1. The suits'
    // selector below uses 0 in the same way, beside the suits' own ids.
    this.gStar.setOptions([[getLanguage(TEXT_ANY_STAR), 0], ...stars], 0);
    this.gSuit.setOptions([[getLanguage(TEXT_ANY_SUIT), 0], ...suits], 0);
    const selectors = [this.gScope, this.gStar, this.gSuit];
    // Listeners are added after the options are set, because `updateList` reads `hero`, which has
    // no value until `showPanel` runs.
    for (const selector of selectors) {
      selector.addEventListener(DropUpSelector.CHANGE, () => this.updateList(true));
      selector.addEventListener(DropUpSelector.OPEN, () => {
        // Opening one selector closes the other two, so their lists can't lie over each other.
        for (const other of selectors) other.isOpen = other === selector;
      });
    }
  }

  private choose(slot: number): void {
    // A tap on the slot already chosen must not throw the list back to its start.
    if (slot === this.slot) return;
    this.slot = slot;
    this.updateView();
  }

  /**
   * `fromStart` tells whether the list returns to its top: yes for a new hero or slot, no when
   * just the equipment has changed.
   */
  private updateView(fromStart = true): void {
    this.gTxtSuits.htmlText = suitText(this.hero);
    for (const grid of this.gSlots) grid.show(this.hero.getGodEquipProp(grid.slot), grid.slot === this.slot);
    this.updateList(fromStart);
  }

  private updateList(fromStart: boolean): void {
    const { gList, gWorn, slot } = this;
    const worn = this.hero.getGodEquipProp(slot);
    const [scope, star, suit] = [this.gScope, this.gStar, this.gSuit].map(({ value }) => value);
    // The worn piece is handed over along with the filters; it has its own row above the list.
    const pieces = GodEquipManager.getInstance().getGodEquipList(slot, scope, star, suit, worn);
    gWorn.visible = !!worn;
    // With nothing worn, the hidden row keeps its last piece, as `drawRow` can't work without one.
    if (worn) gWorn.data = worn;
    // The list gives up the room that the worn row takes. With a worn piece it starts at 153 and
    // is 471 - 153 = 318 high; without one it fills all 471.
    gList.y = worn ? WORN_ROW : 0;
    gList.height = LIST.height - gList.y;
    gList.updateData(pieces, fromStart);
    // The notice for an empty list also moves down, from 80 to 170, when the worn row is there.
    BeautyTipsManager.showIfNone(this.gGroupList, pieces.length, TEXT_EMPTY, 144, worn ? 170 : 80, 0.8);
  }
}
