namespace Client.Actor;

/// <summary>Puts one model together from its parts.</summary>
[Pending("actor")]
public static partial class ActorAssemble
{
    public static bool s_CloseCastShadows;
    public static bool s_CloseChangeMatResCache;

    /// <summary>The engine draws the shadows of all characters.</summary>
    public static bool s_EngineShadows;
}
