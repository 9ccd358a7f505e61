import { LoadingView } from '#boot/loading/LoadingView';
import { FramedView } from '#boot/login/FramedView';
import { LoginView } from '#boot/login/LoginView';
import { ProtocolView } from '#boot/login/ProtocolView';
import { Main } from '#boot/start/Main';
import { GameManager } from '#core/state/GameManager';
import { enterGame, openPage } from './openPage';
import type { TestGame } from './TestGame';

/** Starts the whole client in the app, with the account of a player who has been here before. */
export function startClient(game: TestGame): void {
  game.server.world.createRole('刘备', 1);
  openPage(game, { app: true });
  game.engine.stage.addChild(new Main());
  enterGame();
}

/** Logs in as the player does, and comes back when he is in the world. */
export async function playGame(game: TestGame): Promise<void> {
  await game.until(() => game.find(ProtocolView) ?? game.find(LoginView), 'the login');
  await game.run(200);
  if (game.find(ProtocolView)) await game.tap('同意并进入');
  await game.until(() => game.find(LoginView), 'the login view');
  // The bulletin pops up a moment later, and only once.
  await game.run(500);
  game.find(FramedView)?.closeView();
  await game.run(500);
  await game.tap(game.find(LoginView)!.gBtnStart);
  await game.until(() => GameManager.getInstance().isGameStart && !LoadingView.isShow, 'the start of the game');
}
