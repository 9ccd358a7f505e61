/*
 * Plays through the ranking by power in a simulated game: it opens the view, counts the rows, taps
 * a player and then makes the own player stronger.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { changePlayer } from '#sandbox/game/player';
import { intercept } from '#test/game/otherFeatures';
import { enterWorld } from '#test/game/startClient';
import { ChartManager } from './ChartManager';
import { ChartRankTabIndex, ChartRankType } from './messages';

test('a ranking has fifty rows that lead to their players, and a stronger player rises in it', async () => {
  const game = await enterWorld();
  const cards = intercept(EventName.OPEN_OTHER_PLAYER_INFO_PANEL);
  const [first] = game.server.world.rivals;
  const look = async () => {
    GameDispatcher.send(EventName.OPEN_CHART_VIEW, { type: ChartRankTabIndex.FIGHT_RANK });
    await game.run(600);
    return game.texts().find((text) => text.startsWith('我的排名'));
  };
  // The own place must have exactly two digits at first, so the later rise to 1 is a real change.
  expect(await look()).toMatch(/：\d\d$/);
  expect(ChartManager.getInstance().getChartList(ChartRankType.FIGHT_RANK)).toHaveLength(50);
  await game.tap(first.name);
  // Exactly one event may have been sent, with the id of the tapped rival.
  expect(cards).toEqual([[EventName.OPEN_OTHER_PLAYER_INFO_PANEL, first.id]]);
  changePlayer(game.server, { fight: 2 * first.fight });
  expect(await look()).toBe('我的排名：1');
});
