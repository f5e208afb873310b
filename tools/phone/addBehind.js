/** Puts code of ours behind a line of what the build has generated, which another version may lack. */
module.exports = (start, code) => (file) => {
  const { contents } = file.modResults;
  if (!contents.includes(start)) throw new Error(`The generated code lacks "${start}".`);
  file.modResults.contents = contents.replace(start, start + code);
  return file;
};
