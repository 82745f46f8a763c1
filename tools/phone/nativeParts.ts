// What a build for phones would be made of, checked without building one.
import { manifestFaults } from './manifest.ts';
import { versionFaults } from './versions.ts';

const faults = [...versionFaults(), ...manifestFaults()];
console.log([...faults, `${faults.length} faults`].join('\n'));
process.exitCode = faults.length && 1;
