/*
 * Plays one session against the test server and checks what the two icons show and what their taps
 * send. The steps build on each other: idle and unhired builders, a hire, two upgrades, a free
 * finish, and at last the loss of the second builder.
 */
import { expect, test } from 'vitest';
import { freeFinish } from '#city/queue/QueueType';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import type { LumEvent } from '#core/bus/LumEvent';
import { MainCityMapId } from '#core/const/MainCityMapId';
import { SystemIconID } from '#core/const/SystemIconID';
import { RoleManager } from '#player/role/RoleManager';
import { Jobs } from '#sandbox/game/queue/jobs';
import { enterWorld } from '#test/game/startClient';
import { MainCityManager } from '../city/MainCityManager';
import { BuildQueueStatus } from './BuildQueueIcon';
import { LeftIconBarView } from './LeftIconBarView';

const { IDLE, RUNNING, FREE, NOT_HIRED, HIRE_OVER } = BuildQueueStatus;
const { send } = GameDispatcher;

test('the builders follow two upgrades, and a hire that ends', async () => {
  const game = await enterWorld();
  const city = MainCityManager.getInstance();
  const bar = game.engine.stage.addChild(new LeftIconBarView());
  bar.position.set(280, 400);
  const [first, second] = bar.icons;
  const states = () => bar.icons.map(({ status }) => status);
  const taps: unknown[] = [];
  // The events are stopped here, since the city would open its windows.
  const keep = (event: LumEvent) => {
    taps.push(event.data);
    event.stopImmediatePropagation();
  };
  // Priority 1 lets this listener run before those with priority 0, so it can stop the event in
  // time.
  GameDispatcher.getInstance().addEventListener(EventName.LEFT_TOP_ICON_CLICK, keep, null, false, 1);
  await game.until(() => city.buildQueueCount === 1, 'the count of queues');
  await game.tap(first);
  await game.tap(second);
  // `splice(0)` also empties the list, so the later check sees only the third tap.
  expect(taps.splice(0)).toEqual([
    { systemId: SystemIconID.BUILD_QUEUE_1, status: IDLE, queueId: 0 },
    { systemId: SystemIconID.BUILD_QUEUE_2, status: NOT_HIRED, queueId: 0 },
  ]);

  // Without a nation, the icon doesn't offer the nation's help.
  RoleManager.selfPlayerVo.campid = 0;
  send(EventName.SEND_BUILD_QUEUE_COUNT, { type: 1 });
  await game.until(() => second.status === IDLE, 'the hire');
  for (const id of [MainCityMapId.WALL, MainCityMapId.MAINCITY])
    send(EventName.SEND_MAINCITY_BUILD_UPLV, { id, type: 0 });
  // Free icons are filled from the first one on, so a queue in the second means that both have
  // one.
  await game.until(() => second.queue, 'both upgrades');
  const [wall, palace] = [first.queue!, second.queue!];
  const freeTime = city.getUpdagreBuildFreeSpeedTime(MainCityMapId.WALL);
  // The longer time keeps this upgrade `RUNNING` through the rest of the test.
  palace.endTime += 3600;
  // Client and server get the same new end, which leaves the wall 2 more than its free time. With
  // 300 left and 120 free, the end moves by −178, and 122 are left.
  game.server.state(Jobs).byId.get(wall.queueId)!.endTime = wall.endTime += freeTime + 2 - wall.leftTime;
  await game.run(600);
  const time = first.gTxtState.text;
  expect([states(), first.gTxtName.text, first.gGroupOffer.visible]).toEqual([[RUNNING, RUNNING], '城墙', false]);
  await game.until(() => first.status === FREE, 'the free finish');
  // The texts are compared as strings, which works while both have the same format.
  expect([first.gTxtState.text < time, first.gGroupOffer.visible]).toEqual([true, true]);
  await game.tap(first);
  expect(taps).toEqual([{ systemId: SystemIconID.BUILD_QUEUE_1, status: FREE, queueId: wall.queueId }]);

  send(EventName.QUEUE_SPEED_UP, freeFinish(wall.queueId));
  await game.until(() => !first.queue, 'the end');
  // The palace stays at the second icon, although the first is vacant now.
  expect(states()).toEqual([IDLE, RUNNING]);

  // Only one builder is left, and he is busy. The change happens while the bar is hidden, and has to show when it is
  // back.
  bar.goTween(false);
  // The slide takes 400, and only its end hides the bar.
  await game.run(500);
  expect(bar.visible).toBe(false);
  city.buildQueueCount = 1;
  bar.goTween(true);
  // `goTween` refreshes before it slides, so no wait is needed. With one builder, the palace moves
  // to the first icon.
  expect(states()).toEqual([RUNNING, HIRE_OVER]);
});
