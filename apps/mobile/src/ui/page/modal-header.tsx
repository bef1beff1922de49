import type { PageHeader } from './header';

/** A phone's stack shows its header on modals too. */
export const ModalHeader = (_props: PageHeader) => null;
