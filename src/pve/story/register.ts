/*
 * Importing this module is enough to register the story's controller.
 */
import { registerController } from '#core/app/controllers';
import { StoryController } from './StoryController';

registerController(StoryController);
