import { listOf } from '#core/config/listOf';
import { PropLinkFunConfigVo } from '#items/prop/configs';

/** A way to get an item. `funOpenId` is the function that must be open for it, or 0 if the way is always available. */
export class ItemGetWayVo extends PropLinkFunConfigVo {
  funOpenId = 0;
}

/** The ways to get an item that is often missing for upgrades. */
export class ItemNotEnoughShowCfgVo {
  readonly ways: readonly ItemGetWayVo[];

  constructor(
    readonly itemId: number,
    { ways }: { readonly ways?: readonly Partial<ItemGetWayVo>[] },
  ) {
    this.ways = listOf(ways).map((way) => Object.assign(new ItemGetWayVo(), way));
  }
}
