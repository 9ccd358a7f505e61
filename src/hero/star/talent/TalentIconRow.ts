/*
 * Keeps one icon per talent under a holder and reports the talent whose icon is tapped. A call to
 * show() reuses the icons it has, adds those it lacks and disposes of the surplus. Since a reused
 * icon gets only new data and a new position, call select() after show() to bring the marks up to
 * date.
 */
import type { DisplayObject } from '#engine/display/DisplayObject';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import type { HeroTalentConfigVo } from '../../config/configs';
import { HeroTalentIcon } from './HeroTalentIcon';

/** The icons of all talents of a star, in a row. */
export class TalentIconRow {
  readonly icons: HeroTalentIcon[] = [];

  constructor(
    private readonly holder: DisplayObject,
    private readonly onPicked: (talent: HeroTalentConfigVo) => void,
  ) {}

  show(talents: readonly HeroTalentConfigVo[], x = 0, y = 0, pitch = 0): void {
    // With five icons and three talents, splice(3) takes the last two out of the list and returns
    // them; with too few icons it returns none.
    for (const icon of this.icons.splice(talents.length)) {
      icon.removeEventListener(EngineTouchEvent.TOUCH_TAP, this.onTap, this);
      icon.dispose();
    }
    talents.forEach((talent, at) => {
      this.icons[at] ??= this.addIcon();
      this.icons[at].data = talent;
      this.icons[at].position.set(x + pitch * at, y);
    });
  }

  select(talent: HeroTalentConfigVo | null): void {
    // Talents are compared by reference, so an equal copy marks nothing, and null clears the
    // marks.
    for (const icon of this.icons) icon.select = icon.data === talent;
  }

  private addIcon(): HeroTalentIcon {
    const icon = this.holder.addChild(HeroTalentIcon.getIcon());
    icon.addEventListener(EngineTouchEvent.TOUCH_TAP, this.onTap, this);
    return icon;
  }

  private onTap({ target }: EngineTouchEvent): void {
    const talent = this.icons.find((icon) => icon === target)?.data;
    if (talent) this.onPicked(talent);
  }
}
