import { ConfigTable } from '#core/config/ConfigTable';
import { shared } from '#engine/base/single';
import { HeroConfigVo } from './configs';

class HeroRows {
  readonly table = new ConfigTable(HeroConfigVo, 'id');
}

/** Apart from `HeroManager`, so that the records which it holds can read their own row. */
export const heroRows = shared(HeroRows);
