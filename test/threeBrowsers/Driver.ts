// WebDriver commands that all browsers support, each by its path.
export interface Driver {
  send(command: string, parameters?: object): Promise<unknown>;
  /** Also ends the browser. */
  close(): Promise<void>;
}

/** Driver that is a program of its own and speaks HTTP. */
export class HttpDriver implements Driver {
  private constructor(private readonly session: string) {}

  static async open(url: string, capabilities: object): Promise<HttpDriver> {
    const { sessionId } = (await ask(`${url}/session`, { capabilities: { alwaysMatch: capabilities } })) as {
      sessionId: string;
    };
    return new HttpDriver(`${url}/session/${sessionId}`);
  }

  send(command: string, parameters?: object): Promise<unknown> {
    return ask(`${this.session}/${command}`, parameters);
  }

  async close(): Promise<void> {
    await ask(this.session, undefined, 'DELETE');
  }
}

async function ask(url: string, parameters?: object, method = parameters ? 'POST' : 'GET'): Promise<unknown> {
  const answer = await fetch(url, { method, ...(parameters && { body: JSON.stringify(parameters) }) });
  const { value } = (await answer.json()) as { value: { message?: string } };
  if (!answer.ok) throw new Error(value.message);
  return value;
}
