import { buffIcon } from '../../families/buffIcon';

export default buffIcon({ name: 'BuffIconCd', progress: 'cdProgress' });
