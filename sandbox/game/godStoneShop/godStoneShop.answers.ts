import { CampaignType } from '#core/const/CampaignType';
import { HallType } from '#core/const/HallType';
import { hallEvent } from '../events/schedule';
import type { Game } from '../Game';

/** This event has only an entry in the hall, since the item shop sells its goods. */
export default function godStoneShop(game: Game): void {
  hallEvent(game, { id: CampaignType.GOD_STONE_SHOP, hall: HallType.WELFARE, sort: 26 });
}
