import { registerController } from '#core/app/controllers';
import { hudQuestions } from '#maincity/hud/hudQuestions';
import { ZhengbaRadarView } from '../radar/ZhengbaRadarView';
import { ZhengbaController } from './ZhengbaController';

registerController(ZhengbaController);

hudQuestions.makeView.contestRadar = () => new ZhengbaRadarView();
