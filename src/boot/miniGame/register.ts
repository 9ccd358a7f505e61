/*
 * Lets the host start the mini game through `playMiniGame`.
 */
import { clientSide } from '../host/clientSide';
import { MiniGameController } from './MiniGameController';

clientSide.playMiniGame = () => MiniGameController.getInstance().play();
