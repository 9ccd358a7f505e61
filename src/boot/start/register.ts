/*
 * Gives the host's side two callbacks that look up EnterGameController only when called.
 */
import { clientSide } from '../host/clientSide';
import { EnterGameController } from './EnterGameController';

clientSide.start = () => EnterGameController.getInstance().gameStart();
clientSide.subPackageLoaded = () => EnterGameController.getInstance().wxSubPackLoadComplete();
