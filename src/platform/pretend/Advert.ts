// An advert on the screen. Whoever shows it says what happens at its end.
import { Component } from '../../engine/component';

/** As the phone calls it: watched to the end, or left early. */
export type Ending = 'finish' | 'cancel';

export abstract class Advert extends Component {
  end: (ending: Ending) => void = () => {};
}
