import { generate } from './generate';
import { startServer } from './server';

/** `--live`: the page comes from its sources and reloads. Another word names the page to begin with. */
const words = process.argv.slice(2);
const live = words.includes('--live');
const page = words.find(word => !word.startsWith('--')) ?? '';
const port = Number(process.env.PORT ?? 8080);

const problems = await generate();
if (problems.length) console.error([...problems, 'The game starts with what was made before.'].join('\n'));
try {
  const address = await startServer(port, live);
  console.log(`The game runs at ${address}${page}`);
} catch (error) {
  const { code, message } = error as NodeJS.ErrnoException;
  const other = `PORT=${port + 1}`;
  if (code === 'EADDRINUSE') console.error(`Port ${port} is taken. Name another one: ${other} npm start`);
  else if (code === 'EBUSY')
    console.error(`${message} For one beside it, with other players: ${other} DATA=.data2 npm start`);
  else throw error;
  process.exit(1);
}
