// A cell of a long list. The same cell shows one record after the other, so fill in everything each time.
import { UiComponent } from './UiComponent';

export class ListItem<T = unknown> extends UiComponent {
  setData(_data: T, _index: number): void {}
}
