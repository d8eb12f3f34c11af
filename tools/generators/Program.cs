/*
 * Runs three generators in turn, with the current directory as root.
 */
using Tools.Generators;

RecordGenerator.Run(Directory.GetCurrentDirectory());
SettingsGenerator.Run(Directory.GetCurrentDirectory());
NamesGenerator.Run(Directory.GetCurrentDirectory());
