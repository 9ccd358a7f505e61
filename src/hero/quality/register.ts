import { registerController } from '#core/app/controllers';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { HandlerType } from '#core/const/HandlerType';
import { registerJump } from '#guide/functionOpen/jumps';
import { registerWindow } from '#ui/window/windows';
import { HeroUpgradeQualityController } from './HeroUpgradeQualityController';
import { HeroUpgradeQualityTabPanel } from './HeroUpgradeQualityTabPanel';

declare module '#ui/window/windows' {
  interface Windows {
    'heroUpgradeQuality.HeroUpgradeQualityTabPanel': HeroUpgradeQualityTabPanel;
  }
}

registerController(HeroUpgradeQualityController);
registerWindow('heroUpgradeQuality.HeroUpgradeQualityTabPanel', HeroUpgradeQualityTabPanel);
registerJump(HandlerType.OPEN_UPGRADE_QUALITY, () => GameDispatcher.send(EventName.OPEN_HERO_UPGRADE_QUALITY_PANEL));
