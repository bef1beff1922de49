/*
 * Puts one question with two answers and hands the chosen one to `pick`. The answer steers the
 * flow: the spine shows the `pair` step only when `hasVerav` is true.
 */
import { StyleSheet } from 'react-native';

import { Btn, Option } from '@/ui';
import { Rise, Stagger, StaticVerav, Step } from '@/ui/onboarding-kit';

import { useStep } from '../use-step';

/** Asks whether the user has a Block. */
export function BlockStep() {
  // Continue is there only for somebody who arrives with an answer already given. The options
  // compare with true and false strictly, so neither is on while the question is open.
  const { answers, next, pick, back, answeredOnArrival, progress } = useStep('verav');
  return (
    <Step
      progress={progress}
      onBack={back}
      title={'Do you have a\nBrovik Block?'}
      footer={answeredOnArrival && <Btn label="Continue" onPress={() => next()} />}
    >
      <Rise delay={120} style={styles.picture}>
        <StaticVerav size={150} />
      </Rise>
      <Stagger>
        <Option
          icon="check"
          title="Yes, I have one"
          sub="Pair it now or later"
          on={answers.hasVerav === true}
          onPress={() => pick({ hasVerav: true })}
        />
        <Option
          icon="plus"
          title="Not yet"
          sub="Use the one on screen until you do"
          on={answers.hasVerav === false}
          onPress={() => pick({ hasVerav: false })}
        />
      </Stagger>
    </Step>
  );
}

const styles = StyleSheet.create({ picture: { alignItems: 'center' } });
