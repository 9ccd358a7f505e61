import { ConfigTable } from '#core/config/ConfigTable';
import { shared } from '#engine/base/single';
import { HeroConfigVo } from './configs';

class HeroRows {
  readonly table = new ConfigTable(HeroConfigVo, 'id');
}

/** A module of its own, not a part of `HeroManager`: the records that the manager holds read their rows here. */
export const heroRows = shared(HeroRows);
