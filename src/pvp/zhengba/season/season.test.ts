/*
 * Checks the stages as plain arithmetic, then plays through the season in a running game, once
 * signed up in time and once late. `begin` enters the world and returns `reopen`, which moves the
 * server on by commands and opens the season's window anew. The tests read their results from the
 * manager, the texts on the screen and the commands sent.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { RoleManager } from '#player/role/RoleManager';
import { tapAll } from '#test/game/challenges';
import { intercept } from '#test/game/otherFeatures';
import { enterWorld } from '#test/game/startClient';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { C_ZHENGBA_SEASON_GET_SEASON_AWARD, M_ZHENGBA_SEASON_INFO } from './messages';
import { stageAt } from './stages';
import { ZhengbaSeasonManager } from './ZhengbaSeasonManager';
import { ZhengbaSeasonPanel } from './ZhengbaSeasonPanel';

const season = () => ZhengbaSeasonManager.getInstance();
const gold = () => RoleManager.selfPlayerVo.goldCoin;

async function begin(...commands: string[]) {
  const game = await enterWorld({ start: 'late', gm: true });
  // The commands go first and the game then runs, so that the window opens on the new state. Each
  // call closes the old window, so a test has to go on with the panel returned here.
  const reopen = async (...more: string[]) => {
    for (const command of more) game.server.gm(command);
    await game.run(1500);
    // On a new day, a window with a gift opens first.
    if (game.texts().includes('领取')) await tapAll(game, '领取');
    await game.run(3000);
    PopPanelManager.closeAll();
    GameDispatcher.send(EventName.OPEN_ZHENGBA_SEASON_PANEL);
    await game.run(600);
    return game.find(ZhengbaSeasonPanel) as ZhengbaSeasonPanel;
  };
  return { game, reopen, panel: await reopen(...commands) };
}

// With stages of 10 each, a season from 100 signs up until 110, competes until 120 and shows until
// 130. Each limit belongs to the following stage. A beginning of 0 means no season, even though 5
// is later than 0.
test.each([
  [99, 100, 'NOT_OPEN'],
  [100, 100, 'SIGN_UP'],
  [110, 100, 'COMPETITION'],
  [120, 100, 'SHOW'],
  [130, 100, 'NOT_OPEN'],
  [5, 0, 'NOT_OPEN'],
])('at %i a season that begins at %i is %s', (now, beginTime, stage) => {
  expect(stageAt(now, beginTime, () => 10)).toBe(stage);
});

test('a season from signing up through a task to its box, which opens once; the next one begins afresh', async () => {
  const { game, reopen } = await begin();
  await tapAll(game, '报名');
  expect([season().isSignUp, game.texts().includes('报名成功')]).toEqual([true, true]);

  let panel = await reopen('next contest stage', 'contest fights 1');
  await tapAll(game, panel.gImgBox);
  expect(game.texts()).toContain('休战之后才能开启');
  await tapAll(game, panel.gBtnAward, '领取');
  expect(season().hasAward).toBe(false);

  // This has to stand before `reopen`, during which the event is sent.
  const ends = intercept(EventName.ZHENGBA_SEASON_COMPETITION_STAGE_END);
  panel = await reopen('next contest stage');
  const before = gold();
  expect([ends.length, panel.gImgBoxDot.visible]).toEqual([1, true]);
  await tapAll(game, panel.gImgBox);
  // Half the score is rounded down before it is multiplied: a score of 25 with a multiple of 2
  // gives 24, not 25.
  expect(gold() - before).toBe(Math.floor(season().score / 2) * season().awardMultiple);
  panel = await reopen();
  // The second tap is on a freshly opened window, so the single command shows that the claim is
  // remembered outside the panel.
  await tapAll(game, panel.gImgBox);
  expect(game.server.sentOf(C_ZHENGBA_SEASON_GET_SEASON_AWARD)).toHaveLength(1);

  await reopen('next contest stage');
  expect([season().stage, season().isSignUp, season().score]).toEqual(['SIGN_UP', false, 0]);

  // Between two seasons, an award that wasn't claimed can't be reached.
  game.server.send(M_ZHENGBA_SEASON_INFO, { beginTime: 0, zbScore: 9999 });
  await game.run();
  expect([season().stage, season().hasAward]).toEqual(['NOT_OPEN', false]);
});

test('who comes late pays, and is led onto the map; the season ends with his logout', async () => {
  const { game } = await begin('next contest stage');
  const entered = intercept(EventName.SHOW_ZHENGBA);
  const before = gold();
  await tapAll(game, '补报名', '确定');
  // In order: the price in gold, how often the map was asked for, and that the season's window is
  // gone.
  expect([before - gold(), entered.length, game.find(ZhengbaSeasonPanel)]).toEqual([200, 1, null]);

  GameDispatcher.send(EventName.CLEAR_GAME);
  await game.run(1500);
  expect([season().stage, season().isSignUp]).toEqual(['NOT_OPEN', false]);
});
