import { getDefaultConfig } from 'expo/metro-config';
import app from '../../../metro.config.js';

const config = getDefaultConfig(import.meta.dirname);
config.transformer.getTransformOptions = app.transformer.getTransformOptions;
config.watchFolders = [`${app.projectRoot}/node_modules`];
export default config;
