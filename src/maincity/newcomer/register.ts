/*
 * Registers the newcomer window under its name and declares the type that belongs to it.
 */
import { registerWindow } from '#ui/window/windows';
import { NewcomerTipsView } from './NewcomerTipsView';

declare module '#ui/window/windows' {
  interface Windows {
    'mainUI.NewcomerTipsView': NewcomerTipsView;
  }
}

registerWindow('mainUI.NewcomerTipsView', NewcomerTipsView);
