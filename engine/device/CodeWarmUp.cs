using System.Reflection;
using System.Runtime;
using Engine.Physics;

namespace Engine.Device;

/// <summary>
/// Compiles code in the background before the game needs it. Otherwise that would delay single frames, for example at the first hit in a fight.
/// </summary>
public static class CodeWarmUp
{
    private const BindingFlags Everything = BindingFlags.DeclaredOnly | BindingFlags.Static | BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    private static bool s_started;

    /// <summary>
    /// Compiles the methods that were used in the last run of the program, in the order in which they were needed. The runtime stores this list in
    /// the temporary folder and renews it when the program ends normally. Call this as early as possible, but after the product's identifier is set.
    /// </summary>
    public static void Start()
    {
        s_started = true;
        ProfileOptimization.SetProfileRoot(Folders.Temporary);
        ProfileOptimization.StartProfile("used-code");
    }

    /// <summary>
    /// Compiles the physics library, the remaining methods of the given assemblies, and everything that these call. Call this when the start-up is
    /// complete. Does nothing if <see cref="Start"/> was not called.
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
        // The physics library comes first, because it is needed as soon as the player enters the world.
        Guarded.Run("rehearsing bodies", BodyRehearsal.Run);
        new CodePreparation().Run(
            from assembly in assemblies
            from type in assembly.GetTypes()
            from method in type.GetMembers(Everything).OfType<MethodBase>()
            select method);
    }
}
