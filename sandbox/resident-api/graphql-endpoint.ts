import {
  defaultFieldResolver,
  execute,
  getNamedType,
  GraphQLError,
  isAbstractType,
  Kind,
  parse,
  validate,
  type DocumentNode,
  type GraphQLFieldResolver,
  type GraphQLResolveInfo,
} from 'graphql';
import { hangUp, isRecord, origin, readJson, send, sendJson, type Handler } from '../http.ts';
import type { Servers } from '../servers.ts';
import { isResidentName } from '../state.ts';
import type { Context } from './context.ts';
import { rootFields } from './root-fields.ts';
import { readApiSchema } from './schema.ts';

/** What a prepared answer asks of the whole HTTP answer. */
type Interruption = { status?: number; none?: true };
type RequestContext = Context & { interruption: Interruption };

const failure = (code: string, message = `The API answers ${code}.`) =>
  new GraphQLError(message, { extensions: { code } });

export function graphqlEndpoint({ identity, residents, storage, answers }: Servers): Handler {
  const schema = readApiSchema();

  const resolveRootField: GraphQLFieldResolver<unknown, RequestContext> = async (
    _root,
    args,
    context,
    info,
  ) => {
    const real = async () => {
      const answer = rootFields[info.fieldName];
      if (!answer)
        throw failure('NOT_IMPLEMENTED', `The sandbox doesn't answer ${info.fieldName} yet.`);
      const residencyId = args.residencyId ?? args.input?.residencyId;
      // Events may come before a home is selected; everything else names one of the resident's.
      if (residencyId) {
        const residency = context.state.residencies[residencyId];
        if (!residency) throw failure('RESIDENCY_NOT_FOUND');
        if (residency.accessRemoved) throw failure('RESIDENCY_ACCESS_REMOVED');
      }
      return answer(args as never, context);
    };
    const prepared = await answers.take(info.fieldName);
    if (!prepared) return real();
    if ('problem' in prepared) {
      return {
        message: 'The sandbox was asked for this problem.',
        ...prepared,
        __typename: prepared.problem,
      };
    }
    if ('data' in prepared) return withTypeName(prepared.data, info);
    if ('error' in prepared) throw failure(prepared.error, prepared.message);
    if ('status' in prepared) context.interruption.status = prepared.status;
    else {
      context.interruption.none = true;
      if (prepared.none === 'after') await real();
    }
    return null;
  };

  const fieldResolver: GraphQLFieldResolver<unknown, RequestContext> = (
    source,
    args,
    context,
    info,
  ) =>
    info.path.prev
      ? defaultFieldResolver(source, args, context, info)
      : resolveRootField(source, args, context, info);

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
    exchange.notes.rootFields = rootFieldNames(document);
    exchange.notes.variables = variables;

    const errors = validate(schema, document);
    if (errors.length > 0) return sendJson(exchange, { errors }, 400);

    const caller = await identity.caller(exchange);
    if (!isResidentName(caller))
      return sendJson(exchange, { data: null, errors: [failure(caller)] });

    const interruption: Interruption = {};
    const result = await execute({
      schema,
      document,
      fieldResolver,
      contextValue: {
        resident: caller,
        state: residents.state(caller),
        origin: origin(exchange),
        storage,
        interruption,
      } satisfies RequestContext,
      variableValues: isRecord(variables) ? variables : {},
      operationName: typeof operationName === 'string' ? operationName : undefined,
    });
    if (interruption.none) return hangUp(exchange);
    if (interruption.status) return send(exchange, interruption.status);
    return sendJson(exchange, result);
  };
}

const rootFieldNames = (document: DocumentNode) =>
  document.definitions.flatMap((definition) =>
    definition.kind === Kind.OPERATION_DEFINITION
      ? definition.selectionSet.selections.flatMap((selection) =>
          selection.kind === Kind.FIELD ? selection.name.value : [],
        )
      : [],
  );

/** Data without a type name is the payload: the member of the union that is no problem. */
function withTypeName(data: unknown, info: GraphQLResolveInfo) {
  const type = getNamedType(info.returnType);
  if (!isRecord(data) || data.__typename || !isAbstractType(type)) return data;
  const payload = info.schema.getPossibleTypes(type).find(({ name }) => !name.endsWith('Problem'));
  return { __typename: payload?.name, ...data };
}
