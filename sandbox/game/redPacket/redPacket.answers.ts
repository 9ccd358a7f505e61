/*
 * Lets the player draw red packets, each once and from a certain main city level, and withdraw the
 * collected sum a single time. The drawn ids and the withdrawal are kept in the game's state, the
 * sum itself among the player's items. The info is sent on entering and after each of these
 * commands.
 */
import * as wire from '#activity/redPacket/messages';
import type { RedPacketRow } from '#activity/redPacket/RedPacketconfVo';
import { TEXT_HAS_WITHDRAWN, TEXT_TOO_LITTLE_LEFT } from '#activity/redPacket/texts';
import { rowsOf } from '#content/tables';
import { MoneyId } from '#core/money/MoneyId';
import { addItems, charge, owned } from '../bag/items';
import type { Game } from '../Game';
import { need, Refused } from '../refusal';

const PACKETS = rowsOf<RedPacketRow>('redPacket');

class RedPackets {
  readonly drawn: number[] = [];
  hasWithdrawn = false;
}

export default function redPacket(game: Game): void {
  const own = () => game.state(RedPackets);
  const tell = () => game.send(wire.M_WX_REDBAG_INFO, { isExtract: Number(own().hasWithdrawn), idList: own().drawn });

  game.onEnter(tell);
  game.on(wire.C_WX_REDBAG_DRAW, ({ id: { value: id } }) => {
    // An id that isn't in the table is refused with the general text.
    const { level, value } = need(PACKETS[id]);
    need(game.player.mainCityLv.value >= level, Refused.NOT_MET);
    need(!own().drawn.includes(id), Refused.CLAIMED);
    own().drawn.push(id);
    addItems(game, [{ tid: MoneyId.RED_PACKET, count: value }]);
    game.send(wire.M_WX_REDBAG_DRAW, { awardValue: value });
    tell();
  });
  game.on(wire.C_WX_REDBAG_EXTRACT, () => {
    const value = owned(game, MoneyId.RED_PACKET);
    need(!own().hasWithdrawn, TEXT_HAS_WITHDRAWN);
    // A balance of 0 counts as missing for `need`, so an empty withdrawal doesn't use up the only
    // one.
    need(value, TEXT_TOO_LITTLE_LEFT);
    charge(game, [{ tid: MoneyId.RED_PACKET, count: value }]);
    own().hasWithdrawn = true;
    game.send(wire.M_WX_REDBAG_EXTRACT, { succ: 0, value });
    tell();
  });
}
