import { ErrorCode, Refusal } from '../ErrorCode';
import { Feature } from '../Feature';

/** Takes the clients' log records, and keeps the last ones for whoever wants to see them. */
export const logsFeature = new Feature('logs');

type LogRecord = Record<string, unknown>;

const mostRecords = 2000;
/** In letters; a client's own records have some hundreds, or a few thousand with an error's trace. */
const longestRecord = 20_000;
const records = logsFeature.memory(() => [] as LogRecord[]);

/** A batch is a list of envelopes, each with its record as text. */
logsFeature.serve(/^\/(flume|fj)$/, ({ body }, world) => {
  const kept = records(world);
  kept.push(...readBatch(body));
  kept.splice(0, Math.max(0, kept.length - mostRecords));
  return '';
});

function readBatch(body: string): LogRecord[] {
  try {
    const batch: { headers: { product: string }; body: string }[] = JSON.parse(body);
    const fitting = batch.filter(({ body: record }) => record.length <= longestRecord);
    return fitting.map(({ headers, body: record }) => ({ product: headers.product, ...JSON.parse(record) }));
  } catch {
    throw new Refusal(ErrorCode.BadRequest);
  }
}

/** The records in the order in which they came; with a name only those of that kind. */
logsFeature.control('logs', (world, name?: string) =>
  records(world).filter(record => !name || record.log_name === name || record.event_type === name),
);
