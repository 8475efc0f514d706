/** Dark, so that the phone looks different from the app. Sizes are in px, as the app sets the size of a rem. */
export const phoneStyles = /* css */ `
  :host {
    all: initial;
    color-scheme: dark;
    font: 14px/1.45 system-ui, -apple-system, 'Noto Sans CJK SC', sans-serif;
    color: #e8eaee;
  }
  * { box-sizing: border-box; margin: 0; font: inherit; }
  :focus-visible { outline: 2px solid #8ab8ff; outline-offset: 2px; }

  button, input:where(:not([type='checkbox'])), select {
    min-height: 36px; padding: 0 12px; color: inherit; background: #2b303a; border: 1px solid #444b58; border-radius: 8px;
  }
  button { cursor: pointer; }
  button:hover { background: #363c48; }
  label { display: grid; gap: 4px; }
  label > span, legend, small { font-size: 12px; color: #a2a9b6; }

  /* A sheet of the phone, over the app's column. */
  dialog {
    width: min(100vw, 430px); max-width: none; height: 100%; max-height: none; margin: 0 auto; padding: 0; border: 0;
    display: grid; align-items: end; color: inherit; background: #0009;
  }
  dialog::backdrop { background: none; }
  dialog form {
    display: grid; gap: 14px; padding: 14px 20px 24px; background: #191c22; border-radius: 18px 18px 0 0;
    box-shadow: 0 -8px 32px #0006; overflow: hidden;
  }
  dialog small { justify-self: center; letter-spacing: 0.12em; text-transform: uppercase; }
  dialog h2 { font-size: 19px; font-weight: 600; }
  dialog :is(input, select, footer button) { min-height: 46px; font-size: 16px; }
  dialog p { overflow-wrap: anywhere; }
  dialog strong { font-size: 30px; font-weight: 600; }
  nav { display: flex; flex-wrap: wrap; gap: 8px; }
  footer { display: grid; grid-auto-flow: column; grid-auto-columns: 1fr; gap: 10px; direction: rtl; }
  footer button:first-child { color: #10131a; background: #e8eaee; border-color: #e8eaee; }

  /* The panel beside the phone; a tab at the edge where there is no room for it. */
  .panel {
    position: fixed; z-index: 1; top: 16px; right: 0; max-height: calc(100% - 32px); overflow: auto;
    background: #191c22; border-radius: 12px 0 0 12px; box-shadow: 0 4px 20px #0004;
  }
  @media (max-width: 699px) { .panel:not(.always-shown) { display: none; } }
  .panel summary { padding: 10px 14px; font-size: 12px; color: #a2a9b6; cursor: pointer; }
  .panel section { display: grid; gap: 12px; width: 284px; padding: 4px 14px 16px; }
  .panel fieldset { display: grid; grid-template-columns: 1fr 1fr; gap: 4px; padding: 0; border: 0; }
  .panel legend { padding: 0; }
  .panel fieldset label { display: flex; align-items: center; gap: 6px; }
  .panel fieldset label:has(select) { display: grid; gap: 2px; }
  .panel .wide { grid-column: 1 / -1; }
  .panel label > div { display: grid; }
  .panel h2 { font-size: 12px; color: #a2a9b6; }
  .panel ol { display: grid; gap: 4px; padding: 0; font-size: 12px; list-style: none; overflow-wrap: anywhere; }
  .panel b { font-weight: 600; color: #8ab8ff; }
`
