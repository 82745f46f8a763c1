export { useTapGuard } from '#/ui/touch/secondTap';
