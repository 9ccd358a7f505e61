import { produce, recipeVersion } from '#content/index';
import { readSettings } from '../tools/settings';
import { Game } from './game/Game';
import type { RunningSandbox, ServeOptions } from './serve';
import { serve } from './serve';
import { attachGame } from './socket';
import { World } from './World';
import { answerAgreements } from './web/agreements';
import { answerConfiguration } from './web/configuration';
import { answerPage } from './web/page';
import { answerResources } from './web/resources';
import { answerServices } from './web/services';
import { refuseUnreadable } from './web/unreadable';
import { webServices } from './web/webServices';

const MINUTE = 60_000;

/** Tests change the world and the game while the client runs. */
export interface Sandbox extends RunningSandbox {
  /** What the web services remember and how they behave. */
  readonly world: World;
  readonly game: Game;
}

/** The client with all that it talks to, in this process. */
export async function openSandbox(options?: ServeOptions): Promise<Sandbox> {
  const settings = readSettings();
  const world = new World();
  const handlers = [
    refuseUnreadable,
    answerServices(webServices(settings, world)),
    answerConfiguration(settings, recipeVersion),
    answerAgreements,
    answerResources(produce),
  ];
  const served = await serve(handlers, (page) => answerPage(settings, world, page, options?.built), options);
  const game = attachGame(served.server, new Game(world));
  const ticking = [setInterval(() => game.tick(), 200), ...slowDown(game)];
  return {
    ...served,
    world,
    game,
    async close() {
      ticking.forEach(clearInterval);
      // `served.close` waits until no client is connected any more, so the game closes the connections first.
      game.stop();
      await served.close();
    },
  };
}

/** LINE_DELAY names the milliseconds that each answer takes, LINE_STILL those of every minute in which none arrives. */
function slowDown({ line }: Game): NodeJS.Timeout[] {
  const [delay, still] = [process.env.LINE_DELAY, process.env.LINE_STILL].map((text) => Number(text) || 0);
  if (!delay && !still) return [];
  line.delay = delay;
  const move = () => {
    line.isStill = Date.now() % MINUTE < still;
    line.tick();
  };
  return [setInterval(move, 10)];
}
