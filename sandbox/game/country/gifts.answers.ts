/*
 * Keeps the nation's gifts for the player: they arrive from countrymen or at a late start, are
 * listed, opened and deleted. `awardList` has two roles, as it holds what was drawn and marks the
 * gift as opened. The nation's level limits how many can be opened in a day.
 */
import { Int64 } from '#core/wire/Int64';
import { TEXT_ENOUGH_TODAY } from '#country/gift/texts';
import * as wire from '#country/nation/messages';
import { giveItems } from '../bag/items';
import type { Game } from '../Game';
import { need, Refused } from '../refusal';
import { onRivalAct } from '../rivals';
import { CONTENTS, type Gift, GiftItem, giveNationGift, NationGifts } from './gifts';
import { campOf, LEVELS, nationOf, onNationInfo } from './Nation';

const TEXT_EXPIRED = 7604004;
const IDS = { idList: [new Int64()] };

const receiptOf = ({ giftId, awardList = [] }: Gift) => ({ giftId, awardList });

export default function gifts(game: Game): void {
  const state = () => game.state(NationGifts);
  const giftOf = (id: Int64) =>
    need(
      state().all.find(({ giftId }) => giftId === id.value),
      Refused.GONE,
    );

  game.onSeed((start) => {
    if (start !== 'late') return;
    for (const kind of [GiftItem.FROM_TREASURY, GiftItem.FROM_ALLY, GiftItem.FROM_ALLY]) giveNationGift(game, kind);
  });
  // A player without a camp has no nation, and so gets no gift.
  onRivalAct(game, 'nationGift', 600, () => campOf(game) && giveNationGift(game, GiftItem.FROM_ALLY));
  game.onNewDay(() => {
    state().openedToday = 0;
  });
  onNationInfo(game, () => {
    // Expired gifts are dropped when the list is told, not at the moment they expire. This is why
    // `open` has to check the time itself.
    state().all = state().all.filter(({ endTime }) => endTime > game.now());
    const { all, openedToday } = state();
    // The full list goes out without awards; those of opened gifts follow in a list of their own.
    game.send(wire.M_COUNTRY_GIFT_LIST, {
      giftAllList: all.map(({ awardList: _, ...gift }) => gift),
      receiveGiftList: all.filter(({ awardList }) => awardList).map(receiptOf),
      receiveCount: openedToday,
    });
  });

  function open({ idList }: wire.C_COUNTRY_GIFT_GET): void {
    // An id that is sent twice leads to the same gift object, so the set keeps it once and it is
    // drawn and counted once.
    const chosen = [...new Set(idList.map(giftOf))];
    need(!chosen.some(({ awardList }) => awardList), Refused.CLAIMED);
    need(!chosen.some(({ endTime }) => endTime <= game.now()), TEXT_EXPIRED);
    // The request passes or fails as a whole. With a limit of 10 and 8 opened, two more are
    // accepted, while three are refused together.
    need(state().openedToday + chosen.length <= (LEVELS[nationOf(game).level]?.gift_get_max ?? 0), TEXT_ENOUGH_TODAY);
    state().openedToday += chosen.length;
    // The contents are drawn only now, after the checks, and setting them marks the gift as
    // opened.
    for (const gift of chosen) gift.awardList = [game.chance.draw(CONTENTS[gift.giftItemId])];
    const list = chosen.map(receiptOf);
    giveItems(
      game,
      list.flatMap(({ awardList }) => awardList),
    );
    game.send(wire.M_COUNTRY_GIFT_GET, { list, receiveCount: state().openedToday });
  }

  function remove({ idList }: wire.C_COUNTRY_GIFT_DELETE): void {
    // An unknown id refuses the request before any gift is removed.
    const chosen = idList.map(giftOf);
    state().all = state().all.filter((gift) => !chosen.includes(gift));
    game.send(wire.M_COUNTRY_GIFT_DELETE, { idList });
  }

  game.on(wire.C_COUNTRY_GIFT_GET, open, IDS);
  game.on(wire.C_COUNTRY_GIFT_DELETE, remove, IDS);
}
