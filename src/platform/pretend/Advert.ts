// A simulated ad on the screen. `showAdvert` sets `end`, which closes it.
import { Component } from '../../engine/component';

/** Watched to the end, or closed early. The texts are those of the phone's ad service. */
export type Ending = 'finish' | 'cancel';

export abstract class Advert extends Component {
  end: (ending: Ending) => void = () => {};
}
