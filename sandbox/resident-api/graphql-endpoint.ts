/*
 * Answers GraphQL requests over HTTP for one signed-in resident. A request is parsed, validated
 * and tied to its caller before it is executed; root fields then go to the functions in
 * rootFields, and nested fields are read from what those returned. Prepared answers can take the
 * place of a field at either level. What they ask of the whole response is gathered in an
 * interruption object, which is applied once execution has ended.
 */
import {
  defaultFieldResolver,
  execute,
  getNamedType,
  GraphQLError,
  isAbstractType,
  parse,
  validate,
  type DocumentNode,
  type GraphQLFieldResolver,
  type GraphQLResolveInfo,
} from 'graphql';
import type { PreparedAnswer } from '../answers.ts';
import { breakOff, isRecord, origin, readJson, send, sendJson, type Handler } from '../http.ts';
import type { Servers } from '../servers.ts';
import { isResidentName } from '../seed/resident-names.ts';
import type { Context } from './context.ts';
import { rootFields } from './root-fields.ts';
import { readApiSchema, readServerSchema } from './schema.ts';

/** What prepared answers ask of the whole HTTP answer. */
type Interruption = { status?: number; none?: true; delay: number };
type RequestContext = Context & { interruption: Interruption };
type FieldResolver = GraphQLFieldResolver<unknown, RequestContext>;

const failure = (code: string, message = `The API answers ${code}.`) =>
  new GraphQLError(message, { extensions: { code } });

export function graphqlEndpoint({ identity, residents, storage, answers }: Servers): Handler {
  const knownSchema = readApiSchema();
  const schema = readServerSchema();

  // Runs for fields that have no resolver of their own in the schema. A path without a previous
  // step marks a root field.
  const fieldResolver: FieldResolver = (source, args, context, info) => {
    const real = () =>
      info.path.prev
        ? defaultFieldResolver(source, args, context, info)
        : resolveRootField(args, context, info);
    // Root fields are looked up by their schema name, so an alias makes no difference; nested ones
    // go by response keys, so there an alias counts.
    const prepared = answers.take(info.path.prev ? pathInAnswer(info.path) : info.fieldName);
    return prepared ? answerAsPrepared(prepared, real, context, info) : real();
  };

  return async (exchange) => {
    const { query, variables, operationName } = readJson(exchange) ?? {};
    if (typeof query !== 'string') {
      return sendJson(exchange, { errors: [{ message: 'The request holds no query.' }] }, 400);
    }
    let document: DocumentNode;
    try {
      document = parse(query);
    } catch (error) {
      return sendJson(exchange, { errors: [error] }, 400);
    }
    // Validation and execution use different schemas, so a field has to be in both to be answered.
    const errors = validate(knownSchema, document);
    if (errors.length > 0) return sendJson(exchange, { errors }, 400);

    const caller = await identity.caller(exchange);
    // What isn't a resident's name is the code of a failure, and goes out as such.
    if (!isResidentName(caller))
      return sendJson(exchange, { data: null, errors: [failure(caller)] });

    // Made anew for each request: resolvers write to it during execution, and it is read only
    // after execute has settled.
    const interruption: Interruption = { delay: 0 };
    const result = await execute({
      schema,
      document,
      fieldResolver,
      contextValue: {
        resident: caller,
        state: residents.state(caller),
        origin: origin(exchange),
        headers: exchange.headers,
        storage,
        interruption,
      } satisfies RequestContext,
      variableValues: isRecord(variables) ? variables : {},
      operationName: typeof operationName === 'string' ? operationName : undefined,
    });
    exchange.delay += interruption.delay;
    // A broken connection outranks a status, and a status outranks the result.
    if (interruption.none) return breakOff(exchange);
    if (interruption.status) return send(exchange, interruption.status);
    return sendJson(exchange, result);
  };
}

function resolveRootField(
  args: Parameters<FieldResolver>[1],
  context: RequestContext,
  { fieldName }: GraphQLResolveInfo,
) {
  const answer = rootFields[fieldName];
  if (!answer) {
    const message = `The sandbox doesn't answer "${fieldName}" yet: sandbox/resident-api/root-fields.ts lacks it.`;
    // The app itself can't tell why its page is empty.
    console.error(message);
    throw failure('NOT_IMPLEMENTED', message);
  }
  // Queries carry the id directly, mutations inside their input.
  const residencyId = args.residencyId ?? args.input?.residencyId;
  // Events may come before a home is selected; everything else names one of the resident's.
  if (residencyId) {
    const residency = context.state.residencies[residencyId];
    if (!residency) throw failure('RESIDENCY_NOT_FOUND');
    if (residency.accessRemoved) throw failure('RESIDENCY_ACCESS_REMOVED');
  }
  return answer(args as never, context);
}

function answerAsPrepared(
  { answer, delay = 0, carriedOutAfter }: PreparedAnswer,
  real: () => unknown,
  { interruption }: RequestContext,
  info: GraphQLResolveInfo,
) {
  // Here the delay belongs to the real work, not to the response: with 5000 the connection breaks
  // without that wait, and the work is done five seconds later.
  const isLeftAtWork = answer && 'none' in answer && answer.none === 'long before';
  // Several prepared fields in one request don't add up: delays of 300 and 500 make 500.
  if (isLeftAtWork) setTimeout(real, delay);
  else interruption.delay = Math.max(interruption.delay, delay);
  if (carriedOutAfter !== undefined) setTimeout(real, carriedOutAfter);
  if (!answer) return real();
  if ('problem' in answer) {
    const message = 'The sandbox was asked for this problem.';
    // The spread lets a prepared message replace the default one, while the type name comes last
    // and so can't be overridden.
    return { message, ...answer, __typename: answer.problem };
  }
  if ('data' in answer) return withTypeName(answer.data, info);
  if ('error' in answer) throw failure(answer.error, answer.message);
  if ('status' in answer) interruption.status = answer.status;
  else {
    interruption.none = true;
    // The work is done first; its result is lost, because the connection is broken off.
    if (answer.none === 'after') return real();
  }
  return null;
}

/** "residency.companySetting"; places in lists are left out. */
const pathInAnswer = ({ prev, key }: GraphQLResolveInfo['path']): string => {
  if (!prev) return String(key);
  // The key "name" under place 0 of "homes" gives "homes.name", so one prepared path fits every
  // item of the list.
  return typeof key === 'number' ? pathInAnswer(prev) : `${pathInAnswer(prev)}.${key}`;
};

/** Data without a type name is the payload: the member of the union that is no problem. */
function withTypeName(data: unknown, info: GraphQLResolveInfo) {
  const type = getNamedType(info.returnType);
  if (!isRecord(data) || data.__typename || !isAbstractType(type)) return data;
  const payload = info.schema.getPossibleTypes(type).find(({ name }) => !name.endsWith('Problem'));
  return { __typename: payload?.name, ...data };
}
