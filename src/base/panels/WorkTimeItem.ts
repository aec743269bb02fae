// Label for the income of a building.
import { Component, type Need } from '../../engine/component';
import type { Label } from '../../engine/visuals/Label';

export class WorkTimeItem extends Component {
  label!: Need<Label>;
}
