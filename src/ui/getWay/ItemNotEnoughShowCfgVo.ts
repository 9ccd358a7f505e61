import { listOf } from '#core/config/listOf';
import { PropLinkFunConfigVo } from '#items/prop/configs';

/** A way to get an item that leads to a function, which has to be open; 0 for a way that is always there. */
export class ItemGetWayVo extends PropLinkFunConfigVo {
  funOpenId = 0;
}

/** The ways to get an item that upgrades run short of. */
export class ItemNotEnoughShowCfgVo {
  readonly ways: readonly ItemGetWayVo[];

  constructor(
    readonly itemId: number,
    { ways }: { readonly ways?: readonly Partial<ItemGetWayVo>[] },
  ) {
    this.ways = listOf(ways).map((way) => Object.assign(new ItemGetWayVo(), way));
  }
}
