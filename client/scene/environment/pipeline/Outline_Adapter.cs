using Engine.Rendering;

namespace Client.Scene;

/// <summary>
/// Makes the outlines of characters wider for some heights of the screen, because they would have gaps. With anti-aliasing this isn't necessary.
/// </summary>
public static class Outline_Adapter
{
    private static readonly Dictionary<int, float> adapter_params = [];
    private static int s_ScreenHeight;
    private static float s_adapter_width;
    private static bool s_EnableAnti;

    /// <summary>Adds a width for a height of the screen. The screen's height has been set long before, so it is applied again.</summary>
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
