/*
 * Offers the souls for one slot of one hero, with the worn soul in a row above the list. `show`
 * has to run before the list is filled, as it stores `place`, which is copied into each offer. It
 * then opens the first tab, and `setIndex` fills the list. Bag updates refill it, and the panel
 * closes when the slot gets another soul.
 */
import { EventName } from '#core/bus/EventName';
import { PropType } from '#core/const/PropType';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import { HeroManager } from '#hero/own/HeroManager';
import { LumScroller } from '#ui/list/LumScroller';
import { BeautyTipsManager } from '#ui/tips/BeautyTipsManager';
import { Frame } from '#ui/window/Frame';
import { PopTabPanel } from '#ui/window/PopTabPanel';
import { TabData } from '#ui/window/TabData';
import { BagManager } from '../bag/BagManager';
import type { PropVo } from '../prop/PropVo';
import { DragonSoulWearItemView, type SoulOffer } from './DragonSoulWearItemView';

const TITLE = 357;
const TAB_TEXTS = [31005, 44038];
const TEXT_EMPTY = 7614501;
const WITH_WORN = 1;
const LIST = { top: 126, belowWorn: 306, bottom: 896 };

/**
 * Higher fight comes first, then higher colour, then souls that nobody wears. The id settles what
 * is left, so equal souls keep the same order at each refill.
 */
const bestFirst = (a: PropVo, b: PropVo) =>
  b.fight - a.fight || b.color - a.color || Number(a.isOnBody) - Number(b.isOnBody) || a.id - b.id;

export class DragonSoulWearPanel extends PopTabPanel {
  gGroupWorn: Group;
  gList: LumScroller;
  private gWorn: DragonSoulWearItemView;
  private place: Omit<SoulOffer, 'soul'>;

  constructor() {
    super('skins.dragonSoulWearPanel', Frame.DIALOG_NO_STRIP);
    this.setImgTitle(TITLE);
    this.gWorn = this.gGroupWorn.addChild(new DragonSoulWearItemView());
    this.gWorn.y = 38;
    this.gWorn.gImgBg.source = 'godEquip_json.wearItemBg_png';
    this.gList = this.addChild(new LumScroller(DragonSoulWearItemView, 552, LIST.bottom - LIST.top, 0, 11));
  }

  show(pos: number, heroId: number, worn: PropVo | null): void {
    this.place = { pos, heroId, worn };
    this.gGroupWorn.visible = !!worn;
    // The same object is passed as `soul` and `worn`, by which the row knows that it should offer
    // to take the soul off.
    if (worn) this.gWorn.data = { ...this.place, soul: worn };
    this.gList.position.set(18, worn ? LIST.belowWorn : LIST.top);
    // The list ends at 896 in both cases, so it is 590 high below a worn soul and 770 without one.
    this.gList.height = LIST.bottom - this.gList.y;
    this.showPanel(0);
  }

  override setIndex(index: number, data: unknown = null, force = false, jump = false): void {
    if (index === this.gCurIndex && !force) return;
    super.setIndex(index, data, force, jump);
    // Runs after the base class has changed the tab, since `showOffers` reads `gCurIndex`.
    this.showOffers(true);
  }

  private showOffers(fromStart: boolean): void {
    const inBag = BagManager.getInstance().getPropListByType(PropType.DRAGON_SOUL);
    const onOthers =
      this.gCurIndex === WITH_WORN ? HeroManager.getInstance().getHeroAllDragonSoul(this.place.worn) : [];
    // `place` gives each offer the same target slot and worn soul. The spread also makes a new
    // array, so sorting doesn't disturb the bag's list.
    const offers = [...inBag, ...onOthers].sort(bestFirst).map((soul) => ({ ...this.place, soul }));
    // A change of tab starts at the top, while a bag update passes false.
    this.gList.updateData(offers, fromStart);
    BeautyTipsManager.showIfNone(this, offers.length, TEXT_EMPTY, 129, 360);
  }

  protected override initClasss(): void {
    this.gClass = [];
  }

  protected override initTabDatas(): void {
    this.gTabDatas = TAB_TEXTS.map((id) => new TabData(193, LanguageUtil.getLanguage(id)));
    this.setTabBtnFormat(106, 1, 582, 58);
  }

  protected override registerGlobalEventHandler(): void {
    this.listen(HeroManager.getInstance(), EventName.HERO_MSG_VO_UPDATE, () => {
      const { heroId, pos, worn } = this.place;
      // Ids are compared, and an empty slot gives undefined on both sides, so the panel stays open
      // while nothing has changed. A successful change ends here too, which closes the panel.
      if (HeroManager.getInstance().getHeroDragonSoul(heroId, pos)?.id !== worn?.id) this.close();
    });
    this.listenPerFrame(BagManager.getInstance(), BagManager.UPDATE, () => this.showOffers(false));
  }
}
