/*
 * Fills the stage with sprites that share one texture and with text labels, then times the script
 * work of changing them in each frame. `frames` builds both groups, moves every picture and
 * rewrites some labels, and returns sorted times. `measure` reads its two results from that list
 * by position, so the list has to stay in ascending order.
 */
import { Texture } from 'pixi.js';
import { Container } from '#engine/display/Container';
import { Sprite } from '#engine/display/Sprite';
import { Engine } from '#engine/Engine';
import { TextField } from '#engine/text/TextField';
import { timeWork } from '#test/game/timeFrames';

/** In milliseconds of script time. */
export const limits = {
  'a frame with 1,000 moving pictures and 300 labels, 30 of them changing': 10,
  'the same, in 95 of 100 frames': 20,
};

const PICTURES = 1000;
const LABELS = 300;
const CHANGING = 30;
const FRAMES = 150;

export async function measure(): Promise<Record<keyof typeof limits, number>> {
  const times = await frames();
  return {
    'a frame with 1,000 moving pictures and 300 labels, 30 of them changing': times[Math.floor(times.length * 0.5)],
    'the same, in 95 of 100 frames': times[Math.floor(times.length * 0.95)],
  };
}

async function frames(): Promise<number[]> {
  const { stage } = Engine.getInstance();
  const pictures = stage.addChild(new Container());
  const texture = seal();
  for (let i = 0; i < PICTURES; i++) pictures.addChild(new Sprite(texture));
  const labels = stage.addChild(new Container());
  for (let i = 0; i < LABELS; i++) {
    const label = labels.addChild(new TextField(`第${i}队 兵力${i * 37}`));
    label.size = 20;
    label.position.set((i % 5) * 128, Math.floor(i / 5) * 18);
  }
  const times = await timeWork(
    (n) => n < FRAMES,
    (n) => {
      pictures.children.forEach((picture, i) => {
        picture.x = 320 + 300 * Math.sin(n / 30 + i);
        picture.y = 568 + 500 * Math.cos(n / 40 + i * 1.3);
      });
      for (let i = 0; i < CHANGING; i++) {
        // Takes every tenth label, from 0 to 290. The term `n * 11` gives it another text in each
        // frame, so no frame sets the text that is already there.
        (labels.children[i * 10] as TextField).text = `第${i}队 兵力${i * 37 + n * 11}`;
      }
    },
  );
  stage.removeChildren();
  // Drops the first 50 of 150 frames as a warm-up. Of the 100 that remain, `measure` takes the
  // entries at 50 and 95.
  return times.slice(FRAMES / 3).sort((a, b) => a - b);
}

function seal(): Texture {
  const canvas = document.createElement('canvas');
  canvas.width = canvas.height = 32;
  const pen = canvas.getContext('2d') as CanvasRenderingContext2D;
  pen.fillStyle = '#a02020';
  pen.fillRect(2, 2, 28, 28);
  return Texture.from(canvas);
}
