import { AttType } from '#core/const/AttType';
import type { BaseMsg, MessageClass } from '#core/wire/BaseMsg';
import { frame } from '#core/wire/frames';
import { GameSocket } from '#core/wire/GameSocket';
import { BinarySocket } from '#engine/net/BinarySocket';
import { BagManager } from '#items/bag/BagManager';
import { M_BAG_UPDATE } from '#items/bag/messages';
import { M_PLAYER_UPDATE_ATTR64 } from '#player/role/messages';
import { RoleManager } from '#player/role/RoleManager';
import { encode, make, type Values } from '#sandbox/game/records';
import { opened, timeWork } from '#test/game/timeFrames';

const BAG = 'an update of the bag, with all red dots that follow from it';
const MONEY = 'the same for money';

/** In milliseconds of script time. */
export const limits = { [BAG]: 5, [MONEY]: 5 };
export const atLogin = true;
export const start = 'late';

const ROUNDS = 60;
/**
 * The work of an update is done after this many frames. As many frames without an update are measured too. Their time
 * is subtracted, since the city needs it in any case.
 */
const FRAMES = 5;
/** Frames after which everything that follows a login is over. */
const SETTLING = 150;
const PAGES = 8;

export async function measure(): Promise<Record<keyof typeof limits, number>> {
  await opened();
  await timeWork(
    (n) => n < SETTLING,
    () => {},
  );
  const bag = BagManager.getInstance();
  const props = Array.from({ length: PAGES }, (_, page) => bag.getPropListByTabType(page)).flat();
  const copper = Number(RoleManager.selfPlayerVo.copperCoin);
  return {
    [BAG]: await timeUpdates((round) => {
      const { id, tid, color, count } = props[(round * 7) % props.length];
      return bytesOf(M_BAG_UPDATE, { props: [{ id, tid, color, count: count + 1 }] });
    }),
    // The copper becomes less each time, since more copper would play an animation.
    [MONEY]: await timeUpdates((round) => {
      const value64 = copper - (round + 1) ** 2;
      return bytesOf(M_PLAYER_UPDATE_ATTR64, { atts: [{ type: AttType.COPPER_COIN, value64 }] });
    }),
  };
}

/** Returns a message as the server sends it. */
function bytesOf<Message extends BaseMsg>(Class: MessageClass<Message>, values: Values<Message>): Uint8Array {
  return frame(Class.MSG, (body) => encode(make(Class, values), body));
}

async function timeUpdates(message: (round: number) => Uint8Array): Promise<number> {
  // The messages are created before the measurement, since this is the server's work.
  const messages = Array.from({ length: ROUNDS }, (_, round) => message(round));
  const receive = (bytes: Uint8Array) => GameSocket.getInstance().dispatchEventWith(BinarySocket.DATA, false, bytes);
  const times = await timeWork(
    (n) => n < ROUNDS * 2 * FRAMES,
    (n) => n % (2 * FRAMES) === 0 && receive(messages[n / (2 * FRAMES)]),
  );
  const extra = Array.from({ length: ROUNDS }, (_, round) => {
    const sum = (from: number) => times.slice(from, from + FRAMES).reduce((all, time) => all + time, 0);
    return sum(round * 2 * FRAMES) - sum((round * 2 + 1) * FRAMES);
  });
  return extra.sort((a, b) => a - b)[ROUNDS >> 1];
}
