import { Texture } from 'pixi.js';
import { Graphics } from '#engine/display/Graphics';
import { Sprite } from '#engine/display/Sprite';
import type { Stage } from '#engine/display/Stage';
import { Engine } from '#engine/Engine';
import { Clock } from '#engine/time/Clock';
import { type EasingFamily, ease } from '#engine/time/ease';
import { tween } from '#engine/time/tween';

const SIZE = 130;

/** The curves of all easings, drawn by tweens; below, one movement on clocks of four rates. */
export default function show(stage: Stage): void {
  const { linear, ...families } = ease;
  const rows: [string, EasingFamily][] = [['linear', { in: linear, out: linear, inOut: linear }]];
  rows.push(...Object.entries<EasingFamily>(families));
  rows.forEach(([name, family], row) => {
    const x = 20 + (row % 3) * 205;
    const y = 50 + Math.floor(row / 3) * 200;
    addLabel(stage, name, x, y - 34);
    plot(stage, x, y, family.in, 0xff8060);
    plot(stage, x, y, family.out, 0x60c0ff);
    plot(stage, x, y, family.inOut, 0xffffff);
  });

  for (let rate = 1; rate <= 4; rate++) {
    const clock = new Clock(Engine.getInstance().clock);
    clock.rate = rate;
    const y = 830 + rate * 50;
    addLabel(stage, `× ${rate}`, 20, y - 14);
    const ball = stage.addChild(new Graphics());
    ball.circle(0, 0, 16).fill(0xe0b040);
    ball.position.set(100, y);
    tween(ball, { clock, loop: true })
      .to({ x: 600 }, 2000, ease.quad.inOut)
      .to({ scaleX: 0.3, scaleY: 1.4 }, 200)
      .to({ scaleX: 1, scaleY: 1 }, 200, ease.back.out)
      .wait(200)
      .to({ x: 100 }, 2000, ease.bounce.out);
  }
}

/**
 * Draws the curve of an easing with two tweens. They run on a clock of their own, which is moved to their end at once.
 */
function plot(stage: Stage, x: number, y: number, easing: (ratio: number) => number, color: number): void {
  const clock = new Clock();
  const pen = { x: 0, y: SIZE };
  const line = stage.addChild(new Graphics());
  line.position.set(x, y);
  line.moveTo(pen.x, pen.y);
  tween(pen, { clock }).to({ y: 0 }, 50, easing);
  tween(pen, { clock, onStep: () => line.lineTo(pen.x, pen.y) }).to({ x: SIZE }, 50);
  for (let step = 0; step <= 50; step++) clock.advance(1);
  line.stroke({ width: 3, color });
}

/** Draws a text with the browser instead of `TextField`, which has a page of its own. */
export function addLabel(stage: Stage, text: string, x: number, y: number): void {
  const canvas = document.createElement('canvas');
  canvas.width = 600;
  canvas.height = 30;
  const pen = canvas.getContext('2d') as CanvasRenderingContext2D;
  pen.font = '22px sans-serif';
  pen.fillStyle = '#fff';
  pen.fillText(text, 0, 22);
  stage.addChild(new Sprite(Texture.from(canvas))).position.set(x, y);
}
