import { Button, SheetManager, Text } from 'design-system';
import { useState } from 'react';
import { Example, Examples, Row } from '../examples';
import { FormSheetName, HelpSheetName, LongSheetName } from '../sheets/sheets';

export default function SheetsPage() {
  const [answer, setAnswer] = useState('none yet');
  return (
    <Examples title="Sheets">
      <Example title="Bottom sheets">
        <Row>
          <Button text="Help" onPress={() => SheetManager.show(HelpSheetName)} />
          <Button
            text="House rules"
            onPress={async () => {
              const result = await SheetManager.show(LongSheetName, { payload: { rules: 40 } });
              setAnswer(result ?? 'dismissed');
            }}
          />
          <Button
            text="Form"
            onPress={async () => setAnswer((await SheetManager.show(FormSheetName)) ?? 'dismissed')}
          />
        </Row>
        <Text>{`Answer: ${answer}`}</Text>
      </Example>
    </Examples>
  );
}
