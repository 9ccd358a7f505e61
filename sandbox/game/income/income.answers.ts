import { CampaignParam } from '#pve/campaign/data/constants';
import { amountsIn } from '#pve/campaign/data/rows';
import { C_CITY_LOOP_AWARD_GET, M_CITY_LOOP_AWARD_GET, M_CITY_LOOP_AWARD_INFO } from '#pve/income/messages';
import { Campaign } from '../campaign/Campaign';
import { incomeRate } from '../cards/cards';
import { onDeed, reportDeed } from '../deeds';
import type { Game } from '../Game';
import { parameter } from '../parameter';
import { need, Refused } from '../refusal';
import { addWithinTokenLimit } from '../sweep/tokens';
import { HOUR } from '../time';

declare module '../deeds' {
  interface DeedKinds {
    claimIncome: "claims of the conquered cities' income";
  }
}

const FULL = parameter(CampaignParam.LOOP_AWARD_TIME);
/** The income grows in steps of this many seconds. */
const STEP = 10;

class Income {
  since = 0;
  /** For how many seconds the income has been gathered, as the client was last told. */
  told = 0;
}

export default function income(game: Game): void {
  const state = () => game.state(Income);
  const gathered = () => Math.min(FULL, Math.floor((game.now() - state().since) / STEP) * STEP);

  /** All of the time counts at the rate of the furthest city. */
  const awards = () => {
    const { furthest } = game.state(Campaign);
    // The button shows the income in this order. The heroes' experience comes first, since it grows fastest.
    const hourly = furthest ? [...amountsIn(furthest.show_drop2).reverse(), ...amountsIn(furthest.loop_award)] : [];
    return hourly
      .map(({ tid, count }) => ({ tid, count: Math.floor((count * incomeRate(game, tid) * gathered()) / HOUR) }))
      .filter(({ count }) => count > 0);
  };

  const tell = () => {
    state().told = gathered();
    game.send(M_CITY_LOOP_AWARD_INFO, { accTime: gathered(), endTime: state().since + FULL, awardlist: awards() });
  };

  game.onSeed(() => (state().since = game.now()));
  game.onEnter(tell);
  game.onTick(() => game.state(Campaign).furthest && gathered() !== state().told && tell());
  onDeed(game, ({ kind }) => (kind === 'cityPass' || kind === 'pay') && tell());

  game.on(C_CITY_LOOP_AWARD_GET, () => {
    need(awards().length, Refused.TOO_EARLY);
    const awardlist = addWithinTokenLimit(game, awards());
    state().since = game.now();
    tell();
    game.send(M_CITY_LOOP_AWARD_GET, { awardlist });
    reportDeed(game, 'claimIncome');
  });

  game.onGm(
    { module: '征战', desc: '设置收益的累积时间', cmd: 'set income 秒数', example: 'set income 28800' },
    (seconds) => {
      state().since = game.now() - seconds;
      tell();
    },
  );
}
