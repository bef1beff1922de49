export { AiConsentSheet } from './ai-consent-sheet';
