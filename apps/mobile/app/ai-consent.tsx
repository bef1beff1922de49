export { AiConsentSheet as default } from '@/ai-consent/ai-consent-sheet';
