/*
 * Holds writable static settings for playing expressions: ease and duration start at 1,
 * optimisation off.
 */
namespace Client.Actor;

/// <summary>Plays the faces of models.</summary>
[Pending("actor")]
public static partial class BrevanControl
{
    public static bool s_EnableControlOptimize;
    public static int s_PlayExpressionEase = 1;
    public static float s_PlayExpressionDuration = 1;
}
