/*
 * Draws costs side by side, each as an icon with its amount, and converts map awards into such
 * costs. `show` rebuilds the whole line from its argument, so one instance can serve changing
 * prices.
 */
import { ColorUtil } from '#core/color/ColorUtil';
import { Image } from '#core/picture/Image';
import type { Group } from '#engine/layout/Group';
import { iconUrlOf } from '#items/prop/propOf';
import { BaseContainer } from '#ui/base/BaseContainer';
import { type Cost, shortFor } from '#ui/cost/price';
import { Label } from '#ui/text/Label';
import type { MapAwardVo } from '#warmap/tile/MapCheckVo';

const COLOURS = { owned: 0xe1c143, short: ColorUtil.RED_NUM };
const ICON = 36;

/** A price in one line. Amounts that the player doesn't have are red. */
export class PriceLine extends BaseContainer {
  gSlots: Group;

  constructor() {
    super('skins.PriceLine');
  }

  show(price: readonly Cost[]): void {
    // Without this, the former price would stay beside the new one. An empty price leaves the line
    // blank.
    this.gSlots.removeChildren();
    for (const cost of price) {
      const icon = this.gSlots.addChild(new Image());
      icon.width = icon.height = ICON;
      icon.loadByURL(iconUrlOf(cost.tid));
      // Each cost is tested by itself, so one missing item doesn't colour the others.
      const textColor = shortFor([cost]) ? COLOURS.short : COLOURS.owned;
      Object.assign(this.gSlots.addChild(new Label()), { size: 22, textColor, text: `${cost.count}` });
    }
  }
}

/**
 * Map data calls the item `propId`, while the price functions expect `tid`. Only the id and the
 * count are carried over.
 */
export const priceOf = (costs: readonly MapAwardVo[]): Cost[] =>
  costs.map(({ propId, count }) => ({ tid: propId, count }));
