import { CampaignParam } from '#pve/campaign/data/constants';
import { M_CITY_SWEEP_POWER_TIME } from '#pve/campaign/data/messages';
import type { Game } from '../Game';
import { parameter } from '../parameter';
import { changePlayer } from '../player';
import { need } from '../refusal';

const POWER_COST = parameter(CampaignParam.POWER_COST);
export const POWER_LIMIT = parameter(CampaignParam.POWER_LIMIT);
const INTERVAL = parameter(CampaignParam.POWER_INTERVAL);
const TEXT_NO_POWER = 7210001;

class Recovery {
  /** 0 while the power is full. */
  nextTime = 0;
}

/** Takes the power for this many attacks or sweeps, or refuses. */
export function spendSweepPower(game: Game, times = 1): void {
  need(game.player.citySweepPower >= times * POWER_COST, TEXT_NO_POWER);
  addSweepPower(game, -times * POWER_COST);
}

/** The power may exceed its limit. Below the limit it comes back by itself. */
export function addSweepPower(game: Game, gain: number): void {
  changePlayer(game, { citySweepPower: game.player.citySweepPower + gain });
  const recovery = game.state(Recovery);
  if (!recovery.nextTime && game.player.citySweepPower < POWER_LIMIT) {
    recovery.nextTime = game.now() + INTERVAL;
    game.at(recovery.nextTime, () => {
      recovery.nextTime = 0;
      addSweepPower(game, Number(game.player.citySweepPower < POWER_LIMIT));
    });
  }
  tellPowerTime(game);
}

export function tellPowerTime(game: Game): void {
  const nextTime = game.player.citySweepPower < POWER_LIMIT ? game.state(Recovery).nextTime : 0;
  game.send(M_CITY_SWEEP_POWER_TIME, { nextTime });
}
