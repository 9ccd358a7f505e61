/*
 * Pays a one-time award for a trailer row once the main city has reached the row's level. The
 * claimed ids sit in a set that the event keeps per run; the claim handler checks and extends it,
 * and the panel message lists it.
 */
import { rowsOf } from '#content/tables';
import { CampaignType } from '#core/const/CampaignType';
import { HallType } from '#core/const/HallType';
import { MainCityMapId } from '#core/const/MainCityMapId';
import type { ModuleTrailerRow } from '#guide/trailer/ModuleTrailerConfigVo';
import { C_MODULE_TRAILER_AWRARD, M_MODULE_TRAILER_AWARD, M_MODULE_TRAILER_PANEL } from '#guide/trailer/messages';
import { amountsOf } from '#items/prop/amounts';
import { addItems } from '../bag/items';
import { hallEvent } from '../events/schedule';
import type { Game } from '../Game';
import { need, Refused } from '../refusal';
import { isReached } from '../task/goals';

const TRAILERS = rowsOf<ModuleTrailerRow>('moduleTrailer');

export default function trailer(game: Game): void {
  // The event receives this closure before `claimed` is assigned, so it must not be called until
  // the setup below has run.
  const tell = (): void => game.send(M_MODULE_TRAILER_PANEL, { hasGetAwardIds: [...claimed()] });
  const event = hallEvent(game, { id: CampaignType.MODULE_TRAILER, hall: HallType.CAMPAIGN, sort: 90, tell });
  const claimed = event.perRun(() => new Set<number>());

  event.on(C_MODULE_TRAILER_AWRARD, ({ id: { value: id } }) => {
    const row = need(TRAILERS[id], Refused.GONE);
    // The checks stand before the first change, so a refused claim marks no id and pays nothing.
    need(!claimed().has(id), Refused.CLAIMED);
    need(isReached(game, { kind: 'buildingLevel', of: MainCityMapId.MAINCITY, count: row.level }), Refused.NOT_MET);
    claimed().add(id);
    addItems(game, amountsOf(row.award));
    game.send(M_MODULE_TRAILER_AWARD, { id });
  });
}
