/*
 * Importing this module is enough: it registers the war activity controller and gives the HUD its
 * icon bar factory.
 */
import { registerController } from '#core/app/controllers';
import { hudQuestions } from '#maincity/hud/hudQuestions';
import { WarAcitvityIconBar } from './WarAcitvityIconBar';
import { WarActivityController } from './WarActivityController';

registerController(WarActivityController);

hudQuestions.makeView.warIconBar = () => new WarAcitvityIconBar();
