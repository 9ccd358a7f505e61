import { registerWindow } from '#ui/window/windows';
import { RewardBoxView } from './RewardBoxView';

declare module '#ui/window/windows' {
  interface Windows {
    RewardBoxView: RewardBoxView;
  }
}

registerWindow('RewardBoxView', RewardBoxView);
