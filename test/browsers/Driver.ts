// Speaks to a browser's driver: the protocol that all of them have in common, each command by its path.
export interface Driver {
  send(command: string, parameters?: object): Promise<unknown>;
  /** Ends the browser, too. */
  close(): Promise<void>;
}

/** Over HTTP, as drivers of their own offer it. */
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
