import { EventName } from '#core/bus/EventName';
import { PropShopType } from '#core/const/PropShopType';
import { PropShopList } from '#pay/shop/PropShopList';
import { ShopPage } from '#pay/shop/ShopPage';
import { Frame } from '#ui/window/Frame';
import { PopTabPanel } from '#ui/window/PopTabPanel';
import { GodEquipManager } from './GodEquipManager';

const TITLE = 13;

const suits = () => GodEquipManager.getInstance().getShopSuitNameList();

/** A shop page with the pieces of one suit, or with the materials, which belong to no suit. */
class GodEquipShopTabView extends ShopPage {
  private gList?: PropShopList;

  override show(): void {
    super.show(PropShopType.GOD_EQUIP_SHOP);
  }

  override active(): void {
    super.active();
    this.gList ??= new PropShopList(this.page, this.gGroupGoods.height, ({ propId }) =>
      [0, suits()[this.tabIndex].suitId].includes(GodEquipManager.getInstance().getSuitStarByItemId(propId).suitId),
    );
    this.gGroupGoods.addChild(this.gList);
  }

  /** Removes the list, which is made anew whenever the page is shown. */
  override deActive(): void {
    super.deActive();
    this.gList?.removeFromParent();
  }

  /** Does nothing: these goods never change, and the page has no refresh button. */
  protected refresh(): void {}
}

export class GodEquipShopPanel extends PopTabPanel {
  constructor() {
    super('', Frame.MAIN_RISING);
    this.setImgTitle(TITLE);
  }

  protected override initClasss(): void {
    this.gClass = suits().map(() => GodEquipShopTabView);
  }

  protected override initTabDatas(): void {
    this.makeTabs(suits().map(({ suitNameLangId }) => suitNameLangId));
  }

  protected override registerGlobalEventHandler(): void {
    this.listen(EventName.GET_WAY_TURN, this.close);
  }
}
