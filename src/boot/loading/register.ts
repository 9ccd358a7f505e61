import { Message } from '#ui/message/Message';
import { SocketController } from '../connection/SocketController';
import { LoadingView } from './LoadingView';

// Messages wait while a loading screen covers the game. Before the connection they don't, since they belong to the
// login, which is shown above the loading screen.
Message.isCovered = () => LoadingView.isShow && SocketController.getInstance().hasConnected;
