/*
 * Offers awards for daily payments as an event in the campaign hall. `Tiers` counts the `pay`
 * deeds and keeps the claims, and this code passes them on to the client.
 */
import { rowsOf } from '#content/tables';
import { CampaignType } from '#core/const/CampaignType';
import { HallType } from '#core/const/HallType';
import { amountsOf } from '#items/prop/amounts';
import type { DailyPayRow } from '#pay/dailyPay/DailyPayManager';
import {
  C_ACT_DAILY_PAY_GET,
  M_AA_DAILY_PAY_CFG,
  M_ACT_DAILY_PAY_GET,
  M_ACT_DAILY_PAY_INFO,
} from '#pay/dailyPay/messages';
import { hallEvent } from '../events/schedule';
import { Tiers } from '../events/tiers';
import type { Game } from '../Game';

/**
 * The thresholds are used as they stand in the table, with no conversion from money.
 */
const ROWS = (Object.entries(rowsOf('dailyPay')) as [string, DailyPayRow][]).map(([id, { value, award }]) => ({
  id: Number(id),
  need: value,
  awards: amountsOf(award),
}));

export default function dailyPay(game: Game): void {
  const event = hallEvent(game, {
    id: CampaignType.DAILY_PAY,
    hall: HallType.CAMPAIGN,
    sort: 20,
    tell() {
      // Only the ids are sent here, without thresholds or awards.
      game.send(M_AA_DAILY_PAY_CFG, { cfgList: ROWS.map(({ id }) => id) });
      tellTaken();
    },
  });
  const tiers = new Tiers(game, event, { rows: ROWS, deed: 'pay', daily: true });
  const tellTaken = () => game.send(M_ACT_DAILY_PAY_INFO, { drawList: [...tiers.taken()] });

  event.on(C_ACT_DAILY_PAY_GET, ({ id: { value: id } }) => {
    // The claim has to precede `tellTaken`, or the list would lack the new id.
    tiers.claim(id);
    tellTaken();
    game.send(M_ACT_DAILY_PAY_GET, { id });
  });
}
