/*
 * Hands the player affairs to settle, each by an option that brings an award, and refills them one
 * by one over time. Every change of the number waiting goes through `setWaiting`, which also
 * starts or cancels the timer and tells the client. Which affair is current depends on how many he
 * has settled, not on how many wait.
 */
import type { AffairRow } from '#city/affair/AffairConfigVo';
import {
  AFFAIR_TOKEN,
  AffairItemType,
  C_AFFAIR_OPTION,
  C_AFFAIR_USE_ITEM,
  M_AFFAIR_INFO,
  M_AFFAIR_OPTION,
} from '#city/affair/messages';
import { rowsOf } from '#content/tables';
import { addItems, charge } from '../bag/items';
import { reportDeed } from '../deeds';
import type { Game } from '../Game';
import { need, Refused } from '../refusal';
import { HOUR } from '../time';

declare module '../deeds' {
  interface DeedKinds {
    affair: 'affairs that were settled';
  }
}

const AFFAIRS = rowsOf<AffairRow>('affair');
const IDS = Object.keys(AFFAIRS).map(Number);
const MOST = 5;
const INTERVAL = HOUR / 2;

class Affairs {
  waiting = MOST;
  settled = 0;
  /** When the next affair comes; 0 if none will. */
  nextTime = 0;
  callOff = () => {};

  get current(): number {
    // Starts over after the last row: with 3 affairs in the table, the fourth (`settled` = 3) is
    // the first one again.
    return IDS[this.settled % IDS.length];
  }
}

export default function affair(game: Game): void {
  const affairs = () => game.state(Affairs);
  const tell = () => {
    const { waiting, current, nextTime } = affairs();
    game.send(M_AFFAIR_INFO, { num: waiting, maxNum: MOST, affairId: current, nextTime });
  };
  const setWaiting = (count: number) => {
    const own = affairs();
    own.waiting = count;
    // A token can raise the number above five. The timer then stays off until fewer than five
    // wait.
    if (count >= MOST) {
      own.callOff();
      // `nextTime` also marks whether a timer runs. If one does, it is left alone: settling a
      // second affair ten minutes after the first still brings the next one twenty minutes later.
      own.nextTime = 0;
    } else if (!own.nextTime) {
      own.nextTime = game.now() + INTERVAL;
      own.callOff = game.at(own.nextTime, () => {
        // Must be cleared before `setWaiting`, which would otherwise take the timer for a running
        // one and start no other.
        own.nextTime = 0;
        setWaiting(own.waiting + 1);
      });
    }
    tell();
  };

  game.onSeed((start) => start === 'middle' && addItems(game, [{ tid: AFFAIR_TOKEN, count: 2 }]));
  game.onEnter(tell);
  game.on(C_AFFAIR_OPTION, ({ optionId }) => {
    const own = affairs();
    need(own.waiting > 0, Refused.GONE);
    // Looked up before `settled` rises, since that moves `current` on to the next affair.
    const { tid, num } = need(AFFAIRS[own.current]?.options.find((option) => option.optionId === optionId.value));
    const awardItem = [{ tid, count: num }];
    own.settled++;
    addItems(game, awardItem);
    setWaiting(own.waiting - 1);
    game.send(M_AFFAIR_OPTION, { awardItem });
    reportDeed(game, 'affair');
  });
  game.on(C_AFFAIR_USE_ITEM, ({ type }) => {
    need(type.value === AffairItemType.ONE_MORE);
    charge(game, [{ tid: AFFAIR_TOKEN, count: 1 }]);
    setWaiting(affairs().waiting + 1);
  });
  game.onGm({ module: '主城', desc: '设置待办政务', cmd: 'set affairs 件数', example: 'set affairs 0' }, setWaiting);
}
