using System.Reflection;
using System.Runtime;
using Engine.Physics;

namespace Engine.Device;

/// <summary>
/// Lets other threads compile code before the game's thread needs it, which would otherwise stop a frame at the first blow of a fight
/// or the first step into a new place.
/// </summary>
public static class CodeWarmUp
{
    private const BindingFlags Everything = BindingFlags.DeclaredOnly | BindingFlags.Static | BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    private static bool s_started;

    /// <summary>
    /// Begins with what the last run of the program has used, in the order in which it was needed. The runtime keeps the list in the
    /// temporary folder and renews it at each orderly end. To be called first thing, as soon as the product has its identifier.
    /// </summary>
    public static void Start()
    {
        s_started = true;
        ProfileOptimization.SetProfileRoot(Folders.Temporary);
        ProfileOptimization.StartProfile("used-code");
    }

    /// <summary>
    /// Goes on with the physics library, all that is left of some assemblies, and what they call. To be called when the start is over. Does
    /// nothing unless the program has called <see cref="Start"/>.
    /// </summary>
    public static void PrepareRest(params Assembly[] assemblies)
    {
        if (!s_started)
            return;
        s_started = false;
        new Thread(() => PrepareAll(assemblies)) { IsBackground = true, Priority = ThreadPriority.Lowest, Name = "Preparing code" }.Start();
    }

    private static void PrepareAll(Assembly[] assemblies)
    {
        // The player's own body is the first, and comes with the first step into the world.
        Guarded.Run("rehearsing bodies", BodyRehearsal.Run);
        new CodePreparation().Run(
            from assembly in assemblies
            from type in assembly.GetTypes()
            from method in type.GetMembers(Everything).OfType<MethodBase>()
            select method);
    }
}
