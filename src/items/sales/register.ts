/*
 * Registers the sales window under its name and makes the sell action of the item tips open it for
 * that item.
 */
import { tipQuestions } from '#ui/tips/tipQuestions';
import { registerWindow } from '#ui/window/windows';
import { SalesController } from './SalesController';
import { SalesView } from './SalesView';

declare module '#ui/window/windows' {
  interface Windows {
    SalesView: SalesView;
  }
}

registerWindow('SalesView', SalesView);
tipQuestions.sell = (item) => SalesController.getInstance().openView(item);
