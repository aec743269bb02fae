import { hpBar } from '../../families/hpBar';

export default hpBar({ width: 84, fill: 'berry', pale: true });
