/*
 * Runs a pass that has a currency of its own. runPass gets the currency, the reset and the
 * functions that send its messages, and gives back the event with its tasks, payments and levels.
 * Payments made while the event runs add to the currency. Each of the three claim messages goes to
 * the list it belongs to.
 */
import { OPERATE_ACTIVITY_TYPE } from '#activity/operate/OPERATE_ACTIVITY_TYPE';
import { MoneyId } from '#core/money/MoneyId';
import * as wire from '#pay/thatchedBoard/messages';
import { addItems } from '../bag/items';
import { onDeed } from '../deeds';
import type { Game } from '../Game';
import { runPass } from '../overlordPass/pass';
import { changePlayer } from '../player';

const GOLD_PER_COIN = 10;

export default function thatchedBoard(game: Game): void {
  const { event, tasks, pay, levels } = runPass(game, {
    type: OPERATE_ACTIVITY_TYPE.THATCHED_BOARD,
    coin: MoneyId.THATCHED_BOARD,
    shift: 1,
    // Without this reset, what is left from an earlier run would count in the new one.
    begin: () => changePlayer(game, { thatchedBoard: 0 }),
    tellGoals: (thatchedBoardTaskCfgList, thatchedBoardPayCfgList, thatchedBoardLevelCfgList) =>
      game.send(wire.M_THATCHED_BOARD_CFG, {
        thatchedBoardTaskCfgList,
        thatchedBoardPayCfgList,
        thatchedBoardLevelCfgList,
      }),
    tellAll: ({ accCount, tasks, pay, levels }) =>
      game.send(wire.M_THATCHED_BOARD_INFO, { accCount, taskInfoList: tasks, payInfoList: pay, levelInfoList: levels }),
    tellNews: {
      tasks: ({ tasks }) => game.send(wire.M_UPDATE_THATCHED_BOARD_TASK, { thatchedBoardTaskStatusList: tasks }),
      pay: ({ pay, accCount }) =>
        game.send(wire.M_UPDATE_THATCHED_BOARD_PAY, { thatchedBoardPayStatusList: pay, accCount }),
      levels: ({ levels }) => game.send(wire.M_UPDATE_THATCHED_BOARD_LEVEL, { thatchedBoardLevelStatusList: levels }),
    },
  });
  onDeed(game, ({ kind, count }) => {
    if (kind !== 'pay' || !event.isRunning) return;
    // Rounded up, so a payment of 65 gives 7 and a payment of 1 still gives 1.
    addItems(game, [{ tid: MoneyId.THATCHED_BOARD, count: Math.ceil(count / GOLD_PER_COIN) }]);
  });
  event.on(wire.C_THATCHED_BOARD_TASK_GET, ({ taskId }) => void tasks.claim(taskId.value));
  event.on(wire.C_THATCHED_BOARD_PAY_GET, ({ id }) => void pay.claim(id.value));
  event.on(wire.C_THATCHED_BOARD_LEVEL_GET, ({ id }) => void levels.claim(id.value));
}
