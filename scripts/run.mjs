import { spawn } from 'node:child_process';
import { resolve } from 'node:path';

/** Runs a Node program of an installed package and collects what it prints. */
export const run = (program, args = [], { env = {}, cwd = '.' } = {}) =>
  new Promise((done) => {
    const child = spawn(process.execPath, [resolve('node_modules', program), ...args], {
      cwd,
      env: { ...process.env, ...env },
      stdio: ['ignore', 'pipe', 'pipe'],
    });
    let output = '';
    const collect = (text) => {
      output += text;
    };
    child.stdout.setEncoding('utf8').on('data', collect);
    child.stderr.setEncoding('utf8').on('data', collect);
    child.on('close', (code) => done({ passed: code === 0, output }));
  });
