/*
 * Connects the tutorial with the rest of the game when the module is loaded. It registers the
 * controller and fills the hooks of `tutorial`, `rewardQuestions` and `tipQuestions` with
 * functions, so that their callers needn't import the controller or the queue of windows.
 */
import { registerController } from '#core/app/controllers';
import { rewardQuestions } from '#ui/reward/rewardQuestions';
import { tipQuestions } from '#ui/tips/tipQuestions';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { GuideController } from './GuideController';
import { whenCalm } from './popUps';
import { tutorial } from './tutorial';

/**
 * The instance is looked up at each call, not when the module is loaded.
 */
const controller = () => GuideController.getInstance();

registerController(GuideController);

tutorial.pointAt = (point) => {
  // A place that isn't the current step is ignored, so screens can offer their controls without
  // checking first.
  if (tutorial.checkIsInGuide(point.stage, point.step)) controller().doGuide(point, point.tap);
};
tutorial.doMainTaskGuide = (x, y, view) => controller().doMainTaskGuide({ x, y, view });
tutorial.showGuideDialogue = (onEnd) => controller().showGuideDialogue(onEnd);
tutorial.showDescription = (id, parts) => controller().showGuideDescribe(id, parts);
tutorial.removeGuideArrow = () => {
  if (tutorial.isStageRunning()) controller().removeGuideArrow();
};

rewardQuestions.whenCalm = whenCalm;
// While all windows are being closed, what follows a reward waits for a calm screen. Otherwise it
// appears at once.
rewardQuestions.afterClosing = (show) => (PopPanelManager.getInstance().isClosingAll ? whenCalm(show) : show());

tipQuestions.guideToUse = (view, tap) => {
  // Outside step 3 nothing is pointed at, and the result tells the caller so.
  tutorial.pointAt({ stage: 'USE_BAG_HERO_DEBRIS', step: 3, view, tap });
  return tutorial.checkIsInGuide('USE_BAG_HERO_DEBRIS', 3);
};
