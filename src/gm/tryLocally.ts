import { App } from '#core/app/App';
import { EventName } from '#core/bus/EventName';
import { LumEvent } from '#core/bus/LumEvent';
import { tutorial } from '#guide/tutorial/tutorial';
import { Message } from '#ui/message/Message';

/** Runs commands that only concern this client. Returns false if the server has to run the command. */
export function tryLocally(text: string): boolean {
  const [name, first, second, ...others] = text.split(' ');
  const hasTwo = second !== undefined && !others.length;
  switch (name) {
    case 'sb_eff':
      if (first) App.testParam = Number(first);
      Message.show(`${App.testParam} `);
      return true;
    case 'skill_offset':
      if (first) App.skillEffectOffSetX = Number(first);
      if (second) App.skillEffectOffSetY = Number(second);
      Message.show(`${App.skillEffectOffSetX}_${App.skillEffectOffSetY}`);
      return true;
    case 'new':
      if (!hasTwo) return false;
      App.GameDispatcher.dispatchEvent(
        new LumEvent(EventName.UPLOAD_GUIDE_DATA, { stage: first, step: Number(second) }),
      );
      return true;
    case 'setnew':
      // Returns false so that the server also gets the command, and saves the step.
      if (hasTwo) tutorial.recordGuideData(first, Number(second));
      return false;
    default:
      return false;
  }
}
