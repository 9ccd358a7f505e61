import type { PropLinkFunConfigVo } from '#items/prop/configs';
import { PropManager } from '#items/prop/PropManager';

/** The ways to get an item. Links to ways that the tables don't have are left out. */
export function waysOf({ linkIdArr }: { readonly linkIdArr: readonly number[] }): PropLinkFunConfigVo[] {
  const items = PropManager.getInstance();
  return linkIdArr.map((id) => items.getPropLinkFunConfigData(id)).filter((way) => way !== null);
}
