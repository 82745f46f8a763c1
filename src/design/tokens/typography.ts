export * from './fonts';
export * from './textRoles';
export * from './textVariants';
export * from './typeScale';
