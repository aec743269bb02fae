import { buffIcon } from '../../families/buffIcon';

export default buffIcon({ name: 'BuffIconDuration', label: 'durationLabel' });
