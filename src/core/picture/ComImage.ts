import { Image } from './Image';

/** The picture that skins are made of. */
export class ComImage extends Image {}
