/*
 * Lays out the cards of one main class below a heading and sets its own height to match. Cards are
 * kept between calls and given new tasks, so `rows` has one entry per task after `setDataList`.
 */
import type { Image } from '#core/picture/Image';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SideTaskVo } from '../SideTaskVo';
import { SideTaskItemView } from './SideTaskItemView';

const HEADING = 47;
const PITCH = 174;

/** The side tasks of a main class, with a heading. */
export class SideTaskMainClassItemView extends BaseContainer {
  gImgIcon: Image;
  gImgTitle: Image;
  rows: SideTaskItemView[];

  constructor() {
    super('skins.sideTaskMainClassItemView');
    this.rows = [];
  }

  setDataList(mainClass: number, tasks: readonly SideTaskVo[]): void {
    this.gImgIcon.source = `mainUI_json.task_mainClass_icon_${mainClass}_png`;
    this.gImgTitle.source = `taskPanel_json.main_class_text_${mainClass}_png`;
    // Five cards and three tasks: `splice(3)` cuts off cards 3 and 4, which are then taken off the
    // display.
    for (const row of this.rows.splice(tasks.length)) row.removeFromParent();
    tasks.forEach((task, i) => {
      this.rows[i] ??= this.addChild(new SideTaskItemView());
      this.rows[i].y = HEADING + PITCH * i;
      this.rows[i].setData(task);
    });
    // Three tasks make 47 + 174 * 3 = 569.
    this.height = HEADING + PITCH * tasks.length;
  }
}
