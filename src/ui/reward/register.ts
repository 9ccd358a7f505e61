/*
 * Replaces the default `show`, which runs only the callback, with the panel's.
 */
import { GetRewardTipsPanel } from './GetRewardTipsPanel';
import { rewardQuestions } from './rewardQuestions';

rewardQuestions.show = GetRewardTipsPanel.show;
