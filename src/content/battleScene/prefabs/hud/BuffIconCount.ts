import { buffIcon } from '../../families/buffIcon';

export default buffIcon({ name: 'BuffIconCount', label: 'countLabel' });
