/*
 * Gives every hero a text for sharing with the hero's name in it, and one common picture.
 */
import { rowsOf } from '../../../tables';

export default () =>
  Object.fromEntries(
    Object.entries(rowsOf<{ name: string }>('hero')).map(([id, hero]) => [
      id,
      {
        desc: `${hero?.name}已入我帐下，快来一同征战！`,
        imgNum: 1,
        imgAddr: 'resource/assets/image/activity/shareBg.jpg',
      },
    ]),
  );
