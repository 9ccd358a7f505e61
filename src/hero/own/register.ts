import { registerController } from '#core/app/controllers';
import { HeroController } from './HeroController';
import { HeroManager } from './HeroManager';
import { tellLack } from './tellLack';

registerController(HeroController);
HeroManager.tellLack = tellLack;
