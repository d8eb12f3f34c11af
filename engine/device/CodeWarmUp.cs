using System.Runtime;

namespace Engine.Device;

/// <summary>
/// Lets another thread compile the code that the last run of the program has used, in the order in which it was needed,
/// so that the game's thread finds it ready. The runtime keeps the list in the temporary folder and renews it at each orderly end.
/// </summary>
public static class CodeWarmUp
{
    /// <summary>To be called first thing, as soon as the product has its identifier.</summary>
    public static void Start()
    {
        ProfileOptimization.SetProfileRoot(Folders.Temporary);
        ProfileOptimization.StartProfile("used-code");
    }
}
