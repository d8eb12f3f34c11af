using Engine.Rendering;

namespace Client.Scene;

/// <summary>
/// Widens the outlines of characters for those heights of the screen at which they would have gaps. With anti-aliasing it isn't needed.
/// </summary>
public static class Outline_Adapter
{
    private static readonly Dictionary<int, float> adapter_params = [];
    private static int s_ScreenHeight;
    private static float s_adapter_width;
    private static bool s_EnableAnti;

    /// <summary>The table with these values is read long after the screen's height was set, so the height is applied again.</summary>
    public static void AddAdapterParam(int height, float add_width)
    {
        adapter_params[height] = add_width;
        SetScreenHeight(s_ScreenHeight);
    }

    public static void SetScreenHeight(int height)
    {
        s_ScreenHeight = height;
        float width = adapter_params.GetValueOrDefault(height);
        if (width == s_adapter_width)
            return;
        s_adapter_width = width;
        Send();
    }

    public static void EnableAnti(bool enable_anti)
    {
        if (enable_anti == s_EnableAnti)
            return;
        s_EnableAnti = enable_anti;
        if (s_adapter_width > 0)
            Send();
    }

    private static void Send() => Shader.Globals.SetFloat("_C_Outline_Add", s_EnableAnti ? 0 : s_adapter_width);
}
