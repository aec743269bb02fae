// Cell of a `ListView`. Cells are reused for other records, so `setData` must set everything.
import { UiComponent } from './UiComponent';

export class ListItem<T = unknown> extends UiComponent {
  setData(_data: T, _index: number): void {}
}
