/*
 * Accepts outline settings through static calls; the method bodies here are empty, so calling them
 * changes nothing.
 */
namespace Client.Scene;

/// <summary>Fits outlines to the screen.</summary>
[Pending("scene/environment")]
public static partial class Outline_Adapter
{
    public static void EnableAnti(bool enable_anti) { }

    public static void SetScreenHeight(int height) { }

    public static void AddAdapterParam(int height, float add_width) { }
}
