import { LoadingSceneView } from '#boot/loading/LoadingSceneView';
import { LoadingView } from '#boot/loading/LoadingView';
import { FramedView } from '#boot/login/FramedView';
import { LoginView } from '#boot/login/LoginView';
import { ProtocolView } from '#boot/login/ProtocolView';
import { Main } from '#boot/start/Main';
import { GameManager } from '#core/state/GameManager';
import type { Beginning } from '#sandbox/Account';
import { Alert } from '#ui/alert/Alert';
import { leaveAlone } from './leaveAlone';
import { enterGame, openPage } from './openPage';
import { TestGame } from './TestGame';

/** A new game whose player is in the world: where the tests of a window begin. */
export async function enterWorld(beginning: Beginning = {}): Promise<TestGame> {
  const game = new TestGame();
  startClient(game, beginning);
  leaveAlone();
  await playGame(game);
  return game;
}

/** Starts the whole client in the app, with the account of a player who has been here before. */
export function startClient(game: TestGame, beginning: Beginning = {}): void {
  game.server.world.choose(beginning);
  game.server.world.createRole('刘备', 1);
  openPage(game, { app: true });
  game.engine.stage.addChild(new Main());
  enterGame();
}

/** Logs in, and resolves when the curtain has opened on the player's city. */
export async function playGame(game: TestGame): Promise<void> {
  for (let i = 0; !GameManager.getInstance().isGameStart || LoadingView.isShow; i++) {
    if (i > 60) throw new Error(`the game never started; on the screen: ${game.texts().join(' | ')}`);
    await game.run(500);
    await tapOn(game);
  }
  await game.until(() => LoadingSceneView.getInstance().isFinish, 'the city');
}

/** Taps what leads into the game, if there is anything to tap. */
export async function tapOn(game: TestGame): Promise<void> {
  const consent = game.find(ProtocolView);
  const notice = game.find(FramedView);
  const login = game.find(LoginView);
  if (game.find(Alert)) await game.tap('确定');
  else if (consent) await game.tap(consent.gBtnAgree);
  else if (notice) notice.closeView();
  else if (login) await game.tap(login.gBtnStart);
}
