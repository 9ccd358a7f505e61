/*
 * Fills the hero's equipment page: the slots, the total fight and a text on the suits. The
 * constructor fixes a type for each slot, and `updateView` then hands every slot the hero and his
 * piece. It runs again when the bag reports a change, since a new piece there can alter the slots'
 * marks. The three buttons just send events that open other windows.
 */
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import { HeroBaseTabView } from '#hero/info/HeroBaseTabView';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { Label } from '#ui/text/Label';
import { BagManager } from '../bag/BagManager';
import { GodEquipType } from '../prop/subtypes';
import { GodEquipManager } from './GodEquipManager';
import { HeroGodEquipGrid } from './HeroGodEquipGrid';
import { bonusText } from './SuitSkillView';
import { suitText } from './suitText';
import { TEXT_FIGHT } from './texts';

const PITCH = 144;

/** The hero's page of his four pieces of god equipment, and of the suits to which they belong. */
export class HeroGodEquipTabView extends HeroBaseTabView {
  gGroupSlots: Group;
  gTxtFight: Label;
  gTxtSuits: Label;
  gBtnAddAttr: SimpleButton;
  gBtnShowAll: SimpleButton;
  gBtnShop: SimpleButton;
  gSlots: HeroGodEquipGrid[];

  constructor() {
    super('skins.heroGodEquipTabView');
    // `Object.assign` goes through the `type` setter of the grid, which also loads the picture of
    // the empty slot.
    this.gSlots = Object.values(GodEquipType).map((type, at) =>
      Object.assign(this.gGroupSlots.addChild(new HeroGodEquipGrid()), { type, x: PITCH * at }),
    );
    this.onTap(this.gBtnAddAttr, () => this.appDispatcher(EventName.OPEN_GOD_EQUIP_ADD_ATTR_VIEW, this.gHeroVo.heroId));
    this.onTap(this.gBtnShowAll, () => this.appDispatcher(EventName.OPEN_GOD_EQUIP_SHOW_ALL_PANEL));
    this.onTap(this.gBtnShop, () => this.appDispatcher(EventName.OPEN_GOD_EQUIP_SHOP_PANEL));
  }

  protected override registerGlobalEventHandler(): void {
    this.listenPerFrame(BagManager.getInstance(), BagManager.UPDATE, this.updateView);
  }

  override updateView(heroId = -1): void {
    // Comes first, because everything below reads `gHeroVo`.
    super.updateView(heroId);
    const { gHeroVo: hero } = this;
    this.gSlots.forEach((slot, at) => {
      // The hero must be set before the piece: the `propVo` setter uses his id to decide on the
      // red mark.
      slot.heroId = hero.heroId;
      // Slots count from 1, so this relies on `GodEquipType` listing its values as 1, 2, 3, 4 in
      // that order.
      slot.propVo = hero.getGodEquipProp(at + 1);
    });
    this.gTxtFight.text = LanguageUtil.getLanguage(TEXT_FIGHT, hero.getHeroGodEquipFight());
    this.gTxtSuits.htmlText = suitText(hero, ({ suitId, star, count }) => {
      const bonuses = GodEquipManager.getInstance().getSuitConfigVo(suitId, star)?.attList ?? [];
      // Adds a bonus just where its count equals the suit's count exactly. For an entry with count
      // 4, the bonus for 4 is added here and the one for 2 is not.
      return bonuses.flatMap((bonus) => (bonus.count === count ? `　${bonusText(bonus)}` : [])).join('');
    });
  }
}
