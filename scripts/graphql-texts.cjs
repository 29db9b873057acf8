const { formatDocument } = require('@urql/core');
const { print } = require('@0no-co/graphql.web');
const { stripIgnoredCharacters } = require('graphql');

const ADDED = 'ADDED__typename';

/**
 * The text of a document as the client sends it: with the type of every record, which the cache needs. A comma
 * stands before each that the client adds: no text has another, so `graphql` can tell them from the app's own.
 */
function textToSend(text) {
  const document = JSON.stringify(formatDocument(text), (_key, node) =>
    node?._generated ? { ...node, name: { ...node.name, value: ADDED } } : node,
  );
  return stripIgnoredCharacters(print(JSON.parse(document))).replaceAll(
    new RegExp(` ?${ADDED}`, 'g'),
    ',__typename',
  );
}

/** Writes every graphql(`…`) as it is sent, so that a phone needn't work that out at each start. */
module.exports = ({ types }) => ({
  visitor: {
    CallExpression({ node: { callee, arguments: values } }) {
      const [text] = values;
      if (!types.isIdentifier(callee, { name: 'graphql' })) return;
      if (!types.isTemplateLiteral(text) || text.expressions.length > 0) return;
      values[0] = types.stringLiteral(textToSend(text.quasis[0].value.cooked));
    },
  },
});
