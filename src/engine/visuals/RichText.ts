// Label with markup for colours and sizes; see `markup.ts`.
import { layoutText, type TextLayout } from '../text/layout';
import { parseMarkup } from '../text/markup';
import { Label } from './Label';

export class RichText extends Label {
  protected override readonly isPlain: boolean = false;

  protected override place(): TextLayout {
    const { lineHeight, align } = this;
    // The base size goes to the parser rather than the layout because markup can change it within
    // the text. With `fit` at 'grow', the node's width is not passed.
    return layoutText(parseMarkup(this.text, this.size), {
      align,
      ...(lineHeight !== undefined && { lineHeight }),
      ...(this.fit !== 'grow' && { width: this.node.width }),
    });
  }
}
