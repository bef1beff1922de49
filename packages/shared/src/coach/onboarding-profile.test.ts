/*
 * Runs deriveOnboarding on plain answer objects and checks the profile patch, the address to read
 * and the markdown document. The cases go from a full set of answers to almost none, then to
 * answers that must not take effect. They share no state, so their order is free.
 */
import { describe, expect, it } from 'vitest';
import { deriveOnboarding } from './onboarding-profile';

describe('the profile from the answers', () => {
  it('holds all that was told', () => {
    const { profilePatch, websiteUrl, profileMarkdown } = deriveOnboarding({
      name: ' Maya ',
      gender: 'female',
      age: '25-34',
      bigGoal: 'Ship the app ',
      hasBusiness: true,
      businessName: 'Maya Ltd',
      hasWebsite: true,
      website: ' https://maya.example',
      struggleFocus: true,
      wantsFitness: true,
      bestWorkTime: 'mornings',
      coachTone: 'tough-love',
    });
    // Health stands before Focus because the code appends them in that order, whatever the order
    // of the answers.
    expect(profilePatch).toEqual({
      name: 'Maya',
      goals: ['Ship the app'],
      focusAreas: ['Health', 'Focus'],
      coachTone: 'tough-love',
      bestWorkTime: 'mornings',
      business: { name: 'Maya Ltd', website: 'https://maya.example' },
      onboardingComplete: true,
    });
    expect(websiteUrl).toBe('https://maya.example');
    expect(profileMarkdown).toBe(
      `# About Maya

**Gender:** female
**Age:** 25-34
**Primary goal:** Ship the app
**Coaching style:** tough-love
**Best work time:** mornings

## Business
- Name: Maya Ltd
- Website: https://maya.example

**Focus areas:** Health, Focus

Struggles with distractions — Focus Lock is a good fit.`,
    );
  });

  it('holds nothing that was not', () => {
    // toEqual skips keys that are undefined, so bestWorkTime, business and websiteUrl may be there
    // without a value.
    expect(deriveOnboarding({ gender: 'na', age: 'na', bigGoal: '  ' })).toEqual({
      profilePatch: {
        name: '',
        goals: [],
        focusAreas: [],
        coachTone: 'balanced',
        onboardingComplete: true,
      },
      profileMarkdown: '# About the user\n\n**Coaching style:** balanced',
    });
  });

  // Only a lowercase http or https scheme makes a websiteUrl; the profile keeps the text as typed.
  it.each(['maya.example', 'HTTPS://maya.example'])('keeps %s but does not read it', (website) => {
    const { profilePatch, websiteUrl } = deriveOnboarding({ hasBusiness: true, website });
    expect(profilePatch.business).toEqual({ website });
    expect(websiteUrl).toBeUndefined();
  });

  // Only hasBusiness === true builds a business, so the leftover address reaches neither result.
  it('ignores business answers from before "no business"', () => {
    const result = deriveOnboarding({
      hasBusiness: false,
      hasWebsite: true,
      website: 'https://maya.example',
    });
    expect(result.profilePatch.business).toBeUndefined();
    expect(result.websiteUrl).toBeUndefined();
  });
});
