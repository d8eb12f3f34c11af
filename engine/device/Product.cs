namespace Engine.Device;

/// <summary>Name and version of the running program. They are set once at the beginning of the program.</summary>
public static class Product
{
    public static string Name { get; set; } = "Game";

    /// <summary>A unique name with dots, after which the program's folders are named.</summary>
    public static string Identifier { get; set; } = "game.desktop";

    /// <summary>Three integers separated by dots.</summary>
    public static string Version { get; set; } = "1.0.0";

    /// <summary>True when tools for developers are available, such as keys that change the game speed.</summary>
    public static bool IsDebugBuild { get; set; }

    /// <summary>The version of the engine, as used in reports.</summary>
    public static string EngineVersion => typeof(Product).Assembly.GetName().Version!.ToString(3);
}
