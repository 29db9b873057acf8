export { WebView as default } from '@/features/residesk/portal/web-view';
