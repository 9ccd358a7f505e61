/*
 * Runs a reward that can be drawn once within a limited time. The first `C_DISCUSS_AWARD_TIME`
 * starts the clock in `Review`, and a draw before it runs out gives the prizes. After either step
 * `tell` sends the new state.
 */
import * as wire from '#activity/reviewReward/messages';
import { platform_Id } from '#boot/host/platform_Id';
import { rowsOf } from '#content/tables';
import { giveItems } from '../bag/items';
import type { Game } from '../Game';
import { parameter } from '../parameter';
import { need, Refused } from '../refusal';
import { Told } from '../task/goals';

const PARAM = { LEVEL: 849, SECONDS: 850, AWARD: 851 };
/**
 * Without the table row the list is empty, and a draw then gives nothing.
 */
const { num: PRIZES = [] } = rowsOf<{ num: [tid: number, count: number][] }>('sysParam')[PARAM.AWARD] ?? {};
/** There is no app store here whose page could be opened. So the link leads to the reward's own poster. */
const PAGES = [platform_Id.QUICK_QZT, platform_Id.KV_PORTAL].map((pfId) => ({
  pfId,
  url: 'resource/assets/image/activity/discussBg.jpg',
}));

class Review {
  startTime = 0;
  isDrawn = false;
  readonly told = new Told();
}

export default function reviewReward(game: Game): void {
  const own = () => game.state(Review);
  const level = () => game.player.mainCityLv.value;
  const tell = () =>
    game.send(wire.M_DISCUSS_AWARD_INFO, { startTime: own().startTime, isDraw: Number(own().isDrawn) });

  game.onEnter(() => {
    game.send(wire.M_DISCUSS_AWARD_CFG, { urlList: PAGES });
    tell();
  });
  // The client checks the player's level only when this message comes.
  game.onChange(() => own().told.isNews('level', level()) && tell());

  game.on(wire.C_DISCUSS_AWARD_TIME, () => {
    need(level() >= parameter(PARAM.LEVEL), Refused.LEVEL);
    // Keeps the first start time, so asking again doesn't lengthen the period.
    own().startTime ||= game.now();
    tell();
  });
  game.on(wire.C_DISCUSS_AWARD_DRAW, () => {
    const { startTime, isDrawn } = own();
    need(!isDrawn, Refused.CLAIMED);
    // A start time of 0 means the clock hasn't been started. With a start at 1000 and 60 seconds,
    // a draw passes up to 1059 and is refused at 1060.
    need(startTime && game.now() < startTime + parameter(PARAM.SECONDS), Refused.NOT_MET);
    own().isDrawn = true;
    giveItems(
      game,
      PRIZES.map(([tid, count]) => ({ tid, count })),
    );
    game.send(wire.M_DISCUSS_AWARD_DRAW);
    tell();
  });
}
