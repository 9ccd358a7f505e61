import { Message } from '#ui/message/Message';
import { SocketController } from '../connection/SocketController';
import { LoadingView } from './LoadingView';

// Before the connection, what the player is told belongs to the login, which goes on over the loading screen.
Message.isCovered = () => LoadingView.isShow && SocketController.getInstance().hasConnected;
