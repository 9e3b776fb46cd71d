import { generate, isWhole } from './generate';
import { startServer } from './server';

/** `--live`: the page comes from its sources and reloads. Another word names the page to begin with. */
const words = process.argv.slice(2);
const live = words.includes('--live');
const page = words.find(word => !word.startsWith('--')) ?? '';
const port = Number(process.env.PORT || 8080);

const problems = await generate();
if (problems.length) {
  const canStart = isWhole();
  const rest = canStart ? 'starts with what was made before' : 'is not whole, and cannot start before this is mended';
  console.error([...problems, `The game ${rest}.`].join('\n'));
  if (!canStart) process.exit(1);
}
try {
  const address = await startServer(port, live);
  console.log(`The game runs at ${address}${page}`);
} catch (error) {
  const { code, message } = error as NodeJS.ErrnoException;
  if (code === 'EADDRINUSE') console.error(`Port ${port} is taken. Name another one: PORT=${port + 1} npm start`);
  else if (code === 'ERR_SOCKET_BAD_PORT') console.error('PORT must be a number below 65536, such as 8080.');
  else if (code === 'EBUSY') console.error(`${message} Name another folder in DATA.`);
  else throw error;
  process.exit(1);
}
