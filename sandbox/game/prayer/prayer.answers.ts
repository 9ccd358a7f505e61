/*
 * Connects two altars to the client's requests and opens the second one by the strength of god
 * equipment. Requests find their altar by type, let it do the work, and send the result; after
 * prayers and claims the altar's whole state follows, as its counters and stages have moved. The
 * greatest power worn is kept with the player, so the second altar stays open when the equipment
 * is taken off.
 */
import {
  C_GOD_EQUIP_PRAY_DO,
  C_GOD_EQUIP_PRAY_SET_WISH,
  C_GOD_EQUIP_PRAY_STAGE_AWARD,
  M_GOD_EQUIP_PRAY_DO,
  M_GOD_EQUIP_PRAY_INFO,
  M_GOD_EQUIP_PRAY_SET_WISH,
  M_GOD_EQUIP_PRAY_STAGE_AWARD,
  PrayParam,
  PrayType,
} from '#activity/prayer/messages';
import { TEXT_TOO_WEAK } from '#activity/prayer/texts';
import { Int16 } from '#core/wire/Int16';
import { ownEvent } from '../events/schedule';
import type { Game } from '../Game';
import { Heroes } from '../hero/Heroes';
import { wornIn } from '../hero/regalia';
import { parameter } from '../parameter';
import { changePlayer } from '../player';
import { need } from '../refusal';
import { sum } from '../sum';
import { Altar } from './Altar';

const MIN_FIGHT = parameter(PrayParam.MIN_FIGHT);

export default function prayer(game: Game): void {
  // The callback uses `altars` and `tell`, which are declared further down, so it must not run
  // before they are set. The event has to come first because the altars are built on it.
  const event = ownEvent(game, { tell: () => altars.forEach(tell) });
  const altars = [new Altar(game, event, PrayType.FIRST), new Altar(game, event, PrayType.SECOND)];
  const altarOf = (type: number) => need(altars.find((altar) => altar.type === type));
  const tell = ({ type, draws, goldTimes, times, needTimes, wishes, stages }: Altar) =>
    game.send(M_GOD_EQUIP_PRAY_INFO, {
      type,
      allTimes: draws.total,
      times,
      freeTimes: draws.freeLeft,
      daliyTimes: goldTimes,
      needTimes,
      wishList: wishes,
      stateList: stages
        .list()
        .map(({ id, need, state, awards }) => ({ id, condition: need, status: state, rewardList: awards })),
    });

  // Keeps the greatest power of god equipment that a single hero has ever worn.
  game.onChange(() => {
    const worn = [...game.state(Heroes).owned.values()].map((hero) =>
      sum(wornIn(hero, 'godEquipList'), ({ fight }) => fight),
    );
    // The 0 covers a player without heroes, for whom `Math.max` would otherwise give minus
    // infinity.
    const most = Math.max(0, ...worn);
    // Has to be read before `changePlayer`, which alters this same player object. Afterwards the
    // old value would be gone and the crossing of `MIN_FIGHT` could not be seen.
    const before = game.player.godEquipMaxFight;
    // The record only grows, and a change that does not raise it ends here without a message.
    if (most <= before) return;
    changePlayer(game, { godEquipMaxFight: most });
    // The second altar has just opened, so the client needs its state.
    if (before < MIN_FIGHT && most >= MIN_FIGHT) event.tell();
  });

  event.on(C_GOD_EQUIP_PRAY_DO, ({ type, flag: { value: times } }) => {
    const altar = altarOf(type.value);
    // The flag is itself the number of prayers, and 1 and 10 are the two sizes accepted.
    need(times === 1 || times === 10);
    const isOpen = altar.type === PrayType.FIRST || game.player.godEquipMaxFight >= MIN_FIGHT;
    need(isOpen, TEXT_TOO_WEAK);
    // `pray` runs while the message is being put together, so the draw is done before anything is
    // sent, and the state told next includes it.
    game.send(M_GOD_EQUIP_PRAY_DO, { type: altar.type, flag: times, ...altar.pray(times) });
    tell(altar);
  });
  event.on(
    C_GOD_EQUIP_PRAY_SET_WISH,
    ({ type, wishList }) => {
      const altar = altarOf(type.value);
      altar.wish(wishList.map(({ value }) => value));
      game.send(M_GOD_EQUIP_PRAY_SET_WISH, { type: altar.type, wishList: altar.wishes });
    },
    { wishList: [new Int16()] },
  );
  event.on(C_GOD_EQUIP_PRAY_STAGE_AWARD, ({ type, id: { value: id } }) => {
    const altar = altarOf(type.value);
    altar.claim(id);
    game.send(M_GOD_EQUIP_PRAY_STAGE_AWARD, { type: altar.type, id });
    // A claim can finish a round and start all the stages again, so the client needs the full list
    // and not just the claimed id.
    tell(altar);
  });
}
