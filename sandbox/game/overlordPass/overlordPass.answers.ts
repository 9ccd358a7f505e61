/*
 * Joins one pass to its own messages. The shared runPass holds the rules, calls the functions
 * given here to send the goals, the whole state or one changed list, and returns the lists from
 * which the three commands claim.
 */
import { OPERATE_ACTIVITY_TYPE } from '#activity/operate/OPERATE_ACTIVITY_TYPE';
import { MoneyId } from '#core/money/MoneyId';
import * as wire from '#pay/overlordPass/messages';
import type { Game } from '../Game';
import { changePlayer } from '../player';
import { Refusal } from '../refusal';
import { runPass } from './pass';

export default function overlordPass(game: Game): void {
  const { event, tasks, pay, levels } = runPass(game, {
    type: OPERATE_ACTIVITY_TYPE.OVERLORD,
    coin: MoneyId.OVERLORD_COIN,
    // The levels of the pass are reached by the coins owned, so coins left from an earlier run
    // would count again. With 60 left over, the levels that need 20 and 60 would be ready at once.
    begin: () => changePlayer(game, { overlordCoin: 0 }),
    tellGoals: (overlordTaskCfgList, overlordPayCfgList, overlordLevelCfgList) =>
      game.send(wire.M_OVERLORD_CFG, { overlordTaskCfgList, overlordPayCfgList, overlordLevelCfgList }),
    tellAll: ({ accCount, tasks, pay, levels }) =>
      game.send(wire.M_OVERLORD_INFO, { accCount, taskInfoList: tasks, payInfoList: pay, levelInfoList: levels }),
    tellNews: {
      tasks: ({ tasks }) => game.send(wire.M_UPDATE_OVERLORD_TASK, { overlordTaskStatusList: tasks }),
      // Carries the sum paid as well, so a payment that completes no goal is still news.
      pay: ({ pay, accCount }) => game.send(wire.M_UPDATE_OVERLORD_PAY, { overlordPayStatusList: pay, accCount }),
      levels: ({ levels }) => game.send(wire.M_UPDATE_OVERLORD_LEVEL, { overlordLevelStatusList: levels }),
    },
  });

  /** This feature refuses by a message of its own. */
  const answer = (claim: () => void) => {
    try {
      claim();
    } catch (refusal) {
      // Just refusals become a message. Any other error is a fault in the program and is thrown
      // on.
      if (!(refusal instanceof Refusal)) throw refusal;
      game.send(wire.M_OVERLORD_PROTO_RET, { errCode: refusal.textId });
    }
  };
  event.on(wire.C_OVERLORD_TASK_GET, ({ taskId }) => answer(() => tasks.claim(taskId.value)));
  event.on(wire.C_OVERLORD_PAY_GET, ({ id }) => answer(() => pay.claim(id.value)));
  event.on(wire.C_OVERLORD_LEVEL_GET, ({ id }) => answer(() => levels.claim(id.value)));
}
