import { registerController } from '#core/app/controllers';
import { sceneParts } from '../scene/sceneParts';
import { MapGridMenuView } from './MapGridMenuView';
import { MapNoticeController } from './MapNoticeController';

registerController(MapNoticeController);
sceneParts.tileMenu = () => MapGridMenuView.getInstance();
