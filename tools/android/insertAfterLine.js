/** Inserts code after a line of a generated file. Throws if the file doesn't have this line. */
module.exports = (start, code) => (file) => {
  const { contents } = file.modResults;
  if (!contents.includes(start)) throw new Error(`The generated code doesn't contain "${start}".`);
  file.modResults.contents = contents.replace(start, start + code);
  return file;
};
