import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { PropLike, PropRow } from '#ui/item/PropRow';

/** A row with up to four items of the income. */
export class CityConquerIncomeItem extends BaseItemRenderer<readonly PropLike[]> {
  static readonly PLACES = 4;

  gAwards: PropRow;

  constructor() {
    super('skins.cityConquerIncomeItemSkin');
  }

  protected override drawRow(items: readonly PropLike[]): void {
    this.gAwards.show(items ?? []);
  }
}
