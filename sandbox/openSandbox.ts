import { produce, recipeVersion } from '#content/index';
import type { Sandbox as Served, ServeOptions } from './serve';
import { serve } from './serve';
import { readSettings } from './settings';
import { World } from './World';
import { answerAgreements } from './web/agreements';
import { answerConfiguration } from './web/configuration';
import { loginServices } from './web/login';
import { rechargeServices } from './web/recharge';
import { reportServices } from './web/reports';
import { answerResources } from './web/resources';
import { answerServices } from './web/services';

export interface Sandbox extends Served {
  /** What the stand-in remembers and how it behaves; tests change it while the client runs. */
  readonly world: World;
}

/** The client with all that it talks to, in this process. */
export async function openSandbox(options?: ServeOptions): Promise<Sandbox> {
  const settings = readSettings();
  const world = new World();
  const services = [
    ...loginServices(settings, world),
    ...reportServices(settings, world),
    ...rechargeServices(settings),
  ];
  const handlers = [
    answerServices(services, world),
    answerConfiguration(settings, recipeVersion),
    answerAgreements,
    answerResources(produce, recipeVersion),
  ];
  return { ...(await serve(handlers, options)), world };
}
