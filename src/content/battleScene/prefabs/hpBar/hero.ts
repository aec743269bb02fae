import { hpBar } from '../../families/hpBar';

export default hpBar({ width: 132, fill: 'leaf', number: true });
