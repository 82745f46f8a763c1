// A Babel plugin. Jest can't run import(); on the phone it answers from the one bundle, as this does.
module.exports = ({ template }) => ({
  visitor: {
    Import({ parentPath }) {
      const [SOURCE] = parentPath.node.arguments;
      parentPath.replaceWith(template.expression('Promise.resolve().then(() => require(SOURCE))')({ SOURCE }));
    },
  },
});
