import brush from '@fontsource/ma-shan-zheng/files/ma-shan-zheng-chinese-simplified-400-normal.woff2?url';
import reading from '@fontsource/noto-serif-sc/files/noto-serif-sc-chinese-simplified-600-normal.woff2?url';
import { Graphics } from '#engine/display/Graphics';
import type { Stage } from '#engine/display/Stage';
import { TextField } from '#engine/text/TextField';

export default async function show(stage: Stage): Promise<void> {
  await Promise.all([load('Noto Serif SC', reading), load('Ma Shan Zheng', brush)]);
  TextField.defaultFontFamily = 'Noto Serif SC';
  const back = stage.addChild(new Graphics());
  back.rect(0, 0, stage.stageWidth, stage.stageHeight).fill(0xe8dcc0);
  const t = stage.addChild(new TextField('主公，粮草已备齐，共12,500石。'));
  t.position.set(20, 20);
  t.size = 24;
  t.textColor = 0x302010;
}

async function load(family: string, url: string): Promise<void> {
  const face = new FontFace(family, `url(${url})`);
  document.fonts.add(await face.load());
}
