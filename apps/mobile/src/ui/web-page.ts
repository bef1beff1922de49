// The phone has no page to prepare.
export {};
