import { ComImage } from '#core/picture/ComImage';
import { registerTag } from '#engine/theme/tags';
import { SimpleButton } from './button/SimpleButton';
import { Label } from './text/Label';

registerTag('Label', Label);
registerTag('ComImage', ComImage);
registerTag('SimpleButton', SimpleButton);
