/*
 * Gives the HUD a factory that makes a new overview per call.
 */
import { hudQuestions } from '#maincity/hud/hudQuestions';
import { PandectPanel } from './PandectPanel';

hudQuestions.makeView.pandect = () => new PandectPanel();
