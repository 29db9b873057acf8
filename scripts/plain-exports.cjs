/**
 * Writes what a module exports straight into `exports`. The bundler makes a getter for each, as do libraries
 * that come compiled, which only a variable needs that changes later: 4,000 functions that a phone would
 * load and create.
 */
module.exports = ({ types, template }) => {
  const markModule = template.statement('exports.__esModule = true;');
  const write = template.statement('exports.NAME = LOCAL;');

  const namesIn = (declaration) =>
    Object.keys(types.getBindingIdentifiers(declaration, false, true));
  const exportAs = (local, name) =>
    types.exportNamedDeclaration(null, [
      types.exportSpecifier(types.identifier(local), types.identifier(name)),
    ]);

  /** `export const a = 1` becomes `const a = 1` and `export { a }`. */
  function separate(statement, scope) {
    const { declaration } = statement;
    if (!declaration) return [statement];
    if (statement.type === 'ExportNamedDeclaration') {
      return [declaration, ...namesIn(declaration).map((name) => exportAs(name, name))];
    }
    const id = declaration.id ?? scope.generateUidIdentifier('default');
    const named = types.isDeclaration(declaration)
      ? Object.assign(declaration, { id })
      : types.variableDeclaration('const', [types.variableDeclarator(id, declaration)]);
    return [named, exportAs(id.name, 'default')];
  }

  const isExports = (node) => types.isIdentifier(node, { name: 'exports' });
  /** What a getter returns, if that is a variable. */
  const returnedBy = (getter) => {
    const [statement] = getter?.body?.body ?? [];
    return types.isReturnStatement(statement) && types.isIdentifier(statement.argument)
      ? statement.argument.name
      : undefined;
  };

  /** Of a library that was compiled before: the getters that it makes itself, with the names they export. */
  function findGetters(statement) {
    const [target, what, description] = statement.expression?.arguments ?? [];
    if (!isExports(target)) return [];
    // `_export(exports, { get name() { return name; } })`
    if (types.isObjectExpression(what)) {
      return what.properties.map((getter) => ({
        name: getter.key.name,
        local: returnedBy(getter),
        remove: () => what.properties.splice(what.properties.indexOf(getter), 1),
      }));
    }
    // `Object.defineProperty(exports, "name", { enumerable: true, get: function () { return name; } })`
    const getter = description?.properties?.find(({ key }) => key.name === 'get')?.value;
    const remove = () => (statement.expression = types.numericLiteral(0));
    return getter ? [{ name: what.value, local: returnedBy(getter), remove }] : [];
  }

  function writeExports({ node: program, scope }) {
    // Whatever the module declares itself takes precedence over what it passes on: getters settle that.
    const passesAllOn =
      program.body.some(({ type }) => type === 'ExportAllDeclaration') ||
      scope.hasOwnBinding('_export_star');
    if (passesAllOn || scope.hasOwnBinding('exports')) return;
    program.body = program.body.flatMap((statement) => separate(statement, scope));
    scope.crawl();

    /** What is declared once and for all, and how it is exported. */
    const writes = new Map();
    const declarations = program.body.filter(({ type }) =>
      /^(Class|Function|Variable)Declaration$/.test(type),
    );
    for (const name of declarations.flatMap(namesIn)) {
      if (scope.getOwnBinding(name)?.constant) writes.set(name, []);
    }
    for (const { type, source, specifiers } of program.body) {
      if (type !== 'ExportNamedDeclaration' || source) continue;
      for (const specifier of [...specifiers]) {
        const LOCAL = specifier.local.name;
        if (!writes.has(LOCAL)) continue;
        writes.get(LOCAL).push(write({ NAME: specifier.exported.name, LOCAL }));
        specifiers.splice(specifiers.indexOf(specifier), 1);
      }
    }
    const getters = program.body.flatMap(findGetters);
    for (const { name, local: LOCAL, remove } of getters) {
      if (!writes.has(LOCAL)) continue;
      writes.get(LOCAL).push(write({ NAME: name, LOCAL }));
      remove();
    }
    if (![...writes.values()].some(({ length }) => length)) return;

    const writesOf = (declaration) =>
      namesIn(declaration).flatMap((name) => writes.get(name) ?? []);
    // Functions can be called before their line is reached, also by modules that import each other.
    const isFunction = ({ type }) => type === 'FunctionDeclaration';
    const isMarkedLater =
      getters.length > 0 ||
      program.body.some(
        ({ type, specifiers }) => type === 'ExportNamedDeclaration' && specifiers.length,
      );
    program.body = [
      ...(isMarkedLater ? [] : [markModule()]),
      ...declarations.filter(isFunction).flatMap(writesOf),
      ...program.body.flatMap((statement) =>
        declarations.includes(statement) && !isFunction(statement)
          ? [statement, ...writesOf(statement)]
          : [statement],
      ),
    ];
  }

  return { visitor: { Program: { exit: writeExports } } };
};
