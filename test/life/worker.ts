// Worker process that simulates one player and sends a line per day.
import { habits } from './habits';
import { live } from './live';

const [, , name, days] = process.argv;
for await (const line of live(habits.find((one) => one.name === name)!, Number(days))) process.send!(line);
process.disconnect();
