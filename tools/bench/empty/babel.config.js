export { default } from '../../../babel.config.js';
