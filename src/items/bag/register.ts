import { registerController } from '#core/app/controllers';
import { BagController } from './BagController';

registerController(BagController);
