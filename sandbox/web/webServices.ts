/*
 * Joins the services for login, reports, recharge and sharing into one function that picks a
 * service by the path of a URL. They all get the same world, through which they share state.
 */
import type { Settings } from '../../tools/settings';
import type { World } from '../World';
import { loginServices } from './login';
import { rechargeServices } from './recharge';
import { reportServices } from './reports';
import { type Ask, askServices } from './services';
import { sharingServices } from './sharing';

/** Everything that the client asks over HTTP and that isn't a file. */
export function webServices(settings: Settings, world: World): Ask {
  // If two services had the same path, the later one in this list would win, as `askServices`
  // fills its map in this order.
  const services = [
    ...loginServices(settings, world),
    ...reportServices(settings, world),
    ...rechargeServices(settings, world),
    ...sharingServices(world),
  ];
  return askServices(services, world);
}
