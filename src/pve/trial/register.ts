import { registerRows } from '#core/config/tables';
import { HeroTrialManager } from './HeroTrialManager';

registerRows('trialFloor', () => HeroTrialManager.getInstance().floors);
