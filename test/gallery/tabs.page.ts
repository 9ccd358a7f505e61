/*
 * Stacks one window for each format in a table, then puts a tab bar that belongs to no window on
 * an image below them. The loop leaves the current format in a static field of the window class,
 * and the method that makes the tabs reads it from there.
 */
import { Image } from '#core/picture/Image';
import type { Stage } from '#engine/display/Stage';
import { Group } from '#engine/layout/Group';
import { furnish } from '#test/game/furnish';
import { PopTabPanel } from '#ui/window/PopTabPanel';
import { TabBar } from '#ui/window/TabBar';
import { TabData } from '#ui/window/TabData';

/** Background, gap and width of a tab, as windows have them. */
const FORMATS = [
  [106, -1, 152],
  [106, -8, 124],
  [50, -10, 174],
  [9, 1, 162],
  [0, -1, 152],
] as const;

class Tabs extends PopTabPanel {
  static format: (typeof FORMATS)[number];

  protected override initTabDatas(): void {
    const [background, gap, width] = Tabs.format;
    this.gTabDatas = ['武将', '装备', '珍宝', '兵符'].map((name) => new TabData(width, name));
    this.setTabBtnFormat(background, gap);
  }
}

/** The top of main windows with each kind of tab bar, and bars that stand alone. */
export default async function show(stage: Stage): Promise<void> {
  await furnish(stage);
  const room = stage.addChild(new Group());
  FORMATS.forEach((format, i) => {
    // Set before the constructor runs, so the format is there even if the base class asks for the
    // tabs while it is being constructed.
    Tabs.format = format;
    const window = room.addChild(new Tabs());
    window.setSize(640, 300);
    window.setTitle(format.join(' '));
    window.gBgMask.visible = false;
    // The step is smaller than the height of 300, so a window covers the lower part of the one
    // before: they start at -16, 120, 256 and so on.
    window.position.set(0, i * 136 - 16);
    window.setIndex(0);
    window.addTabBtnBubbleByIndex(1);
  });
  const below = room.addChild(new Image('skin_bg_json.skin_bg_1_png'));
  below.position.set(0, 1080);
  below.width = 640;
  below.height = 60;
  const alone = room.addChild(new TabBar(2, 'page'));
  alone.setTabs(['全部', '步兵', '骑兵', '弓兵', '水军'].map((name) => new TabData(89, name, 22, 57)));
  alone.y = 1080;
}
