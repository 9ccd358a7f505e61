import { MoneyId } from '#core/money/MoneyId';
import { MoneyUtil } from '#core/money/MoneyUtil';
import type { Image } from '#core/picture/Image';
import type { Group } from '#engine/layout/Group';
import { iconUrlOf } from '#items/prop/propOf';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/text/Label';
import type { MapAwardVo } from '../tile/MapCheckVo';

type Store = Pick<MapAwardVo, 'propId' | 'count'>;

const KINDS = [MoneyId.COPPER_COIN, MoneyId.WOOD, MoneyId.FOOD, MoneyId.STONES];

/** The row of one resource in another player's stores. */
class MapPlayerResItemView extends BaseContainer {
  gIcon: Image;
  gTxtName: Label;
  gTxtCount: Label;

  constructor() {
    super('skins.mapPlayerResItemView');
  }

  updateView({ propId, count }: Store): void {
    this.gIcon.loadByURL(iconUrlOf(propId));
    this.gTxtName.text = MoneyUtil.getMoneyNameById(propId);
    this.gTxtCount.text = MoneyUtil.formatMoney(count);
  }
}

/** Shows four rows in any case: the stores in the server's order, then the kinds of which there is nothing. */
export function showStores(place: Group, stores: readonly Store[]): void {
  const missing = KINDS.filter((kind) => stores.every(({ propId }) => propId !== kind));
  place.removeChildren();
  for (const store of [...stores, ...missing.map((propId) => ({ propId, count: 0 }))].slice(0, KINDS.length)) {
    place.addChild(new MapPlayerResItemView()).updateView(store);
  }
}
