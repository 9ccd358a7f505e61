/*
 * Opens a plain main window with a text title and then a smaller dialog with a picture title, a
 * text and a button. The dialog gets its size and content before it opens, and it opens second
 * because it belongs over the main window.
 */
import type { Stage } from '#engine/display/Stage';
import { furnish } from '#test/game/furnish';
import { UIManager } from '#ui/widget/UIManager';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';

/** A dialog over a main window whose title is a text. */
export default async function show(stage: Stage): Promise<void> {
  await furnish(stage);
  const main = new PopPanel();
  main.setTitle('城中府库');
  main.open();
  const dialog = new PopPanel('', Frame.DIALOG);
  dialog.setSize(588, 520);
  dialog.setSubImgTitle(61);
  const label = dialog.addChild(UIManager.createLabel('每日子时，各城府库重新点算。\n攻下的城池越多，所得越丰。'));
  label.size = 24;
  label.textColor = 0xd6cead;
  label.lineSpacing = 12;
  label.position.set(40, 90);
  const button = dialog.addChild(UIManager.createButton(17));
  button.label = '知道了';
  button.anchors = { horizontalCenter: 0, bottom: 40 };
  dialog.open();
}
