const { getDefaultConfig } = require('expo/metro-config')

const config = getDefaultConfig(__dirname)
// Modules run when they are first used: the first screen does not wait for what comes later.
config.transformer.getTransformOptions = async () => ({ transform: { inlineRequires: true } })
module.exports = config
