/*
 * Runs the resource manager on files that are made in the page: in place of the network, a
 * function answers each address with JSON or with a picture drawn on a canvas. That function has
 * to be set before the configuration is loaded, and the configuration before the group that it
 * defines.
 */
import type { Texture } from 'pixi.js';
import { Graphics } from '#engine/display/Graphics';
import { Sprite } from '#engine/display/Sprite';
import type { Stage } from '#engine/display/Stage';
import { ResourceManager } from '#engine/res/ResourceManager';
import { Clock } from '#engine/time/Clock';

/**
 * The group has 31 keys, the sheet and tile/0.png to tile/29.png. Only the sheet has an entry
 * under the resources.
 */
const CONFIG = {
  groups: [{ name: 'all', keys: ['seals_json', ...Array.from({ length: 30 }, (_, i) => `tile/${i}.png`)] }],
  resources: [{ name: 'seals_json', type: 'sheet', url: 'seals.json' }],
};
const SHEET = {
  file: 'seals.png',
  frames: {
    whole: { x: 0, y: 0, w: 100, h: 100 },
    // The left half of the second seal. The other half was transparent and has been cut off.
    half: { x: 100, y: 0, w: 50, h: 100, offX: 0, offY: 0, sourceW: 100, sourceH: 100 },
  },
};

/**
 * Top: a frame, a trimmed frame in the box of its full size, and a picture that was released and freed while
 * it was off the stage, and is drawn again. Below: thirty pictures that a group has loaded.
 */
export default async function show(stage: Stage): Promise<void> {
  const resources = ResourceManager.getInstance();
  resources.attach(stage);
  resources.setFetch(async (url) => new Response(await file(url)));
  await resources.loadConfig('config.json');
  const back = stage.addChild(new Graphics());
  // The white box is as large as the trimmed frame before its cut and lies just where that is
  // placed. Its right half has to stay white.
  back.rect(0, 0, stage.stageWidth, stage.stageHeight).fill(0xe8dcc0).rect(160, 20, 100, 100).fill(0xffffff);
  await resources.loadGroup('all');

  const place = (texture: Texture | null, x: number, y: number) => {
    const sprite = stage.addChild(new Sprite(texture ?? undefined));
    sprite.position.set(x, y);
    return sprite;
  };
  place(resources.get('seals_json.whole'), 20, 20);
  place(resources.get('seals_json.half'), 160, 20);
  // Six to a row: tile 8 goes to 220, 260. The tiles are 90 wide, which leaves gaps of 10.
  for (let i = 0; i < 30; i++) place(resources.get(`tile/${i}.png`), 20 + (i % 6) * 100, 160 + Math.floor(i / 6) * 100);

  const kept = place(await resources.load('released/1.png'), 300, 20);
  await frames(3);
  kept.removeFromParent();
  resources.release('released/1.png');
  // The release needn't take effect at once, so this asks until the manager no longer has the
  // picture. Only then does the sprite return, without being given a new texture.
  while (resources.get('released/1.png')) await frames(1);
  stage.addChild(kept);
}

function frames(count: number): Promise<void> {
  return new Promise((done) => Clock.getInstance().setTimeout(done, null, count * 33));
}

async function file(url: string): Promise<Blob | string> {
  if (url === 'config.json') return JSON.stringify(CONFIG);
  if (url === 'seals.json') return JSON.stringify(SHEET);
  const canvas = document.createElement('canvas');
  // The sheet gets two seals side by side, 200 by 100 in all, to fit the frames in SHEET. Any
  // other picture shows the first number in its address, such as 7 for tile/7.png.
  const seals = url === 'seals.png' ? ['A', 'B'] : [/\d+/.exec(url)?.[0] ?? ''];
  const size = seals.length > 1 ? 100 : 90;
  canvas.width = size * seals.length;
  canvas.height = size;
  const pen = canvas.getContext('2d') as CanvasRenderingContext2D;
  pen.font = `${size * 0.6}px serif`;
  pen.textAlign = 'center';
  pen.textBaseline = 'middle';
  seals.forEach((seal, i) => {
    pen.fillStyle = '#a02020c0';
    pen.fillRect(size * i + 4, 4, size - 8, size - 8);
    pen.fillStyle = '#fff';
    pen.fillText(seal, size * (i + 0.5), size / 2);
  });
  // The browser passes null if it can't make the picture, which becomes a rejection here.
  return new Promise((done, fail) => canvas.toBlob((blob) => (blob ? done(blob) : fail(new Error('no picture')))));
}
