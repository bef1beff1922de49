/*
 * Runs the build's credit gathering on real packages, then checks how a credit's title, holder and
 * text are put into words for the licences page.
 */
import { createRequire } from 'node:module';
import { expect, test } from 'vitest';

import { type Credit, creditLine, creditTitle, flowing } from './credits';

/**
 * The build script is loaded with `require`, which an ES module has to create for itself.
 */
const { gatherCredits } = createRequire(import.meta.url)('../../../bundling/credits.js');
const path = (name: string) => createRequire(import.meta.url).resolve(name);

test('a build credits the packages in it, each licence text once', () => {
  // The test's own file belongs to no package and must add no credit. The two React packages share
  // one text and so become one entry.
  const credits: Credit[] = gatherCredits([path('react'), path('react-dom'), path('zustand'), __filename]);
  expect(credits.map(({ names }) => names.join())).toEqual(['Fluent Emoji', 'react,react-dom', 'zustand']);
  expect(credits.map(creditTitle)[1]).toBe('react and 1 more');
  expect(credits.every(({ text }) => text.includes('WITHOUT WARRANTY OF ANY KIND'))).toBe(true);
});

test.each([
  ['Copyright (c) 2017, 2020 Ann Lee <ann@example.org>', 'Ann Lee'],
  ['Copyright 2015-present, Some Company, Inc.\n', 'Some Company, Inc'],
  ['Copyright (c) 2015-present 650 Industries, Inc. (aka Expo)', '650 Industries, Inc'],
  ['Copyright (c) [2015-2016] [Horcrux]', 'Horcrux'],
])('who holds the rights: %s', (text, holder) => {
  expect(creditLine({ names: [], licence: 'MIT', isArt: false, text: `MIT\n\n${text}` })).toBe(
    `MIT · ${holder}`,
  );
});

test('lines that were broken for a wider page flow, lists and headings stay', () => {
  // At 59 characters this line counts as broken for width, so the next one joins it. "Title" is
  // far too short for that and keeps its break.
  const long = 'Permission is hereby granted, free of charge, to any person';
  expect(flowing(`Title\n${long}\nobtaining a copy\n\n1. One`)).toBe(
    `Title\n${long} obtaining a copy\n\n1. One`,
  );
});
