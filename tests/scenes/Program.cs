/*
 * Chooses by the shape of the arguments what this process does and returns the result as its exit
 * code; unmatched arguments open a window with an empty name.
 */
using Watched;
using Watched.Update;

return args switch
{
    ["--check", var name, var pictures] => WatchedScenes.CheckAlone(name, pictures),
    ["--check-all", var namePart, var pictures] => SceneRunner.Run(namePart, pictures),
    ["update", var package, var home, var version] => UpdateCommand.Run(package, home, version),
    ["--watch", var name] => WatchedScenes.RunInWindow(name),
    _ => WatchedScenes.RunInWindow(""),
};
