/*
 * Draws one small texture in four ways: as it is, stretched, nine-sliced, and inside a group that
 * is turned and mirrored. All four sprites share the texture, so any difference between them comes
 * from their own settings or their group.
 */
import { Texture } from 'pixi.js';
import { Container } from '#engine/display/Container';
import { Graphics } from '#engine/display/Graphics';
import { Sprite } from '#engine/display/Sprite';
import type { Stage } from '#engine/display/Stage';

/** Stretching, nine-slicing, mirroring and turning must not disturb each other. */
export default function show(stage: Stage): void {
  const back = new Graphics();
  back.rect(0, 0, stage.stageWidth, stage.stageHeight).fill(0xe8dcc0);
  stage.addChild(back);
  const texture = frame();
  const plain = stage.addChild(new Sprite(texture));
  plain.position.set(20, 20);
  const stretched = stage.addChild(new Sprite(texture));
  stretched.position.set(120, 20);
  stretched.width = 200;
  const sliced = stage.addChild(new Sprite(texture));
  sliced.position.set(340, 20);
  // The grid leaves 20 on each side of the 64 wide texture: 20 + 24 + 20.
  sliced.scale9Grid = { x: 20, y: 20, width: 24, height: 24 };
  sliced.width = 260;
  sliced.height = 120;
  const group = stage.addChild(new Container());
  group.position.set(200, 300);
  group.angle = 15;
  group.scaleX = -1;
  const inGroup = group.addChild(new Sprite(texture));
  inGroup.width = 128;
  inGroup.height = 128;
  inGroup.pivot.set(64, 64);
}

function frame(): Texture {
  const canvas = document.createElement('canvas');
  canvas.width = canvas.height = 64;
  const pen = canvas.getContext('2d') as CanvasRenderingContext2D;
  pen.fillStyle = '#a02020';
  pen.fillRect(0, 0, 64, 64);
  pen.strokeStyle = '#e0b040';
  pen.lineWidth = 6;
  pen.strokeRect(6, 6, 52, 52);
  // The white square marks one corner, which makes mirroring and turning visible. It ends at 20,
  // so it lies wholly in a corner that nine-slicing doesn't stretch.
  pen.fillStyle = '#fff';
  pen.fillRect(10, 10, 10, 10);
  return Texture.from(canvas);
}
