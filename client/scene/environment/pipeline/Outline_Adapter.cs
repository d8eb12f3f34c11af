using Engine.Rendering;

namespace Client.Scene;

/// <summary>Widens the outline of characters on screens where it would break up. With smoothed edges it needs no help.</summary>
public static class Outline_Adapter
{
    private static readonly Dictionary<int, float> adapter_params = [];
    private static int s_ScreenHeight;
    private static float s_adapter_width;
    private static bool s_EnableAnti;

    /// <summary>Read from a table long after the screen's height has been told, which may never change again.</summary>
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
