import { registerController } from '#core/app/controllers';
import { QueueController } from './QueueController';

registerController(QueueController);
