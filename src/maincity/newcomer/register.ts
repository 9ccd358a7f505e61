import { registerWindow } from '#ui/window/windows';
import { NewcomerTipsView } from './NewcomerTipsView';

registerWindow('mainUI.NewcomerTipsView', NewcomerTipsView);
