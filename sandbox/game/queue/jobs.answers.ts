/*
 * Tells the client of the running queues when the player enters, and hands its speed-up requests
 * to `speedUp`.
 */
import { C_QUEUE_SPEED, M_QUEUE_LIST } from '#city/queue/messages';
import type { Game } from '../Game';
import { Jobs, queueOf, speedUp } from './jobs';

export default function jobs(game: Game): void {
  game.onEnter(() => {
    // Compares with `undefined`, since a queue type of 0 would count as missing otherwise.
    const queued = [...game.state(Jobs).byId.values()].filter(({ queue }) => queue !== undefined);
    game.send(M_QUEUE_LIST, { queueList: queued.map(queueOf) });
  });
  game.on(C_QUEUE_SPEED, ({ queueId, propId, propCount, addSpeedType }) =>
    speedUp(game, { queueId, propId, propCount: propCount.value, addSpeedType: addSpeedType.value }),
  );
}
